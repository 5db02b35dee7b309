/** A text when it comes from a link. */
export type Id = number | string;
/** Year, month from 1, day, hour, minute, second; UTC. Further elements have no meaning. */
export type DateArray = number[];

/** `LEASE_RENT` stands for a lease or a rental, `INSTALLMENT_ONE_TIME` for either of the first two. */
export type PaymentType = 'PAY_IN_FULL' | 'INSTALLMENT' | 'LEASE_RENT' | 'RENT' | 'LEASE' | 'INSTALLMENT_ONE_TIME';
export type ConsultingMethod = 'NONE' | 'MESSAGE' | 'PHONE';
/** The kind of payment at the start of a lease. All fields with "warranty" in their names are about this payment. */
type WarrantyCondition = 'DEPOSIT' | 'ADVANCE_PAYMENT';
/**
 * What a consultation is about: a domestic or an imported car, a dealer's quote, or a car in stock. A quote is always for
 * an imported car.
 */
export type ConsultingType = 'MATCHING_DOMESTIC' | 'MATCHING_IMPORT' | 'MATCHING' | 'SALE_CAR';
export type ConsultingStatus = 'WAITING' | 'CONSULTING' | 'COMPLETE';

// Catalogue

export type NewCarBrand = { brand_id: number; brand_name: string; brand_img_path: string; is_domestic: boolean };
/** `min_car_price`: the price of the cheapest grade, or of the chosen one if the user came from a grade's page. */
export type NewCarModel = { model_id: number; model_name: string; model_img_path: string; min_car_price: number };
export type NewCarGrade = {
  grade_id: number;
  grade_name: string;
  year: number | string;
  /** In won; 0 for none. */
  price: number;
  fuel_type: '휘발유' | '경유' | '전기' | '하이브리드' | 'LPG';
};
export type NewCarColor = {
  color_id: number;
  color_name: string;
  /** In won, on top of the grade's price. */
  color_price: number;
  texture_img_path: string;
  car_img_path: string;
  /** "1": exterior. */
  color_position: string;
};
type OptionName = { option_id: number; option_name: string };
export type NewCarOption = OptionName & {
  /** Missing for options whose price is told at the consultation. */
  option_price?: number | null;
  /** Options that this one excludes. */
  excluded_option_list?: OptionName[] | null;
  /** Options of which at least one must be selected with this one. */
  required_option_list?: OptionName[] | null;
  /** Options that need this one. */
  parent_option_list?: OptionName[] | null;
};

// Dealers

type DealerSummary = {
  dealer_id: number;
  dealer_name: string;
  location_name?: string | null;
  /** The number of quotes that the dealer has sent. */
  suggestion_count?: number | null;
};
export type NewCarDealer = DealerSummary & {
  brand_name: string;
  /** Average of the reviews, 0 to 5. */
  score?: number | null;
};

// Quote requests

export type MatchingStatus = 'REQUEST' | 'RETRY' | 'COMPLETE' | 'EXPIRED' | 'CANCEL';

/** A request for quotes, as a row of the list. */
export type NewCarMatchingRequestItem = {
  matching_request_id: number;
  matching_status: MatchingStatus;
  request_dt: DateArray;
  cancel_dt?: DateArray | null;
  suggestion_count?: number | null;
  /** The number of quotes that the user has not opened. */
  not_read_count?: number | null;
  brand_img_path: string;
  model_img_path: string;
  model_name: string;
  grade_name: string;
  year: number;
  payment_type: PaymentType;
};
export type NewCarMatchingRequest = NewCarMatchingRequestItem & {
  /** In months. */
  installment_period?: number | null;
  /** Advance payment in won. */
  installment_original_price?: number | null;
  grade_price: number;
  /** Where and how the buyer wants to take delivery of the car. */
  hope_acceptance_region?: string | null;
  hope_acceptance_type?: string | null;
  exterior_color_name?: string | null;
  /** The wanted time of purchase. */
  interest_services?: string[] | null;
  add_request?: string | null;
  name?: string | null;
  phone?: string | null;
  is_domestic: boolean;
};

/** A dealer's quote. Some parts come with a single quote's detail only. */
export type NewCarMatchingSuggestion = {
  matching_suggestion_id: number;
  matching_request_id: number;
  vehicle_discount_amount: number;
  add_message?: string | null;
  /** The state of the consultation that the buyer has asked for. */
  consulting_status?: ConsultingStatus | null;

  // In the list
  dealer_response_dto?: Omit<DealerSummary, 'dealer_id'>;
  is_read?: boolean;

  // In the detail
  dealer_id?: number;
  vehicle_base_amount?: number;
  /** The price of the options. */
  vehicle_add_amount?: number;
  vehicle_total_amount?: number;
  /** Missing for a car that can be delivered at once. */
  expected_delivery_date?: string | DateArray | null;
  payment_type?: PaymentType;
};

/** `sort` is a field with its direction: "vehicle_discount_amount,DESC". */
export type MatchingSuggestionParams = { matching_request_id: number; sort: string };

