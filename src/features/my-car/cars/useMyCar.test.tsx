import { act, renderHook, waitFor } from '@testing-library/react-native';
import { clients } from '@/api/clients';
import { forgetAccountData, queryClient } from '@/api/queryClient';
import type { CarRegistParam } from '@/api/rest/driver.types';
import { appStorage } from '@/core/appStorage';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { dialogHost } from '@/core/dialog';
import { cached } from '../../../../test/cached';
import { settled } from '../../../../test/settled';
import { world } from '../../../../test/world';
import { renewalQuery } from './renewalQuery';
import { useCarUpkeep } from './useCarUpkeep';
import { useCarWrites } from './useCarWrites';
import { useMyCar } from './useMyCar';

const openDialog = jest.spyOn(dialogHost, 'open').mockImplementation(() => {});
/** Runs a write and what follows it. */
async function run(write: () => Promise<unknown>) {
  await act(write);
  await settled();
}
afterEach(async () => {
  await settled();
  queryClient.clear();
  openDialog.mockClear();
});

function hold() {
  const { result } = renderHook(() => {
    useCarUpkeep();
    return { ...useMyCar(), ...useCarWrites() };
  }, cached);
  return result;
}
async function holdCars() {
  await world.signIn();
  const held = hold();
  await waitFor(() => expect(held.current.myInsuranceInfo).toBeDefined());
  return held;
}

const wrote = async () =>
  (await world.calls()).filter(({ method }) => method !== 'GET').map(({ method, path, body }) => [method, path, body]);
const mainCarKept = () => appStorage.getLocalStorageItem('mainCarVehicleId');
const vehicles = '/api/driver/vehicles';

