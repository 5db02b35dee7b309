import type { InspectionEstimationDetail } from '@/api/rest/vehicleInspection.types';
import { tablesOf, taxOf } from './tables';

test.each([
  [0, 0, 0],
  [100, 91, 9],
  [110, 100, 10],
  [120, 110, 10],
])('%d won are %d won for the repair and %d won of VAT', (total, subtotal, vat) => {
  expect(taxOf(total)).toEqual({ subtotal, vat });
});

test('a statement without any data has four empty tables', () => {
  const emptyDetail = { partDetail: null, estimation: { partCost: null } } as unknown as InspectionEstimationDetail;
  expect(tablesOf(emptyDetail).map(({ contents, priceSum }) => [contents.length, priceSum])).toEqual(
    Array(4).fill([0, 0]),
  );
});

test('the price of a single part is rounded down; without a name, a count, a time or an amount there is a "-"', () => {
  const [part, labor, paint, additional] = tablesOf({
    partDetail: [
      { partName: '클립', partCount: 3, partCost: 100 },
      { partName: '커버', partCount: 0, partCost: 1500 },
      { partName: '나사', partCount: 2, partCost: 0 },
      { partName: '', partCount: 1 },
    ],
    laborDetail: [{ laborName: '탈착', laborCost: 56_000 }],
    paintDetail: [{ paintName: '조색', paintCost: 0, paintTime: 0 }],
  } as unknown as InspectionEstimationDetail);
  // Name, count, price of one, price of all.
  expect(part?.contents).toEqual([
    ['클립', '3', '33', '100'],
    ['커버', '0', '-', '1,500'],
    ['나사', '2', '0', '0'],
    ['-', '1', '-', '-'],
  ]);
  expect(labor?.contents).toEqual([['탈착', '-', '56,000']]);
  expect(paint?.contents).toEqual([['조색', '-', '-']]);
  expect(additional?.contents).toEqual([]);
});

test('working times stand as the service tells them, without long fractions', () => {
  const laborDetail = [0.8333333333333334, '1.6666667', '1.50', 2].map((laborTime) => ({
    laborName: '탈착',
    laborTime,
  }));
  const [, labor] = tablesOf({ laborDetail } as unknown as InspectionEstimationDetail);
  expect(labor?.contents.map(([, time]) => time)).toEqual(['0.83', '1.67', '1.50', '2']);
});

test('the sum of a table comes from the server, not from the rows', () => {
  const [part] = tablesOf({
    partDetail: [{ partName: '클립', partCount: 1, partCost: 100 }],
    estimation: { partCost: 240 },
  } as unknown as InspectionEstimationDetail);
  expect(part?.priceSum).toBe(240);
});
