/** Also the words that the server, stored lists and the map page know the categories by. */
export type NearbyServiceCategory = '주유소' | '전기차' | '수소차' | '세차장' | '서비스센터' | '정비소' | '타이어샵';

type NearbyPlace = {
  name: string;
  address: string;
  contact: string;
  latitude: number;
  longitude: number;
  /** In km from the position that was asked for. */
  distance: number;
  /** Codes with commas between them; "24" for open around the clock. */
  facilities: string | null;
  /** 1 for a partner. */
  is_partner?: number;
};

export type GasStation = NearbyPlace & {
  gas_station_id: number;
  brand: string;
  /** 1 when the user likes it. */
  is_my_like: number;
  /** In won a litre, by product code. */
  priceList: { oilType: string; price: number }[];
};

export type ChargerStatus = {
  chgerId: string;
  chgerSpeed: 'rapid' | 'slow';
  /** Shown as it comes. */
  stat: string;
  /** When the last charge ended and when the present one began: YYYYMMDDHHmmss. */
  lastTedt: string;
  nowTsdt: string;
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

  slow_cnt?: number | null;
  rapid_cnt?: number | null;
  /** Kinds of plugs with commas between them. */
  chargeType?: string | null;
  parkingFreeYn?: string;
  limitYn?: string;
  useTime?: string;
  busi_name?: string;
  car_type?: string;
  curChargerInfo?: ChargerStatus[];

  /** In won a kilogram of hydrogen. */
  price?: number;
  /** How many cars can be filled now, and how many wait. */
  curHydroInfo?: { prfect_elctc_posbl_alge: number; wait_vhcle_alge: number } | null;
};

/** Both lists of places take the same parameters; those without a value are not sent. */
export type NearbyServiceListParams = {
  page?: number;
  perPage?: number;
  /** In km. */
  distance?: number;
  searchMode: 'location' | 'name';
  name?: string;
  latitude?: number | string;
  longitude?: number | string;
  carServiceShopCategoryId?: number;
  /** One shop alone. */
  carServiceShopId?: number;
  fuelType?: 'elc' | 'hc';
  brand?: string;
  opTimeType?: '24' | '2';
  chargeType?: string;
  facility?: string;
};

export type GasStationLike = { gasStation: { gasStationId: number } };
export type CarServiceShopLike = { carServiceShop: { carServiceShopId: number } };
/** `brandLogoImg` is a path below `KAVRIN_ASSETS_URL`. */
export type ServiceCenterBrand = { brandId: number; brandName: string; brandLogoImg: string };
