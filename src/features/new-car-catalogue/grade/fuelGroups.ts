import type { CarGrade } from '@/api/queries/newCar.types';

const OTHERS = '기타';
/** Petrol and gas out of two tanks. */
const BOTH = 'LPG+휘발유';

/** In the order in which they are listed. */
const FUEL_LABEL_LIST = [
  '휘발유',
  '하이브리드',
  '전기',
  '경유',
  BOTH,
  'LPG',
  '휘발유+전기 (PHEV)',
  '수소+전기',
  OTHERS,
];

const LABELS: Record<string, string> = {
  가솔린: '휘발유',
  디젤: '경유',
  'LPG+가솔린': BOTH,
  '가솔린+전기': '휘발유+전기 (PHEV)',
  '가솔린+전기 (PHEV)': '휘발유+전기 (PHEV)',
};

/** The server's name of a fuel in the app's own words. */
const formatFuelType = (name?: string | null) => (name ? (LABELS[name] ?? name) : OTHERS);

type FuelGroup = { type: string; contents: CarGrade[] };

/** The grades by fuel. A fuel that the list has no name for stands among the others: no car is left out. */
export function formatGradeList(grades: readonly CarGrade[]): FuelGroup[] {
  const groupOf = ({ fuelType }: CarGrade) => {
    const label = formatFuelType(fuelType);
    return FUEL_LABEL_LIST.includes(label) ? label : OTHERS;
  };
  return FUEL_LABEL_LIST.map((type) => ({ type, contents: grades.filter((grade) => groupOf(grade) === type) })).filter(
    ({ contents }) => contents.length > 0,
  );
}
