import type { CarGrade } from '@/api/queries/newCar.types';
import { formatGradeList } from './fuelGroups';

const grade = (fuelType: string | null, id: number): CarGrade => ({
  id,
  name: `${id}`,
  year: 2026,
  price: 1,
  fuelType,
});

test('grades are grouped by fuel, in the fixed order of the fuels, and none is left out', () => {
  const fuels = [
    '디젤',
    '가솔린',
    '전기',
    null,
    '가솔린+전기',
    '디젤+전기',
    'LPG+가솔린',
    '가솔린+전기 (PHEV)',
    '가솔린',
  ];
  expect(formatGradeList(fuels.map(grade)).map(({ type, contents }) => [type, contents.map(({ id }) => id)])).toEqual([
    ['휘발유', [1, 8]],
    ['전기', [2]],
    ['경유', [0]],
    ['LPG+휘발유', [6]],
    ['휘발유+전기 (PHEV)', [4, 7]],
    ['기타', [3, 5]],
  ]);
});
