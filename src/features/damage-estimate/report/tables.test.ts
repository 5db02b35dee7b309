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

test('a missing count, time or amount shows as "-", and the sums come from the server, not from the rows', () => {
  const [part, labor, paint, additional] = tablesOf({
    partDetail: [
      { partName: '클립', partCount: 3, partCost: 100 },
      { partName: '커버', partCount: 0, partCost: 1500 },
    ],
    laborDetail: [{ laborName: '탈착', laborCost: 56_000 }],
    paintDetail: [{ paintName: '조색', paintCost: 0, paintTime: 0 }],
    estimation: { partCost: 240, laborCost: 56_000, paintCost: 0, additionalCost: 0, anticipationCost: 1 },
  } as unknown as InspectionEstimationDetail);
  expect(part).toMatchObject({
    contents: [
      ['클립', '3', '33', '100'],
      ['커버', '0', '-', '1,500'],
    ],
    priceSum: 240,
  });
  expect(labor?.contents).toEqual([['탈착', '-', '56,000']]);
  expect(paint?.contents).toEqual([['조색', '-', '-']]);
  expect(additional?.contents).toEqual([]);
});
