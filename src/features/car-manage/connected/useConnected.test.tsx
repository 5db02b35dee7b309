import { act, renderHook } from '@testing-library/react-native';
import { kavrinApi } from '@/api/kavrinApi';
import { myCarsQuery } from '@/api/queries/myCars';
import { queryClient } from '@/api/queryClient';
import { waitForQueries } from '../../../../test/waitForQueries';
import { withQueryClient } from '../../../../test/withQueryClient';
import { world } from '../../../../test/world';
import { useConnected } from './useConnected';

test('a car counts as linked once the car list shows the link; its picture has a complete address', async () => {
  await world.signIn();
  const { result } = renderHook(useConnected, withQueryClient);
  await waitForQueries();
  const isLinked = () => !!queryClient.getQueryData(myCarsQuery.queryKey)?.[0]?.vehicleConnected;
  const onSuccess = jest.fn(isLinked);
  await act(() => result.current.postUpdateConnected({ vehicleId: 2001 }, { onSuccess }));
  expect(onSuccess).toHaveBeenCalledWith({
    data: expect.objectContaining({ vehicleImagePath: expect.stringMatching(/^http/) }),
  });
  expect(onSuccess).toHaveReturnedWith(true);
  await waitForQueries();
  expect(result.current.connectedMileage).toMatchObject({ mileage: 41_258 });

  const onError = jest.fn();
  await world.next({ path: '/api/driver/vehicle-connected', status: 500 });
  await act(() => result.current.releaseConnected({ vehicleId: 2001 }, { onError }));
  expect(onError).toHaveBeenCalledTimes(1);
  await world.next({ path: '/api/driver/vehicles', method: 'GET', status: 400 });
  await act(() => result.current.releaseConnected({ vehicleId: 2001 }));
  expect(isLinked()).toBe(false);
  await waitForQueries();
});

test('a car counts as linked too if the server linked it, but answered too late', async () => {
  await world.signIn();
  const { result } = renderHook(useConnected, withQueryClient);
  await waitForQueries();
  const { updateConnectedData } = kavrinApi.driver;
  const timeoutError = Object.assign(new Error(), { isAxiosError: true, code: 'ETIMEDOUT' });
  const linkRequest = jest.spyOn(kavrinApi.driver, 'updateConnectedData').mockRejectedValueOnce(timeoutError);
  const onSuccess = jest.fn();
  await act(() => result.current.postUpdateConnected({ vehicleId: 2001 }, { onSuccess }));
  expect(onSuccess).not.toHaveBeenCalled();
  linkRequest.mockImplementationOnce(async (vehicleId) => {
    await updateConnectedData(vehicleId);
    throw timeoutError;
  });
  await act(() => result.current.postUpdateConnected({ vehicleId: 2001 }, { onSuccess }));
  expect(onSuccess).toHaveBeenCalledTimes(1);
  await waitForQueries();
});
