import type { NearbyPlace } from './places';

/** The names of services by their codes in `facilities`, and of repair shops by grade. Other codes are not shown. */
const GAS_STATION_FACILITIES: Partial<Record<string, string>> = {
  se: '경정비',
  cvs: '편의점',
  cw: '세차',
  self: '셀프',
  lpg: '복합(LPG)',
  1: '종합정비(1급)',
  2: '소형정비(2급)',
  3: '부분정비(3급)',
  4: '원동기',
  aw: '자동세차',
  hw: '손세차',
  sw: '셀프세차',
  it: '타이어',
};

/** Whether the place never closes: it then has the code "24". */
export const isAllDay = ({ facilities }: Pick<NearbyPlace, 'facilities'>) => `${facilities}`.includes('24');

export const facilityNames = (codes?: string | number | null) =>
  `${codes ?? ''}`.split(',').flatMap((code) => GAS_STATION_FACILITIES[code.trim()] ?? []);