type NewCarRequestBody = {
  brand_id: number;
  model_id: number;
  grade_id: number;
  name: string;
  phone: string;
  account_id: number;
  /** "21" or "26"; only for a lease or rental. */
  insurance_age?: string;
  consulting_method?: ConsultingMethod;
  /** The text of the form, such as "개인"; only for a lease or rental. */
  employment_type?: string;
  hope_acceptance_region?: string;
  exterior_color_name: string;
  exterior_color_id?: number;
  inner_color_name: string;
  /** Holds the wanted time of purchase. */
  interest_service_list: string[];
  add_request?: string;
  /** In won, with colour and options. */
  expected_car_price: number;
  payment_type: PaymentType;
};
export type MatchingRequestBody = NewCarRequestBody & {
  matching_status: 'REQUEST';
  /** Advance payment in won. */
  installment_original_price: number;
  /** In months; null when paid in full. */
  installment_period: number | null;
};
export type ConsultingRequestBody = NewCarRequestBody & {
  /** In won; 0 without an advance payment. */
  warranty_price: number;
  /** Missing when the user has typed an amount, null without an advance payment. */
  warranty_percent?: number | null;
  /** The options' names. */
  option_list?: string[];
  consulting_status: 'CONSULTING_RECEIPT';
  /** In months; null when paid in full. */
  contract_period: number | null;
};

// Consultations

/** A consultation, as a row of the list. */
export type NewCarConsultingRequestItem = {
  consulting_request_id: number;
  consulting_type: ConsultingType;
  /** "COMPLETE": the user may review it. */
  consulting_status: string;
  payment_type: PaymentType;
  /** In months, like `installment_period`. */
  contract_period?: number | null;
  installment_period?: number | null;
  vehicle_discount_amount?: number | null;
  brand_img_path: string;
  model_img_path: string;
  /** The car in the chosen colour. */
  car_img_path?: string | null;
  model_name: string;
  grade_name: string;
  year: number | string;
  exterior_color_name?: string | null;
  inner_color_name?: string | null;
  options?: string[] | null;
  expected_car_price?: number | null;
  consulting_review_count?: number | null;
};
export type NewCarConsultingRequest = NewCarConsultingRequestItem & {
  /** 0 or missing without a dealer's discount. */
  discount_price?: number | null;
  /** The quote of the consultation. */
  matching_suggestion_response_dto?: {
    vehicle_base_amount: number;
    vehicle_discount_amount: number;
    total_amount: number;
  } | null;
  /** The quote request of the consultation. */
  matching_request_response_dto?: { installment_period?: number | null } | null;
  grade_price?: number | null;
  /** This and the next two: only for a `SALE_CAR`. */
  sale_price?: number | null;
  monthly_price?: number | null;
  discount_percent?: number | null;
  /** The user's review, if there is one. */
  consulting_review_response_dto?: object | null;
  /** 0 or missing without a dealer. */
  dealer_id?: number | null;
  dealer_response_dto?: DealerSummary | null;
  name: string;
  phone: string;
  /** The text of the form, such as "개인". */
  employment_type?: string | null;
  /** 26; in requests for a `SALE_CAR` a text: "만 26세 이상". */
  insurance_age?: number | string | null;
  consulting_method?: ConsultingMethod | null;
  hope_acceptance_region?: string | null;
  hope_acceptance_type?: string | null;
  /** The wanted time of purchase. */
  interest_services?: string[] | null;
  add_request?: string | null;
  /** Only for a lease or rental. */
  warranty_condition?: WarrantyCondition | null;
  warranty_percent?: number | null;
  warranty_price?: number | null;
  /** The text of the form, such as "2만 km". */
  annual_mileage?: string | null;
};

export type ConsultingRequestListParams = {
  account_id: number;
  payment_type?: PaymentType | PaymentType[];
  /** From 0. */
  page: number;
  size: number;
};

/** A consultation about a dealer's quote. */
export type SuggestionConsultingBody = { consulting_type: 'MATCHING'; matching_suggestion_id: number };
/**
 * A consultation about a car in stock; texts as the form shows them. Here `installment_original_price` is
 * the amount that is paid in instalments (할부 원금), in won.
 */
export type SaleCarConsultingBody = {
  consulting_type: 'SALE_CAR';
  account_id: number;
  name: string;
  phone: string;
  sale_car_id: number;
  employment_type: string;
} & (
  | {
      payment_type: 'LEASE_RENT';
      warranty_condition: WarrantyCondition;
      warranty_percent: string;
      contract_period: string;
      annual_mileage: string;
      insurance_age: string;
    }
  | { payment_type: 'INSTALLMENT'; installment_original_price: number; installment_period: string }
  | { payment_type: 'PAY_IN_FULL'; is_cashback?: boolean; card_payment_price?: number }
);

/** `tran_status` is "2" or "3" if the user has typed the right code. */
export type SMSCertificationState = { tran_status: string };
