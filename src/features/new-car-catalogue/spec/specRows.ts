import type { CarGradeSpec } from '@/api/queries/cars.types';

/** `label` names the spec, `title` is its value: "연비", "14.5 km/l". */
type SpecRow = { id: string; label: string; title: string; description: string };
export type SizeRow = {
  id: string;
  /** The measure's number in the drawing above the rows. Of the two rows for one number only the first has it. */
  order?: number;
  title: string;
  content: string;
};

type Spec = NonNullable<CarGradeSpec['spec']>;
type SpecTexts = [id: keyof Spec, label: string, unit: string, description: string];

const KEY_SPECS: SpecTexts[] = [
  ['fuelType', '연료', '', '고품질 연료를 사용하면 엔진 성능에 좋음'],
  ['displacement', '배기량', ' cc', '클수록 힘이 좋지만 배출가스도 많이 나옴'],
  ['fuelEfficiency', '연비', ' km/l', '높을수록 경제적, 유지비 절감에 도움'],
];
const ENGINE_SPECS: SpecTexts[] = [
  ['engineType', '엔진형식', '', '기통이 많을수록 부드러운 엔진'],
  ['maxTorque', '최대토크', ' kgm/rpm', '높을수록 가속력에 좋지만 연비 저하 가능'],
  ['maxOutput', '최고출력', ' ps/rpm', '출력이 높으면 성능 우수, 연료 소모 증가'],
  ['accelerationPerformance', '제로백', ' 초', '짧을수록 스포츠성에 좋음'],
];
const EXHAUST_SPECS: SpecTexts[] = [['co2Emission', 'CO2배출량', '', '낮을수록 환경에 좋으며 규제 준수 필요']];

/** Rows for the specs that a car has. The server leaves the others out or sends 0 or an empty text. */
const rowsOf = (specs: SpecTexts[], spec: Spec): SpecRow[] =>
  specs.flatMap(([id, label, usualUnit, description]) => {
    const value = String(spec[id] ?? '');
    const unit = id === 'fuelEfficiency' && spec.fuelType === '전기' ? ' km/kWh' : usualUnit;
    // A text may already end with its unit: "2,497cc".
    const hasUnit = value.toLowerCase().endsWith(unit.trim().toLowerCase());
    return Number(value) !== 0 ? { id, label, title: hasUnit ? value : `${value}${unit}`, description } : [];
  });

/** A tyre's size as "225/45R18"; empty unless all three numbers are known. */
const tyreSize = (...[width, flatRatio, diameter]: (number | null | undefined)[]) =>
  width && flatRatio && diameter ? `${width}/${flatRatio}R${diameter}` : '';

const tyreRows = ({ wheel }: Spec): SpecRow[] =>
  [
    {
      id: 'frontWheel',
      label: '전륜타이어',
      title: tyreSize(wheel?.frontWidth, wheel?.frontFlatRatio, wheel?.frontInternalDiameter),
      description: '앞바퀴에 장착되어 조향과 제동을 담당',
    },
    {
      id: 'rearWheel',
      label: '후륜타이어',
      title: tyreSize(wheel?.rearWidth, wheel?.rearFlatRatio, wheel?.rearInternalDiameter),
      description: '뒷바퀴에 장착되어 주행 안정성을 담당',
    },
  ].filter(({ title }) => title);

export const selectKeySpecToList = ({ spec }: Partial<CarGradeSpec> = {}) => rowsOf(KEY_SPECS, spec ?? {});

export const selectDetailSpecToList = ({ spec }: Partial<CarGradeSpec> = {}) => [
  ...rowsOf([...KEY_SPECS, ...ENGINE_SPECS], spec ?? {}),
  ...tyreRows(spec ?? {}),
  ...rowsOf(EXHAUST_SPECS, spec ?? {}),
];

const measure = (value: number | null | undefined, unit = '') => (value ? `${value}${unit}` : '');

export const selectSizeSpecList = ({ spec }: CarGradeSpec): SizeRow[] => [
  { id: '1', order: 1, title: '전고', content: measure(spec?.size?.height) },
  { id: '2', order: 2, title: '휠베이스', content: measure(spec?.size?.wheelBase) },
  { id: '3', order: 3, title: '전장', content: measure(spec?.size?.length) },
  { id: '4', order: 4, title: '전폭', content: measure(spec?.size?.width) },
];

export const selectTireSpecList = ({ spec }: CarGradeSpec): SizeRow[] => [
  { id: '0', order: 1, title: '전륜폭', content: measure(spec?.wheel?.frontWidth, ' mm') },
  { id: '1', title: '후륜폭', content: measure(spec?.wheel?.rearWidth, ' mm') },
  { id: '2', order: 2, title: '전륜 편평비', content: measure(spec?.wheel?.frontFlatRatio, ' %') },
  { id: '3', title: '후륜 편평비', content: measure(spec?.wheel?.rearFlatRatio, ' %') },
];
