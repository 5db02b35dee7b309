import type { OwnerLookup, OwnerLookupCarData } from '@/api/rest/vehicle.types';
import { brands, gradesOf, modelsOf } from './catalogue';

type RegistryRow = { plate: string; owner: string; rst_code?: number } & Pick<
  OwnerLookupCarData,
  'year' | 'firstdate' | 'stdmileage' | 'displacement' | 'color' | 'fuel' | 'newprice' | 'modelimage'
> &
  // What the registry says of the maker, model and grade where it is not what the catalogue has.
  Partial<OwnerLookupCarData> & { car: [maker: string, model: string, grade: string] };

/**
 * The cars of the state's register, with their plates and owners. Days come with or without hyphens, and fuels under
 * several names, as in the real register.
 */
const registryRows: RegistryRow[] = [
  {
    plate: '12가3456',
    owner: '이서연',
    car: ['제네시스', 'G70', '2.0 터보 스탠다드'],
    year: '2021',
    firstdate: '20210315',
    stdmileage: '12.3 km/ℓ',
    displacement: '1998',
    color: '우유니 화이트',
    fuel: '가솔린',
    newprice: '41690000',
    modelimage: '/car/g70-white.png',
  },
  {
    plate: '34나5678',
    owner: '김민준',
    car: ['현대', '투싼 (NX4)', '2.0 디젤 프리미엄'],
    year: '2022',
    firstdate: '2022-08-02',
    stdmileage: '14.1 km/ℓ',
    displacement: '1998',
    color: '쉬머링 실버',
    fuel: '경유 (디젤)',
    newprice: '31350000',
    modelimage: '/car/tucson-silver.png',
  },
  {
    plate: '157다2468',
    owner: '김민준',
    car: ['기아', 'EV6', '롱레인지 에어'],
    year: '2023',
    firstdate: '20231120',
    stdmileage: '5.4 km/kWh',
    displacement: '',
    color: '',
    fuel: '전기',
    newprice: '52600000',
    modelimage: '/car/ev6-gray.png',
  },
  {
    plate: '208하1357',
    owner: '현대캐피탈㈜',
    car: ['BMW', '3시리즈 (G20)', '320i M 스포츠'],
    year: '2024',
    firstdate: '20240108',
    stdmileage: '11.3 km/ℓ',
    displacement: '1998',
    color: '블랙 사파이어',
    fuel: '고급 휘발유',
    newprice: '63800000',
    modelimage: '/car/320i-black.png',
  },
  {
    plate: '311머8642',
    owner: '김민준',
    car: ['현대', '싼타페 (MX5)', '1.6 터보 하이브리드 4WD 캘리그래피 블랙 잉크 7인승 컴포트 플러스'],
    year: '2025',
    firstdate: '20250210',
    stdmileage: '13.0 km/ℓ',
    displacement: '1598',
    color: '',
    fuel: '가솔린+전기',
    newprice: '51260000',
    modelimage: '',
  },
  {
    plate: '85부2097',
    owner: '김민준',
    car: ['현대', '포터 2', '2.5 디젤 슈퍼캡'],
    // Of some trucks the registry has neither ids nor a grade.
    makerno: null,
    modelno: null,
    seriesno: null,
    seriesname: '',
    year: '2019',
    firstdate: '',
    stdmileage: '',
    displacement: '2497',
    color: '백색',
    fuel: '경유',
    newprice: '',
    modelimage: '',
  },
  {
    plate: '68나9012',
    // A used car: the app's account of its seller, 김민준, still has it.
    owner: '이서연',
    car: ['쉐보레', '트랙스 크로스오버', '1.2 가솔린 ACTIV'],
    year: '2024',
    firstdate: '20230904',
    stdmileage: '12.7 km/ℓ',
    displacement: '1199',
    color: '피스타치오 카키',
    fuel: '휘발유',
    newprice: '25650000',
    modelimage: '',
  },
  {
    plate: '45라6789',
    owner: '이서연',
    // A deregistered car: the register knows it but does not count it as found.
    rst_code: 2,
    car: ['쉐보레', '스파크', '1.0 가솔린 LT'],
    year: '2012',
    firstdate: '20120411',
    stdmileage: '15.2 km/ℓ',
    displacement: '995',
    color: '모나코 핑크',
    fuel: '휘발유',
    newprice: '11450000',
    modelimage: '/car/spark.png',
  },
];

/** Finds a row of the catalogue. A misspelt name fails as soon as the server starts, not when a plate is looked up. */
function findByName<Row extends { name: string }>(rows: readonly Row[], name: string) {
  const row = rows.find((candidate) => candidate.name === name);
  if (!row) throw new Error(`The catalogue has no "${name}"`);
  return row;
}

const registeredCars = registryRows.map(({ car: [maker, model, grade], ...facts }) => {
  const brand = findByName(brands, maker);
  const { no } = findByName(modelsOf(brand.no), model);
  return { ...facts, brand, model: { no, name: model }, grade: findByName(gradesOf(no), grade) };
});

/** The cars that can be registered by plate and owner. */
export const findableCars = registeredCars.filter(({ rst_code = 1 }) => rst_code === 1);

export function lookUp(plate: string | undefined, owner: string | undefined): OwnerLookup {
  const foundCar = registeredCars.find((car) => car.plate === plate && car.owner === owner);
  if (!foundCar) return { rst_code: 0 };
  const { rst_code = 1, brand, model, grade, plate: _plate, owner: _owner, ...facts } = foundCar;
  return {
    rst_code,
    cardata: {
      cho: String(brand.cho),
      makername: brand.name,
      makerno: String(brand.no),
      modelname: model.name,
      modelno: String(model.no),
      seriesname: grade.name,
      seriesno: String(grade.no),
      fueltank: '60',
      // A made-up identification number.
      vin: `KMH${model.no}${facts.firstdate?.replaceAll('-', '')}`,
      ...facts,
    },
  };
}
