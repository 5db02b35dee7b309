import type { NearbyServiceCategory } from '@/api/rest/nearby.types';

export type FilterType =
  | 'brand'
  | 'facility'
  | 'allDay'
  | 'chargeSpeed'
  | 'chargeType'
  | 'opTimeType'
  | 'carWashType'
  | 'serviceCenterBrand'
  | 'repairShopType'
  | 'kavrinPartner';

export type FilterChip = {
  type: FilterType;
  /** The text of the chip while no option is selected. */
  title: string;
};

/** Whether the filter has a sheet with options. Others are switches. */
export const hasOptions = (type: FilterType) =>
  type === 'serviceCenterBrand' || type in NEARBY_SERVICE_FILTER_SUB_FILTER_LIST;

const AVAILABLE_NOW: FilterChip = { type: 'opTimeType', title: '이용가능' };

export const NEARBY_SERVICE_FILTER_LIST: Record<NearbyServiceCategory, FilterChip[]> = {
  주유소: [
    { type: 'brand', title: '브랜드' },
    { type: 'facility', title: '부가시설' },
    { type: 'allDay', title: '24시영업' },
  ],
  전기차: [{ type: 'chargeSpeed', title: '충전속도' }, { type: 'chargeType', title: '충전방식' }, AVAILABLE_NOW],
  수소차: [AVAILABLE_NOW],
  세차장: [{ type: 'carWashType', title: '세차방법' }, AVAILABLE_NOW],
  서비스센터: [{ type: 'serviceCenterBrand', title: '브랜드' }, AVAILABLE_NOW],
  정비소: [
    { type: 'repairShopType', title: '정비소종류' },
    { type: 'kavrinPartner', title: '카브린파트너' },
    AVAILABLE_NOW,
  ],
  타이어샵: [AVAILABLE_NOW],
};

export type NearbyServiceFilterItem = {
  title: string;
  /** The text of the chip when the option is selected. */
  displayTitle: string;
  /** The server's code for the option. */
  value: string;
  /** The position in the sheet. Selected options are sorted by it. */
  index: number;
};

const createOptions = (...rows: [title: string, value?: string, displayTitle?: string][]): NearbyServiceFilterItem[] =>
  rows.map(([title, value = title, displayTitle = title], index) => ({ title, displayTitle, value, index }));

/** The options that are always the same. The brands of service centres come from the server. */
export const NEARBY_SERVICE_FILTER_SUB_FILTER_LIST: Partial<Record<FilterType, NearbyServiceFilterItem[]>> = {
  brand: createOptions(
    ['GS칼텍스', 'GSC'],
    ['현대오일뱅크', 'HDO'],
    ['SK에너지', 'SKE'],
    ['에쓰오일', 'SOL'],
    ['자영 알뜰주유소', 'RTO', '알뜰(자영)'],
    ['EX-OIL 알뜰주유소', 'RTX', '알뜰(EX)'],
    ['NH-OIL 알뜰주유소', 'NHO', '알뜰(NH)'],
    ['E1', 'E1G'],
    ['기타', 'ETC'],
  ),
  facility: createOptions(['세차장', 'cw'], ['편의점', 'cvs'], ['경정비', 'se']),
  chargeSpeed: createOptions(['급속 (빠른충전)', 'rapid', '급속'], ['완속 (보통충전)', 'slow', '완속']),
  chargeType: createOptions(['DC차데모'], ['AC완속'], ['AC3상'], ['DC콤보']),
  carWashType: createOptions(['자동세차', 'aw'], ['손세차', 'hw'], ['셀프세차', 'sw']),
  repairShopType: createOptions(
    ['1급 (종합) 정비소', '1', '1급 정비소'],
    ['2급 (소형) 정비소', '2', '2급 정비소'],
    ['3급 (전문 및 부분) 정비소', '3', '3급 정비소'],
    ['원동기 정비소', '4'],
  ),
};
