import type { ExpenditureType } from '@/features/expenditure/categories';
import { koreanDay } from '../day';
import { gasStations } from '../nearby/stations';
import type { SeedOptions } from '../worlds';
import { startSeries } from './monthly';
import { NEWER_CATEGORY, type StoredExpense } from './storedExpense';

const tires = [{ inspectionItemId: 40_007, item: '타이어', amount: 436_000 }];
const filterAndWipers = [
  { inspectionItemId: 40_002, item: '에어컨 필터(항균 필터)', amount: 30_000 },
  { inspectionItemId: 40_003, item: '와이퍼 블레이드', amount: 28_000 },
];
/** The place of an entry, from the map's fuel stations. */
function stationAt(index: number) {
  const { name, gas_station_id } = gasStations[index] as (typeof gasStations)[0];
  return { shopName: name, carServiceShopId: `G${gas_station_id}` };
}
const usualStation = stationAt(4);
const otherStation = stationAt(0);
const smallStation = stationAt(19);
const garage = { shopName: '바른카센터', carServiceShopId: 'C202' };

type ExtraFields = Partial<StoredExpense> & { isCancelled?: true };
type Row = [daysAgo: number, type: ExpenditureType, amount: number, extraFields?: ExtraFields];
const rows: Row[] = [
  [0, 'REFUEL', 62_000, { ...usualStation, isAutoRegister: true, paymentType: '신한' }],
  [3, 'PARKING', 4_000],
  [6, 'WASHING', 12_000, { shopName: '반짝손세차', carServiceShopId: 'C201' }],
  [10, 'INSURANCE_DRIVER', 12_900, { carServiceShopId: 'I2', isMonthlyExpenditure: true }],
  [15, 'REFUEL', 58_000, otherStation],
  [19, 'TOLL', 8_600, { memo: '강릉 가는 길' }],
  [24, 'REFUEL', 50_000, { ...usualStation, isCancelled: true }],
  [45, 'REFUEL', 61_000, usualStation],
  [52, 'FINE', 32_000, { memo: '미리 내서 20% 줄었음' }],
  [66, 'REFUEL', 57_000, otherStation],
  [74, 'PARKING', 36_000, { memo: '공항 장기 주차 4일' }],
  [88, 'REFUEL', 60_000, usualStation],
  [101, 'TAX', 143_000],
  [115, 'REFUEL', 31_000, smallStation],
  [128, NEWER_CATEGORY, 23_000, { memo: '방향제와 휴대폰 거치대' }],
  [131, 'REPAIR', 436_000, { ...garage, repairLogList: tires }],
  [140, 'REFUEL', 59_000, usualStation],
  [153, 'INSTALLMENT', 382_000],
  [163, 'REFUEL', 63_000, otherStation],
  [176, 'WASHING', 9_000],
  [199, 'REPAIR', 58_000, { ...garage, repairLogList: filterAndWipers }],
  [205, 'REFUEL', 60_000, usualStation],
  [222, 'INSURANCE_VEHICLE', 684_000, { carServiceShopId: 'I1' }],
];

type Log = { vehicleId: number; firstId: number; count?: number };

/** Past expenses: the rows above, repeated every 230 days. Only the latest monthly entry starts a series. */
export const createExpenses = (now: Date, { vehicleId, firstId, count = rows.length }: Log): StoredExpense[] =>
  Array.from({ length: count }, (_, index) => {
    const repetition = Math.floor(index / rows.length);
    const [daysAgo, expenditureType, amount, extraFields = {}] = rows[index % rows.length] as Row;
    const { isCancelled, isMonthlyExpenditure, ...otherFields } = extraFields;
    const id = firstId + count - 1 - index;
    const expenditureDate = koreanDay(now, -daysAgo - repetition * 230);
    return {
      id,
      vehicleId,
      expenditureType,
      amount,
      expenditureDate,
      memo: '',
      shopName: '',
      isAutoRegister: false,
      isMonthlyExpenditure: false,
      repairLogList: [],
      ...otherFields,
      ...(isCancelled && { canceledDt: `${expenditureDate}T18:20:00` }),
      ...(isMonthlyExpenditure && repetition === 0 && startSeries({ id, expenditureDate }, koreanDay(now))),
    };
  });

/** 김민준's main car has expenses, his second car has none. */
export const seedExpenditure = ({ now }: SeedOptions) => ({
  entries: createExpenses(now, { vehicleId: 2001, firstId: 70_001 }),
  /** Counted up for each new entry. Begins above the ids of all sample entries, also those of `people.ts`. */
  lastId: 75_000,
});
