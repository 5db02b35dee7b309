import { gradesOf, modelsOf, brands as registered } from '../my-car/catalogue';
import { classOf } from './classes';

export type Brand = { id: number; name: string; isDomestic: boolean };
export type Model = { id: number; brand: Brand; name: string; category: string; price: number; fuels: Fuel[] };
/** `price` in won; 0 while the maker has not announced it. */
export type Grade = { id: number; model: Model; name: string; year: number; price: number; fuel: Fuel | null };

/** The fuel of a car by its name: the first pattern that fits counts. */
const fuels = [
  ['수소+전기', /수소/],
  ['LPG+가솔린', /바이퓨얼/],
  ['디젤+전기', /\dde/],
  ['전기', /아이오닉|EV|GV60|일렉트|EQE|i[457] |iX|e-tron|ID\.4|모델|아토|씰|폴스타|타이칸|리릭|엘레트라|에메야/],
  ['가솔린+전기 (PHEV)', /플러그인/],
  ['가솔린+전기', /T8|h\+|\de/],
  ['하이브리드', /하이브리드|\dh/],
  ['디젤', /디젤|TDI|\dd|D3/],
  ['LPG', /LP[GIie]/],
  ['가솔린', /./],
] as const;
export type Fuel = (typeof fuels)[number][0];

type Named = { no: number; name: string };

/** The promoted import. The app knows its brand and model by these numbers. */
const promoted = {
  brand: { id: 22, name: '이네오스', isDomestic: false },
  model: { no: 402, name: '그레나디어' },
  grades: ['스테이션 왜건', '트라이얼마스터 에디션', '필드마스터 에디션', '스테이션 왜건 디젤'].map((name, index) => ({
    no: 40_201 + index,
    name,
  })),
};

/** Grades that can already be ordered, but are not registered yet. */
const announced: Record<number, string> = {
  506: '2.0 LPG 프리미엄, 1.6 플러그인 하이브리드, 2.0 바이퓨얼, 일렉트릭 롱레인지, 수소전기, 창립 기념 한정판',
  6805: 'GLE 350de 4MATIC',
};

/** Two grades whose price or fuel the maker has not announced. */
const UNPRICED = 50_903;
const UNDECIDED = 50_609;

const all: Grade[] = [];

function add(brand: Brand, { no, name }: Named, grades: Named[]) {
  const { category = '기타', price = 0 } = classOf.get(name) ?? {};
  const model: Model = { id: no, brand, name, category, price, fuels: [] };
  for (const [index, grade] of grades.entries()) {
    const [found = null] = fuels.find(([, words]) => words.test(`${name} ${grade.name}`)) ?? [];
    const fuel = grade.no === UNDECIDED ? null : found;
    if (fuel && !model.fuels.includes(fuel)) model.fuels.push(fuel);
    // Each grade costs some 9 % more than the one before.
    const dearer = Math.round((price * (1 + index * 0.09)) / 100_000) * 100_000;
    const cost = index ? dearer : price;
    all.push({ id: grade.no, model, name: grade.name, year: 2026, price: grade.no === UNPRICED ? 0 : cost, fuel });
  }
}

for (const { no, name, cho } of registered) {
  const brand = { id: no, name, isDomestic: cho === 1 };
  for (const model of modelsOf(no)) {
    const known = gradesOf(model.no);
    const coming = announced[model.no]?.split(', ') ?? [];
    const next = model.no * 100 + known.length + 1;
    add(brand, model, [...known, ...coming.map((name, index) => ({ no: next + index, name }))]);
  }
}
add(promoted.brand, promoted.model, promoted.grades);

export const grades: readonly Grade[] = all;
export const models = [...new Set(grades.map(({ model }) => model))];
export const brands = [...new Set(models.map(({ brand }) => brand))];

export const gradeOf = (id: unknown) => grades.find((grade) => grade.id === Number(id));
export const modelOf = (id: unknown) => models.find((model) => model.id === Number(id));
