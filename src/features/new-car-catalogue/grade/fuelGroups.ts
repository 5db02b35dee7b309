import type { CarGrade } from '@/api/queries/newCar.types';

const OTHERS = '기타';
/** Cars that run on both LPG and petrol. */
const BOTH = 'LPG+휘발유';

/** The groups in the order in which they are listed. */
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

/** The app's word for a fuel of the server. */
const formatFuelType = (name?: string | null) => (name ? (LABELS[name] ?? name) : OTHERS);

type FuelGroup = { type: string; contents: CarGrade[] };

/** Groups grades by fuel. Unknown fuels go to "기타", so that no car is left out. */
export function formatGradeList(grades: readonly CarGrade[]): FuelGroup[] {
  const groupOf = ({ fuelType }: CarGrade) => {
    const label = formatFuelType(fuelType);
    return FUEL_LABEL_LIST.includes(label) ? label : OTHERS;
  };
  return FUEL_LABEL_LIST.map((type) => ({ type, contents: grades.filter((grade) => groupOf(grade) === type) })).filter(
    ({ contents }) => contents.length > 0,
  );
}
