import { code, flag, label, number, optional, type Reply, rounded, rows, sum, text } from './shapes';

/** The two ways of paying for a car in stock; each has a list of its own. */
export type SaleType = 'LEASE_RENT' | 'INSTALLMENT_PAY_IN_FULL';

export const saleCarPrice = {
  /** In won a month. */
  monthly_price: sum,
  /** In won, after the discount. */
  sale_price: sum,
  discount_percent: optional(rounded),
};
export type SaleCarPrice = Reply<typeof saleCarPrice>;

export const newCarSaleCarModel = {
  model_id: number,
  model_name: label,
  brand_name: label,
  model_img_path: label,
  brand_img_path: label,
  is_popular: flag,
  /** Only for analytics. */
  sale_type: label,
  /** The ways in which the model is offered; only "LEASE" and "RENT" are shown. */
  sale_type_list: rows(text),
  /** The lowest price among the model's cars. */
  sale_car_price_response_dto: optional(saleCarPrice),
};
export type NewCarSaleCarModel = Reply<typeof newCarSaleCarModel>;

export const newCarSaleCar = {
  sale_car_id: number,
  model_id: optional(number),
  /** "LEASE" or "RENT": only leased or only rented out. The list for "LEASE_RENT" has these cars too. */
  sale_type: code<SaleType | 'LEASE' | 'RENT'>(),
  is_popular: flag,
  year: optional(number),
  grade_name: label,
  /** Exterior; missing while not fixed. */
  e_color_name: optional(text),
  /** Interior; missing while not fixed. */
  i_color_name: optional(text),
  sale_car_option_list: rows(text),
  /** The price before the discount. */
  price: optional(number),
  is_domestic: flag,
  sale_car_price_response_dto: optional(saleCarPrice),
};
export type NewCarSaleCar = Reply<typeof newCarSaleCar>;

export type SaleCarListParams = {
  sale_type: SaleType;
  /** One order or several, such as "monthly_price,asc": a field with "asc" or "desc". */
  sort: string | readonly string[];
};
export type SaleCarModelParams = { sale_type: SaleType; model_id: number };
