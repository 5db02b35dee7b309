/** The categories' names, which the server, stored lists and the map page use too. */
export type NearbyServiceCategory = '주유소' | '전기차' | '수소차' | '세차장' | '서비스센터' | '정비소' | '타이어샵';

type NearbyPlace = {
  name: string;
  address: string;
  /** Phone number. */
  contact: string;
  latitude: number;
  longitude: number;
  /** In km from the position in the request. */
  distance: number;
  /** Codes with commas between; "24" for open around the clock. */
  facilities: string | null;
  /** 1 for a partner. */
  is_partner?: number;
};

export type GasStation = NearbyPlace & {
  gas_station_id: number;
  /** A code such as "GSC". */
  brand: string;
  /** 1 when the user likes it. */
  is_my_like: number;
  /** In won a litre. "B027" petrol, "B034" premium petrol, "D047" diesel, "K015" LPG. */
  priceList: { oilType: string; price: number }[];
};

export type ChargerStatus = {
  chgerId: string;
  chgerSpeed: 'rapid' | 'slow';
  /** Shown as it comes. */
  stat: string;
  /** The end of the last charge and the start of the present one: YYYYMMDDHHmmss. */
  lastTedt?: string | null;
  nowTsdt?: string | null;
};

export type CarServiceShop = NearbyPlace & {
  car_service_shop_id: number;
  /** "1" when the user likes it. */
  isMyLike: string;
  /** Grade of a repair shop, 1 to 4. */
  inspection_type?: number;
  /** HH:MM:SS */
  start_time?: string;
  end_time?: string;
  /** "24" when open around the clock. */
  operating_time?: string;

  /** The numbers of slow and of rapid chargers. */
  slow_cnt?: number | null;
  rapid_cnt?: number | null;
  /** Kinds of plugs with commas between. */
  chargeType?: string | null;
  /** "Y" for free parking. */
  parkingFreeYn?: string;
  /** "Y" if not everybody may enter. */
  limitYn?: string;
  /** Opening hours of a charging point, as a text to show. */
  useTime?: string;
  /** The operator of a charging point. */
  busi_name?: string;
  /** The cars that can be charged there, as a text to show. */
  car_type?: string;
  curChargerInfo?: ChargerStatus[];

  /** In won a kilogram of hydrogen. */
  price?: number;
  /** The number of cars that can be filled now, and of those that wait. */
  curHydroInfo?: { prfect_elctc_posbl_alge: number; wait_vhcle_alge: number } | null;
};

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

/** A row of the fuel stations that the user likes. */
export type GasStationLike = { gasStation: { gasStationId: number } };
/** A row of the other places that the user likes. */
export type CarServiceShopLike = { carServiceShop: { carServiceShopId: number } };
/** `brandLogoImg` is a path below `KAVRIN_ASSETS_URL`. */
export type ServiceCenterBrand = { brandId: number; brandName: string; brandLogoImg: string };
