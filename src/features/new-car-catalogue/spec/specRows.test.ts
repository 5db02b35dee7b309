import { selectDetailSpecToList, selectKeySpecToList, selectSizeSpecList } from './specRows';

const wheel = {
  frontWidth: 235,
  frontFlatRatio: 55,
  frontInternalDiameter: 19,
  rearWidth: 255,
  rearFlatRatio: 50,
  rearInternalDiameter: 19,
};
const grade = { id: 1, name: '', year: 2026, price: 0, fuelType: '전기' };
/** In these rows `title` is the value. */
const textsOf = (rows: { label: string; title: string }[]) => rows.map(({ label, title }) => `${label} ${title}`);

test('specs that a car does not have get no row', () => {
  const spec = { fuelType: '전기', displacement: 0, fuelEfficiency: 5.1, co2Emission: '' };
  expect(textsOf(selectKeySpecToList({ grade, spec }))).toEqual(['연료 전기', '연비 5.1 km/kWh']);
  expect(textsOf(selectDetailSpecToList({ grade, spec: { ...spec, wheel } }))).toEqual([
    '연료 전기',
    '연비 5.1 km/kWh',
    '전륜타이어 235/55R19',
    '후륜타이어 255/50R19',
  ]);
});

test('a text is shown as it is, with one unit; a 0 as text is not', () => {
  const spec = { displacement: '0', fuelEfficiency: '10.5~11.2' };
  expect(textsOf(selectKeySpecToList({ grade, spec }))).toEqual(['연비 10.5~11.2 km/l']);
  const specWithUnits = { displacement: '2,497cc', fuelEfficiency: '10.5 km/L' };
  expect(textsOf(selectKeySpecToList({ grade, spec: specWithUnits }))).toEqual(['배기량 2,497cc', '연비 10.5 km/L']);
});

test('each measure of the car has its own row', () => {
  const size = { height: 1620, wheelBase: 3000, length: 4655, width: 1890 };
  const rows = selectSizeSpecList({ grade, spec: { size } });
  expect(rows.map(({ title, content }) => `${title} ${content}`)).toEqual([
    '전고 1620',
    '휠베이스 3000',
    '전장 4655',
    '전폭 1890',
  ]);
});
