import { act, fireEvent, screen } from '@testing-library/react-native';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { world } from '../../../../test/world';
import { carManageScreens } from '../screens';

const open = createScreenOpener(carManageScreens, { as: 'minjun' });

const ITEM = { id: 40_001, name: '엔진오일', replacementCycleForDistance: 10_000, replacementCycleForPeriod: 12 };

test.each([
  [
    'both figures',
    { remainingValue: -200, percent: 102 },
    { remainingValue: 90, percent: 75 },
    ['교체 필요', '-200km 남았어요', '10,200km 경과', '10,000km 마다', '3개월 남았어요', '9개월 경과', '12개월 마다'],
  ],
  [
    'the fractions that a linked car reports',
    { remainingValue: 1703.4000000000015, percent: 82.96599999999998 },
    null,
    ['교체 필요', '1,703km 남았어요', '8,297km 경과', '10,000km 마다'],
  ],
  ['no figures', {}, { remainingValue: null, percent: null }, ['교체 필요', '10,000km 마다', '12개월 마다']],
])('an item with %s shows its status and what is known', async (_, distance, period, texts) => {
  const payload = {
    inspectionItemDto: ITEM,
    distanceInspectionStatusDto: { inspectionStatus: 'REQUIRED', ...distance },
    periodInspectionStatusDto: period && { inspectionStatus: 'GOOD', ...period },
  };
  await world.next({ path: '/api/platform/v2/vehicle/2001/inspection-item/:id', body: { success: true, payload } });
  await open('InspectionDetail', { vehicleId: 2001, inspectionId: ITEM.id });
  await screen.findByText('엔진오일');
  expect(screen.getAllByText(/필요$|양호|남았어요$|경과$|마다$/).map(({ props }) => props.children)).toEqual(texts);
});

test.each([
  ['shows at once, in whole months of its cycle', { hang: true }],
  ['stays when its detail fails', { status: 400 }],
])('what the list knows of an item %s', async (_, answer) => {
  const entry = {
    inspectionItemDto: ITEM,
    inspectionStatusDto: {
      inspectionStatus: 'REQUIRED',
      remainingDistance: -199.59999999999854,
      remainingDistancePercent: 102,
      // A year has 365 days, and a month of a cycle 30.
      remainingDay: 379,
      remainingDayPercent: 0,
    },
  };
  const path = '/api/platform/v2/vehicle/2001/inspection-item';
  await world.next({
    path,
    body: { success: true, payload: [entry, { inspectionItemDto: { ...ITEM, id: 40_002, name: '배터리' } }] },
  });
  await open('InspectionList', { vehicleId: 2001 });
  const row = await screen.findByText('엔진오일');
  await world.next({ path: `${path}/:id`, ...answer });
  await act(async () => void fireEvent.press(row));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(screen.getByText('교체 필요')).toBeTruthy();
  expect(screen.getAllByText(/남았어요$|경과$/).map(({ props }) => props.children)).toEqual([
    '-200km 남았어요',
    '10,200km 경과',
    '12개월 남았어요',
    '0개월 경과',
  ]);
});
