import type { CarGradeSpec } from '@/api/queries/cars.types';
import type { Grade } from './catalogue';

type Class = {
  size: [length: number, width: number, height: number, wheelBase: number];
  tyre: [width: number, flatRatio: number, rimDiameter: number];
};

const classes: Record<string, Class> = {
  경형: { size: [3595, 1595, 1485, 2400], tyre: [175, 50, 15] },
  준중형: { size: [4710, 1825, 1420, 2720], tyre: [225, 45, 17] },
  중형: { size: [4910, 1860, 1445, 2840], tyre: [235, 45, 18] },
  준대형: { size: [5035, 1880, 1460, 2895], tyre: [245, 45, 19] },
  대형: { size: [5275, 1930, 1490, 3180], tyre: [255, 45, 20] },
  스포츠카: { size: [4540, 1880, 1300, 2450], tyre: [255, 35, 20] },
  '소형 SUV': { size: [4350, 1825, 1580, 2660], tyre: [215, 60, 17] },
  '중형 SUV': { size: [4640, 1865, 1665, 2755], tyre: [235, 55, 19] },
  '대형 SUV': { size: [5060, 1980, 1805, 2970], tyre: [265, 45, 21] },
  RV: { size: [5155, 1995, 1775, 3090], tyre: [235, 55, 19] },
  픽업·트럭: { size: [5150, 1740, 1970, 2640], tyre: [195, 70, 15] },
};

/** The engine's size in litres: read from names like "1.6 터보"; 3 for names like "740i" or "E450", else 2. */
const litresOf = ({ name }: Grade) => Number(/\d\.\d+/.exec(name)?.[0] ?? (/[4-6]\d[die]?\b/.test(name) ? 3 : 2));

const electricEngine: CarGradeSpec['spec'] = {
  displacement: 0,
  fuelEfficiency: 5.1,
  engineType: '영구자석 동기모터',
  maxTorque: 35.7,
  maxOutput: 229,
  accelerationPerformance: 7.3,
  co2Emission: '',
};

/**
 * A plausible data sheet: the figures are worked out from the engine's size. Electric cars have no displacement and no
 * exhaust; trucks have no tyre sizes.
 */
export function specOf(grade: Grade): CarGradeSpec['spec'] {
  const { fuel, model } = grade;
  const { size, tyre } = classes[model.category] ?? (classes.중형 as Class);
  const [length, width, height, wheelBase] = size;
  const [tyreWidth, flatRatio, rimDiameter] = tyre;
  const litres = litresOf(grade);
  const isHybrid = fuel?.includes('하이브리드') || fuel?.includes('+');
  const engine: CarGradeSpec['spec'] = {
    // Engines are a little smaller than their name says: 1,998 cc for "2.0".
    displacement: Math.round(litres * 1000) - 2,
    fuelEfficiency: Math.round((isHybrid ? 23 : 17) * 10 - litres * 24) / 10,
    engineType: litres >= 3 ? 'V6 싱글터보' : 'I4 싱글터보',
    maxTorque: `${(litres * 13.2).toFixed(1)}/1,500`,
    maxOutput: `${Math.round(litres * 104)}/5,500`,
    accelerationPerformance: Math.round((12 - litres * 1.9) * 10) / 10,
    co2Emission: `${Math.round((isHybrid ? 62 : 84) + litres * 26)}g/km`,
  };
  return {
    fuelType: fuel ?? '',
    ...(fuel === '전기' || fuel === '수소+전기' ? electricEngine : engine),
    size: { length, width, height, wheelBase },
    ...(model.category !== '픽업·트럭' && {
      wheel: {
        frontWidth: tyreWidth,
        frontFlatRatio: flatRatio,
        frontInternalDiameter: rimDiameter,
        rearWidth: tyreWidth,
        rearFlatRatio: flatRatio,
        rearInternalDiameter: rimDiameter,
      },
    }),
  };
}
