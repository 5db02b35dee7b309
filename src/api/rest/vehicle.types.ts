export type VehicleBrand = {
  no: number;
  name: string;
  /** 1 domestic, 2 imported. */
  cho?: number;
  /** Path below `KAVRIN_ASSETS_URL`. */
  logoImage: string;
};
export type VehicleModel = { no: number; name: string };
export type VehicleGrade = { no: number; name: string };

export type OwnerAndPlate = { owner: string; carNumber: string };

/** A car, as the vehicle registry describes it. */
export type OwnerLookupCarData = {
  cho: string | number;
  makername: string;
  makerno: string | number;
  modelname: string;
  modelno: string | number;
  /** The grade. */
  seriesname: string;
  seriesno: string | number;
  modelimage: string;
  /** First registration: YYYYMMDD or YYYY-MM-DD; may be empty. */
  firstdate?: string;
  /** Model year. */
  year?: string | number;
  /** Official fuel economy: the number, a blank, its unit. */
  stdmileage?: string;
  /** In cc. */
  displacement?: string | number;
  color?: string;
  fueltank?: string | number;
  vin?: string;
  /** The price when new, in won. */
  newprice?: string | number;
  /** The registry's word, such as "경유 (디젤)". */
  fuel?: string;
};
/** `rst_code` is 1 when a car was found. */
export type OwnerLookup = { rst_code: number; cardata?: OwnerLookupCarData | null };
