import type { CarGrade } from '@/api/queries/cars.types';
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
  const groups = formatGradeList(fuels.map(grade));
  expect(groups.map(({ type, contents }) => [type, contents.map(({ fuelType }) => fuelType)])).toEqual([
    ['휘발유', ['가솔린', '가솔린']],
    ['전기', ['전기']],
    ['경유', ['디젤']],
    ['LPG+휘발유', ['LPG+가솔린']],
    ['휘발유+전기 (PHEV)', ['가솔린+전기', '가솔린+전기 (PHEV)']],
    ['기타', [null, '디젤+전기']],
  ]);
});