test('cars come at sign-in, whole addresses and the main one first, and go at sign-out', async () => {
  const held = hold();
  await settled();
  expect(held.current.myCarList).toBeUndefined();
  expect((await world.calls()).some(({ path }) => path === vehicles)).toBe(false);
  await run(() => world.signIn());
  await waitFor(() => expect(held.current.myCarList).toHaveLength(2));
  expect(held.current.mainCar).toMatchObject({
    vehicleId: 2001,
    vehicleImagePath: expect.stringMatching(/^http.*\/files\/car\//),
  });
  expect(held.current.myCarList?.[1]).toMatchObject({ vehicleImagePath: '' });
  await waitFor(() => expect(held.current.myInsuranceInfo).toMatchObject({ insuranceCompanyName: '현대해상' }));
  expect(await mainCarKept()).toBe('2001');
  act(() => {
    state.set(USER_ACCESS_TOKEN, '');
    forgetAccountData();
  });
  expect(held.current.myCarList).toBeUndefined();
});

test('the main car stays the same when the server leaves the flag out of the others', async () => {
  const cars = [{ vehicleId: 2002 }, { vehicleId: 2001, isMainCar: true }];
  await world.next({ path: vehicles, body: { data: cars }, times: 3 });
  await world.signIn();
  const held = hold();
  await settled();
  expect(held.current.mainCar?.vehicleId).toBe(2001);
  expect(await wrote()).toEqual([]);
});

test('after the main car is deleted the next one is flagged; after the last one its id is forgotten', async () => {
  const held = await holdCars();
  const { queryKey } = renewalQuery(2001);
  await queryClient.fetchQuery(renewalQuery(2001));
  await run(() => held.current.removeMyCar(2001));
  expect(await wrote()).toEqual([
    ['DELETE', `${vehicles}/2001`, undefined],
    ['PATCH', `${vehicles}/2002`, { isMainCar: 'true' }],
  ]);
  await waitFor(() => expect(held.current.mainCar?.vehicleId).toBe(2002));
  expect(await mainCarKept()).toBe('2002');
  expect(queryClient.getQueryData(queryKey)).toBeUndefined();
  await run(() => held.current.removeMyCar(2002));
  expect(await wrote()).toHaveLength(3);
  await waitFor(() => expect(held.current.myCarList).toEqual([]));
  expect(await mainCarKept()).toBeNull();
});

test('two cars can be deleted at once, and both disappear before the list has loaded again', async () => {
  const held = await holdCars();
  await world.next({ path: vehicles, hang: true, times: 2 });
  const removals = [2001, 2002].map((vehicleId) => held.current.removeMyCar(vehicleId));
  await waitFor(() => expect(held.current.myCarList).toEqual([]));
  await world.release();
  await run(() => Promise.all(removals));
  expect((await wrote()).map(([, path]) => path).sort()).toEqual([`${vehicles}/2001`, `${vehicles}/2002`]);
});

test('no car is flagged as the main one while the list cannot be loaded after a deletion', async () => {
  const held = await holdCars();
  await world.next({ path: vehicles, status: 500, times: 4 });
  await run(() => held.current.removeMyCar(2001));
  expect(await wrote()).toHaveLength(1);
});

test('a change sends only the values that it has', async () => {
  const held = await holdCars();
  const onSuccess = jest.fn();
  const update = {
    vehicleId: 2002,
    nickname: '',
    carColor: '흰색',
    modelYear: 2024,
    isMainCar: false,
    firstRegistedDate: new Date(2024, 2, 5),
  };
  await run(() => held.current.updateMyCarInfo(update, { onSuccess }));
  expect(await wrote()).toEqual([
    [
      'PATCH',
      `${vehicles}/2002`,
      { firstRegistedDate: '2024-03-04T15:00:00.000Z', modelYear: '2024', carColor: '흰색' },
    ],
  ]);
  expect(onSuccess).toHaveBeenCalledWith({
    data: expect.objectContaining({ previewImagePath: expect.stringMatching(/^http/) }),
  });
});

test.each([null, {}, 'OK'])('a change that the server answers with %j is done', async (body) => {
  const held = await holdCars();
  await world.next({ path: `${vehicles}/2002`, method: 'PATCH', acts: true, body });
  const onSuccess = jest.fn();
  await run(() => held.current.updateMyCarInfo({ vehicleId: 2002, carColor: '흰색' }, { onSuccess }));
  expect(onSuccess).toHaveBeenCalledWith({ data: expect.objectContaining({ vehicleId: 2002, carColor: '흰색' }) });
  expect(openDialog).not.toHaveBeenCalled();
});

test('a failed write is answered by the default dialog unless the screen has an answer and still stands', async () => {
  const held = await holdCars();
  await world.next({ path: `${vehicles}/:id`, status: 500, times: 3 });
  await run(() => held.current.removeMyCar(2001));
  expect(openDialog).toHaveBeenCalledTimes(1);
  const onError = jest.fn();
  await run(() => held.current.removeMyCar(2001, { onError }));
  expect([onError.mock.calls.length, openDialog.mock.calls.length]).toEqual([1, 1]);
});

test('a registration without an answer in time counts when the car is in the list', async () => {
  const held = await holdCars();
  const timeout = Object.assign(new Error(), { isAxiosError: true, code: 'ECONNABORTED' });
  const post = jest.spyOn(clients.platformBaseApi, 'post').mockRejectedValue(timeout);
  const onSuccess = jest.fn();
  const onError = jest.fn();
  const register = (vehicleNumber: string, owner: string) =>
    run(() => held.current.registMyCarInfo({ vehicleNumber, owner } as CarRegistParam, { onSuccess, onError }));
  await register('123가4567', '김민준');
  expect(onSuccess).toHaveBeenCalledWith({ data: expect.objectContaining({ vehicleId: 2001 }) });
  // This one was entered by hand before.
  await register('68나9012', '김민준');
  await register('99구9999', '김민준');
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect(onError.mock.calls).toEqual([[timeout], [timeout]]);
  post.mockRestore();
});

test('of two main cars chosen one after the other the last one counts', async () => {
  const held = await holdCars();
  await world.next({ path: `${vehicles}/:id`, method: 'PATCH', hang: true });
  const choices = [2002, 2001].map((vehicleId) => held.current.chooseMainCar(vehicleId));
  await world.release();
  await run(() => Promise.all(choices));
  expect((await wrote()).map(([, path]) => path)).toEqual([`${vehicles}/2002`, `${vehicles}/2001`]);
  await waitFor(() => expect(held.current.mainCar).toMatchObject({ vehicleId: 2001, isMainCar: true }));
});

test('a main car whose deletion got no answer is gone all the same, and the next one is flagged', async () => {
  const held = await holdCars();
  await world.next({ path: `${vehicles}/:id`, method: 'DELETE', drop: true, acts: true });
  await run(() => held.current.removeMyCar(2001));
  await waitFor(() => expect(held.current.mainCar).toMatchObject({ vehicleId: 2002, isMainCar: true }));
  expect((await wrote()).at(-1)).toEqual(['PATCH', `${vehicles}/2002`, { isMainCar: 'true' }]);
});
