import type { InspectionListEntry } from '@/features/car-manage/inspection/inspectionApi';
import { runControl } from '../controls';
import { handleRequest } from '../handleRequest';
import { worldOf } from '../runningWorlds';

const call = (path: string, init: RequestInit = {}) =>
  handleRequest(
    new Request(`http://localhost/api${path}`, {
      ...init,
      headers: { 'x-world': 'odometer', authorization: 'Bearer token-1001', 'content-type': 'application/json' },
    }),
  );
const callLog = (vehicleId: number, suffix = '', init?: RequestInit) =>
  call(`/platform/v2/vehicle/${vehicleId}/driving-log${suffix}`, init);
const recordReading = async (drivingDate: string, cumulativeMileage: number) => {
  const reply = await callLog(2002, '', { method: 'POST', body: JSON.stringify({ drivingDate, cumulativeMileage }) });
  return (await reply.json()).payload;
};

test('an odometer only counts up, and a lower reading corrects the higher one of its day', async () => {
  runControl('start', worldOf('odometer'), { name: 'owner' });
  // After a car's first reading the app invites the user to record the last maintenance too.
  expect(await recordReading('2026-12-01', 1000)).toEqual({ isInspectionLogGuide: true });
  expect(await recordReading('2026-12-10', 9000)).toEqual({ isInspectionLogGuide: false });
  await recordReading('2026-12-20', 3000);
  /** The server records every reading: only this check, which the app makes before, refuses one. */
  const isRefused = async (day: string, mileage: number) => {
    const reply = await callLog(2002, `/verify?drivingDate=${day}&cumulativeMileage=${mileage}`);
    return (await reply.json()).payload.isError;
  };
  expect(await isRefused('2026-12-05', 999)).toBe(true);
  expect(await isRefused('2026-12-05', 1000)).toBe(false);
  expect(await isRefused('2026-12-05', 3001)).toBe(true);
  // The mistyped 9,000 can be corrected.
  expect(await isRefused('2026-12-10', 2000)).toBe(false);
  expect(await isRefused('2026-12-20', 8999)).toBe(true);
  await recordReading('2026-12-10', 2000);
  expect(await isRefused('2026-12-20', 8999)).toBe(false);
  const { payload } = await (await callLog(2002)).json();
  const readings = payload.content.map(({ cumulativeMileage }: { cumulativeMileage: number }) => cumulativeMileage);
  expect(readings).toEqual([3000, 2000, 1000]);
});

test('another account cannot see the readings of a car', async () => {
  expect((await callLog(2001, '/count')).status).toBe(200);
  const otherAccountRequest = new Request('http://localhost/api/platform/v2/vehicle/2001/driving-log/count', {
    headers: { 'x-world': 'odometer', authorization: 'Bearer token-1002' },
  });
  expect((await handleRequest(otherAccountRequest)).status).toBe(403);
});

test('an item is due by the distance or the days since its last maintenance, but not while both are unknown', async () => {
  runControl('start', worldOf('odometer'), { name: 'owner' });
  const items = async (vehicleId: number) => {
    const { payload } = await (await call(`/platform/v2/vehicle/${vehicleId}/inspection-item`)).json();
    return Object.fromEntries(
      payload.map(({ inspectionItemDto, inspectionStatusDto }: InspectionListEntry) => [
        inspectionItemDto.name,
        inspectionStatusDto,
      ]),
    );
  };
  const mainCarItems = await items(2001);
  // Changed 199 days ago, and due after six months of 30 days.
  expect(mainCarItems['에어컨 필터(항균 필터)']).toMatchObject({ inspectionStatus: 'REQUIRED', remainingDay: -19 });
  // Changed 395 days ago, and due after 36 months: 37% of the cycle is over.
  expect(mainCarItems.배터리).toMatchObject({ inspectionStatus: 'GOOD', remainingDayPercent: 37 });
  // The built-in items, which every car has.
  expect(Object.keys(await items(2002))).toHaveLength(8);
  expect((await items(2002)).배터리).toMatchObject({ inspectionStatus: 'GOOD', remainingDistance: null });

  // The distance before the first reading is unknown: it makes no item overdue.
  await recordReading('2026-12-01', 45_000);
  await recordReading('2026-12-10', 46_000);
  const newItem = { name: '점화 플러그', replacementCycleForDistance: 5000, replacementCycleForPeriod: 6 };
  await call('/platform/v2/vehicle/2002/inspection-item', { method: 'POST', body: JSON.stringify(newItem) });
  // The new item's cycle begins today. When the cycle of a built-in item began is not known, so its days are not counted.
  expect(await items(2002)).toMatchObject({
    '엔진오일 및 오일필터': { inspectionStatus: 'GOOD', remainingDistance: 9000, remainingDay: null },
    '점화 플러그': { inspectionStatus: 'GOOD', remainingDistance: 5000, remainingDay: 180 },
  });
});

test('a recorded repair counts as the last maintenance of its item, and is deleted together with the item', async () => {
  runControl('start', worldOf('odometer'), { name: 'owner' });
  // Two items of the main car. No maintenance of the timing belt is known.
  const [timingBelt, battery] = [40_009, 40_008];
  const item = `/platform/v2/vehicle/2001/inspection-item/${timingBelt}`;
  const expenses = '/vehicle/v2/vehicle/2001/expenditure-log';
  const loadLastMaintenance = async () => (await (await call(item)).json()).payload.inspectionItemDto.replacementDate;
  const recordRepair = async (...ids: number[]) => {
    const repairLogList = ids.map((inspectionItemId) => ({ inspectionItemId, item: '', amount: 500 }));
    const repair = { expenditureType: 'REPAIR', expenditureDate: '2026-12-20', amount: 500 * ids.length };
    const body = JSON.stringify({ ...repair, repairLogList });
    return (await (await call(expenses, { method: 'POST', body })).json()).payload.expenditureLogDto.id;
  };
  const deletedId = await recordRepair(timingBelt);
  expect(await loadLastMaintenance()).toBe('2026-12-20');
  await call(`${expenses}/${deletedId}`, { method: 'DELETE' });
  expect(await loadLastMaintenance()).toBeNull();

  const [singleRepairId, sharedRepairId] = [await recordRepair(timingBelt), await recordRepair(timingBelt, battery)];
  await call(item, { method: 'DELETE' });
  expect((await (await call(`${expenses}/${singleRepairId}`)).json()).payload).toBeNull();
  expect((await (await call(`${expenses}/${sharedRepairId}`)).json()).payload.amount).toBe(500);
});
