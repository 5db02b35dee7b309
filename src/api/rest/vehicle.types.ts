import { label, number, optional, type Reply, text, textOrNumber } from './shapes';

export const vehicleBrand = {
  no: number,
  name: label,
  /** 1 domestic, 2 imported. */
  cho: optional(number),
  /** For `pictureUrl`. */
  logoImage: label,
};
export type VehicleBrand = Reply<typeof vehicleBrand>;

export const vehicleModel = { no: number, name: label };
export type VehicleModel = Reply<typeof vehicleModel>;

export const vehicleGrade = { no: number, name: label };
export type VehicleGrade = Reply<typeof vehicleGrade>;

export type OwnerAndPlate = { owner: string; carNumber: string };

/** A car, as the vehicle registry describes it. */
const ownerLookupCarData = {
  cho: optional(textOrNumber),
  makername: label,
  makerno: optional(textOrNumber),
  modelname: label,
  modelno: optional(textOrNumber),
  /** The grade: some cars have none. */
  seriesname: label,
  seriesno: optional(textOrNumber),
  modelimage: label,
  /** First registration: YYYYMMDD or YYYY-MM-DD; may be empty. */
  firstdate: optional(text),
  /** Model year. */
  year: optional(textOrNumber),
  /** Official fuel economy: the number, a blank, its unit. */
  stdmileage: optional(text),
  /** In cc. */
  displacement: optional(textOrNumber),
  color: optional(text),
  fueltank: optional(textOrNumber),
  vin: optional(text),
  /** The price when new, in won. */
  newprice: optional(textOrNumber),
  /** The registry's word, such as "경유 (디젤)". */
  fuel: optional(text),
};
export type OwnerLookupCarData = Reply<typeof ownerLookupCarData>;

/** `rst_code` is 1 when a car was found. */
export const ownerLookup = { rst_code: optional(number), cardata: optional(ownerLookupCarData) };
export type OwnerLookup = Reply<typeof ownerLookup>;
