import { gradesOf, modelsOf, brands as registeredBrands } from '../my-car/catalogue';
import { factsOfModel } from './classes';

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

/** `no`: the id. Registered cars have it under this name. */
type Named = { no: number; name: string };

/** The imported model that the app promotes on pages of its own. The app knows its brand and model by these ids. */
const promotedCar = {
  brand: { id: 22, name: '이네오스', isDomestic: false },
  model: { no: 402, name: '그레나디어' },
  grades: ['스테이션 왜건', '트라이얼마스터 에디션', '필드마스터 에디션', '스테이션 왜건 디젤'].map((name, index) => ({
    no: 40_201 + index,
    name,
  })),
};

/** Grades of 카니발 (209), 투싼 (506) and GLE (6805) that can already be ordered, but that no registered car has yet. */
const announcedGrades: Record<number, string> = {
  // As long as names get.
  209: '3.5 가솔린 하이리무진 시그니처 9인승 스마트 커넥트 듀얼 선루프 패키지',
  506: '2.0 LPG 프리미엄, 1.6 플러그인 하이브리드, 2.0 바이퓨얼, 일렉트릭 롱레인지, 수소전기, 창립 기념 한정판',
  6805: 'GLE 350de 4MATIC',
};

/** 아이오닉 5 N: the maker has not announced its price. */
const GRADE_WITHOUT_PRICE = 50_903;
/** "창립 기념 한정판", the last of the grades above: its fuel is not known yet. */
const GRADE_WITHOUT_FUEL = 50_609;

const allGrades: Grade[] = [];

function addModel(brand: Brand, { no: id, name }: Named, modelGrades: Named[]) {
  const { category = '기타', price = 0 } = factsOfModel.get(name) ?? {};
  const model: Model = { id, brand, name, category, price, fuels: [] };
  for (const [index, grade] of modelGrades.entries()) {
    const [fuelByName = null] = fuels.find(([, pattern]) => pattern.test(`${name} ${grade.name}`)) ?? [];
    const fuel = grade.no === GRADE_WITHOUT_FUEL ? null : fuelByName;
    if (fuel && !model.fuels.includes(fuel)) model.fuels.push(fuel);
    // The model's price is that of its first grade. Each further grade costs some 9 % of it more.
    const raisedPrice = Math.round((price * (1 + index * 0.09)) / 100_000) * 100_000;
    const announcedPrice = index === 0 ? price : raisedPrice;
    const gradePrice = grade.no === GRADE_WITHOUT_PRICE ? 0 : announcedPrice;
    allGrades.push({ id: grade.no, model, name: grade.name, year: 2026, price: gradePrice, fuel });
  }
}

for (const { no, name, cho } of registeredBrands) {
  // `cho` is 1 for domestic makers and 2 for others.
  const brand = { id: no, name, isDomestic: cho === 1 };
  for (const model of modelsOf(no)) {
    const registeredGrades = gradesOf(model.no);
    const announcedNames = announcedGrades[model.no]?.split(', ') ?? [];
    const firstFreeId = model.no * 100 + registeredGrades.length + 1;
    const newGrades = announcedNames.map((gradeName, index) => ({ no: firstFreeId + index, name: gradeName }));
    addModel(brand, model, [...registeredGrades, ...newGrades]);
  }
}
addModel(promotedCar.brand, promotedCar.model, promotedCar.grades);

export const grades: readonly Grade[] = allGrades;
export const models = [...new Set(grades.map(({ model }) => model))];
export const brands = [...new Set(models.map(({ brand }) => brand))];

export const gradeOf = (id: unknown) => grades.find((grade) => grade.id === Number(id));
export const modelOf = (id: unknown) => models.find((model) => model.id === Number(id));
