import { act, renderHook } from '@testing-library/react-native';
import { kavrinApi } from '@/api/kavrinApi';
import { myCarsQuery } from '@/api/queries/myCars';
import { queryClient } from '@/api/queryClient';
import { cached } from '../../../../test/cached';
import { settled } from '../../../../test/settled';
import { world } from '../../../../test/world';
import { useConnected } from './useConnected';

test('linking a car has succeeded once the car list shows it; its picture has a complete address', async () => {
  await world.signIn();
  const { result } = renderHook(useConnected, cached);
  await settled();
  const isLinked = () => !!queryClient.getQueryData(myCarsQuery.queryKey)?.[0]?.vehicleConnected;
  const onSuccess = jest.fn(isLinked);
  await act(() => result.current.postUpdateConnected({ vehicleId: 2001 }, { onSuccess }));
  expect(onSuccess).toHaveBeenCalledWith({
    data: expect.objectContaining({ vehicleImagePath: expect.stringMatching(/^http/) }),
  });
  expect(onSuccess).toHaveReturnedWith(true);
  await settled();
  expect(result.current.connectedMileage).toMatchObject({ mileage: 41_258 });

  const onError = jest.fn();
  await world.next({ path: '/api/driver/vehicle-connected', status: 500 });
  await act(() => result.current.releaseConnected({ vehicleId: 2001 }, { onError }));
  expect(onError).toHaveBeenCalledTimes(1);
  await world.next({ path: '/api/driver/vehicles', method: 'GET', status: 400 });
  await act(() => result.current.releaseConnected({ vehicleId: 2001 }));
  expect(isLinked()).toBe(false);
  await settled();
});

test('linking a car has succeeded too if only its answer came too late', async () => {
  await world.signIn();
  const { result } = renderHook(useConnected, cached);
  await settled();
  const { updateConnectedData } = kavrinApi.driver;
  const late = Object.assign(new Error(), { isAxiosError: true, code: 'ETIMEDOUT' });
  const link = jest.spyOn(kavrinApi.driver, 'updateConnectedData').mockRejectedValueOnce(late);
  const onSuccess = jest.fn();
  await act(() => result.current.postUpdateConnected({ vehicleId: 2001 }, { onSuccess }));
  expect(onSuccess).not.toHaveBeenCalled();
  link.mockImplementationOnce(async (vehicleId) => {
    await updateConnectedData(vehicleId);
    throw late;
  });
  await act(() => result.current.postUpdateConnected({ vehicleId: 2001 }, { onSuccess }));
  expect(onSuccess).toHaveBeenCalledTimes(1);
  await settled();
});
