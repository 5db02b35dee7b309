import type { CarGrade } from '@/api/queries/cars.types';

const OTHER_FUELS = '기타';
/** Cars that run on both LPG and petrol. */
const LPG_AND_PETROL = 'LPG+휘발유';

/** The groups in the order in which they are listed. */
const FUEL_LABEL_LIST = [
  '휘발유',
  '하이브리드',
  '전기',
  '경유',
  LPG_AND_PETROL,
  'LPG',
  '휘발유+전기 (PHEV)',
  '수소+전기',
  OTHER_FUELS,
];

const LABELS: Record<string, string> = {
  가솔린: '휘발유',
  디젤: '경유',
  'LPG+가솔린': LPG_AND_PETROL,
  '가솔린+전기': '휘발유+전기 (PHEV)',
  '가솔린+전기 (PHEV)': '휘발유+전기 (PHEV)',
};

/** The label for the server's name of a fuel. */
const formatFuelType = (name?: string | null) => (name ? (LABELS[name] ?? name) : OTHER_FUELS);

type FuelGroup = { type: string; contents: CarGrade[] };

/** Groups grades by fuel. Grades with an unknown fuel go to "기타", so that none is left out. */
export function formatGradeList(grades: readonly CarGrade[]): FuelGroup[] {
  const groupOf = ({ fuelType }: CarGrade) => {
    const label = formatFuelType(fuelType);
    return FUEL_LABEL_LIST.includes(label) ? label : OTHER_FUELS;
  };
  return FUEL_LABEL_LIST.map((type) => ({ type, contents: grades.filter((grade) => groupOf(grade) === type) })).filter(
    ({ contents }) => contents.length > 0,
  );
}
