export type FuelCode = 'GASOLINE' | 'DIESEL' | 'LPG' | 'ELECTRICITY';

/** The fuels' names for users. Cars without a fuel type have "NULL" or nothing. */
export const FUEL_TYPE_NAME: Record<string, string> = {
  PREMIUM_GASOLINE: '휘발유',
  GASOLINE: '휘발유',
  DIESEL: '경유',
  LPG: 'LPG',
  ELECTRICITY: '전기차',
  NULL: '',
};

/** All names under which the vehicle registry and the car lists know a fuel, also the misspelt "disel". */
const SERVER_NAMES: Record<FuelCode, string[]> = {
  GASOLINE: [
    'GASOLINE',
    '휘발유',
    '가솔린',
    '가솔린+전기',
    'gasoline',
    '일반 휘발유',
    'PREMIUM_GASOLINE',
    '고급휘발유',
    '고급 휘발유',
  ],
  DIESEL: ['DIESEL', '경유(디젤)', '경유 (디젤)', '디젤', '경유', 'disel', '디젤+전기'],
  LPG: ['LPG'],
  ELECTRICITY: ['ELECTRICITY', '전기차', '전기'],
};
const CODES = Object.keys(SERVER_NAMES) as FuelCode[];

/** The app's code for a server's name of a fuel; null for an unknown name. */
export const interfaceFuelTypeValue = (name: string | null | undefined) =>
  CODES.find((code) => SERVER_NAMES[code].includes(name ?? '')) ?? null;
