import { act, renderHook } from '@testing-library/react-native';
import { kavrinApi } from '@/api/kavrinApi';
import { myCarsQuery } from '@/api/queries/myCars';
import { queryClient } from '@/api/queryClient';
import { waitForQueries } from '../../../../test/waitForQueries';
import { withQueryClient } from '../../../../test/withQueryClient';
import { world } from '../../../../test/world';
import { useConnected } from './useConnected';

const CAR = { vehicleId: 2001 };
const isLinked = () => !!queryClient.getQueryData(myCarsQuery.queryKey)?.[0]?.vehicleConnected;

async function openConnected() {
  await world.signIn();
  const { result } = renderHook(useConnected, withQueryClient);
  await waitForQueries();
  return result;
}

test('the linking of a car succeeds only once the car list shows the link', async () => {
  const connected = await openConnected();
  const onSuccess = jest.fn(isLinked);
  await act(() => connected.current.postUpdateConnected(CAR, { onSuccess }));
  expect(onSuccess).toHaveReturnedWith(true);
  await waitForQueries();
});

test('a newly linked car has a complete picture address and shows the mileage that it reports', async () => {
  const connected = await openConnected();
  const onSuccess = jest.fn();
  await act(() => connected.current.postUpdateConnected(CAR, { onSuccess }));
  const data = expect.objectContaining({ vehicleImagePath: expect.stringMatching(/^http/) });
  expect(onSuccess).toHaveBeenCalledWith({ data });
  await waitForQueries();
  expect(connected.current.connectedMileage).toMatchObject({ mileage: 41_258 });
});

test.each([
  ['2026-12-23T16:00:00.000Z', '2026-12-24'],
  ['', ''],
])('the day of a report that comes as "%s" is "%s"', async (connectedDate, day) => {
  const connected = await openConnected();
  const path = '/api/driver/vehicle-connected/data/mileage/:vehicleId';
  await world.next({ path, times: 9, body: { data: { mileage: 1, connectedDate } } });
  await act(() => connected.current.postUpdateConnected(CAR));
  await waitForQueries();
  expect(connected.current.connectedMileage).toEqual({ mileage: 1, connectedDate: day });
});

test('a car stays linked if the server does not release it', async () => {
  const connected = await openConnected();
  await act(() => connected.current.postUpdateConnected(CAR));
  const onError = jest.fn();
  await world.next({ path: '/api/driver/vehicle-connected', status: 500 });
  await act(() => connected.current.releaseConnected(CAR, { onError }));
  expect(onError).toHaveBeenCalledTimes(1);
  expect(isLinked()).toBe(true);
  await waitForQueries();
});

test('a released car no longer counts as linked, even if the car list cannot be loaded again', async () => {
  const connected = await openConnected();
  await act(() => connected.current.postUpdateConnected(CAR));
  await world.next({ path: '/api/driver/vehicles', method: 'GET', status: 400 });
  await act(() => connected.current.releaseConnected(CAR));
  expect(isLinked()).toBe(false);
  await waitForQueries();
});

test('after a timeout, a car counts as linked only if the server has linked it', async () => {
  const connected = await openConnected();
  const { updateConnectedData } = kavrinApi.driver;
  const timeoutError = Object.assign(new Error(), { isAxiosError: true, code: 'ETIMEDOUT' });
  // The first request does not reach the server.
  const linkRequest = jest.spyOn(kavrinApi.driver, 'updateConnectedData').mockRejectedValueOnce(timeoutError);
  const onSuccess = jest.fn();
  await act(() => connected.current.postUpdateConnected(CAR, { onSuccess }));
  expect(onSuccess).not.toHaveBeenCalled();
  // The second one does, and only its answer comes too late.
  linkRequest.mockImplementationOnce(async (vehicleId) => {
    await updateConnectedData(vehicleId);
    throw timeoutError;
  });
  await act(() => connected.current.postUpdateConnected(CAR, { onSuccess }));
  expect(onSuccess).toHaveBeenCalledTimes(1);
  await waitForQueries();
});
