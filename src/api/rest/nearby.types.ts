import { code, label, list, number, optional, type Reply, rows, text } from './shapes';

/** The categories' names, which the server, stored lists and the map page use too. */
export type NearbyServiceCategory = '주유소' | '전기차' | '수소차' | '세차장' | '서비스센터' | '정비소' | '타이어샵';

const nearbyPlace = {
  name: label,
  address: label,
  /** Phone number. */
  contact: label,
  latitude: number,
  longitude: number,
  /** In km from the position in the request. */
  distance: optional(number),
  /** Codes with commas between; "24" for open around the clock. */
  facilities: optional(text),
  /** 1 for a partner. */
  is_partner: optional(number),
};

export const gasStation = {
  ...nearbyPlace,
  gas_station_id: number,
  /** A code such as "GSC". */
  brand: label,
  /** 1 when the user likes it. */
  is_my_like: optional(number),
  /**
   * In won a litre; missing while the station reports none. "B027" petrol, "B034" premium petrol, "D047" diesel, "K015"
   * LPG.
   */
  priceList: rows({ oilType: label, price: optional(number) }),
};
export type GasStation = Reply<typeof gasStation>;

const chargerStatus = {
  chgerId: label,
  chgerSpeed: code<'rapid' | 'slow'>(),
  /** Shown as it comes. */
  stat: label,
  /** The end of the last charge and the start of the present one: YYYYMMDDHHmmss. */
  lastTedt: optional(text),
  nowTsdt: optional(text),
};
export type ChargerStatus = Reply<typeof chargerStatus>;

export const carServiceShop = {
  ...nearbyPlace,
  car_service_shop_id: number,
  /** "1" when the user likes it. */
  isMyLike: label,
  /** Grade of a repair shop, 1 to 4. */
  inspection_type: optional(number),
  /** HH:MM:SS */
  start_time: optional(text),
  end_time: optional(text),
  /** "24" when open around the clock. */
  operating_time: optional(text),
  /** The numbers of slow and of rapid chargers. */
  slow_cnt: optional(number),
  rapid_cnt: optional(number),
  /** Kinds of plugs with commas between. */
  chargeType: optional(text),
  /** "Y" for free parking. */
  parkingFreeYn: optional(text),
  /** "Y" if not everybody may enter. */
  limitYn: optional(text),
  /** Opening hours of a charging point, as a text to show. */
  useTime: optional(text),
  /** The operator of a charging point. */
  busi_name: optional(text),
  /** The cars that can be charged there, as a text to show. */
  car_type: optional(text),
  curChargerInfo: optional(list(chargerStatus)),
  /** In won a kilogram of hydrogen. */
  price: optional(number),
  /** The number of cars that can be filled now, and of those that wait. */
  curHydroInfo: optional({ prfect_elctc_posbl_alge: optional(number), wait_vhcle_alge: optional(number) }),
};
export type CarServiceShop = Reply<typeof carServiceShop>;

/**
 * Parameters for both lists of places; those without a value are not sent. `brand`, `chargeType` and `facility` are codes
 * with commas between.
 */
export type NearbyServiceListParams = {
  /** From 1. */
  page?: number;
  perPage?: number;
  /** In km. */
  distance?: number;
  searchMode: 'location' | 'name';
  name?: string;
  latitude?: number | string;
  longitude?: number | string;
  carServiceShopCategoryId?: number;
  /** For a single shop. */
  carServiceShopId?: number;
  /** Charging points for electricity or hydrogen. */
  fuelType?: 'elc' | 'hc';
  brand?: string;
  /** "24": open around the clock, for fuel stations; "2": open or usable now, for all others. */
  opTimeType?: '24' | '2';
  chargeType?: string;
  facility?: string;
};

/** A row of the fuel stations that the user likes. One that no longer exists has no record. */
export const gasStationLike = { gasStation: optional({ gasStationId: number }) };
export type GasStationLike = Reply<typeof gasStationLike>;

/** A row of the other places that the user likes. */
export const carServiceShopLike = { carServiceShop: optional({ carServiceShopId: number }) };
export type CarServiceShopLike = Reply<typeof carServiceShopLike>;

/** `brandLogoImg` is for `pictureUrl`. */
export const serviceCenterBrand = { brandId: number, brandName: label, brandLogoImg: label };
export type ServiceCenterBrand = Reply<typeof serviceCenterBrand>;
