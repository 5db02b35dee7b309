/** The two ways of paying for a car in stock; each has a list of its own. */
export type SaleType = 'LEASE_RENT' | 'INSTALLMENT_PAY_IN_FULL';

export type SaleCarPrice = {
  /** In won a month. */
  monthly_price: number;
  /** In won, after the discount. */
  sale_price: number;
  discount_percent?: number;
};

export type NewCarSaleCarModel = {
  model_id: number;
  model_name: string;
  brand_name: string;
  model_img_path: string;
  brand_img_path: string;
  is_popular: boolean;
  /** Only for analytics. */
  sale_type: string;
  /** The ways in which the model is offered; only "LEASE" and "RENT" are shown. */
  sale_type_list: string[];
  /** The lowest price among the model's cars. */
  sale_car_price_response_dto: SaleCarPrice;
};

export type NewCarSaleCar = {
  sale_car_id: number;
  model_id: number;
  /** "LEASE" or "RENT": only leased or only rented out. The list for "LEASE_RENT" has these cars too. */
  sale_type: SaleType | 'LEASE' | 'RENT';
  is_popular: boolean;
  year: number;
  grade_name: string;
  /** Exterior; missing while not fixed. */
  e_color_name?: string | null;
  /** Interior; missing while not fixed. */
  i_color_name?: string | null;
  sale_car_option_list: string[];
  /** The price before the discount. */
  price: number;
  is_domestic: boolean;
  sale_car_price_response_dto: SaleCarPrice;
};

export type SaleCarListParams = {
  sale_type: SaleType;
  /** One order or several, such as "monthly_price,asc": a field with "asc" or "desc". */
  sort: string | readonly string[];
};
export type SaleCarModelParams = { sale_type: SaleType; model_id: number };
