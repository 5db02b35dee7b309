export const saleCarKeys = {
  personal: {
    NEW_CAR_SALE_CAR_LEASE_RENT_LIST: 'new_car_sale_car_lease_rent_list',
    NEW_CAR_SALE_CAR_INSTALLMENT_PAY_IN_FULL_LIST: 'new_car_sale_car_installment_pay_in_full_list',
    NEW_CAR_SALE_CAR_DETAIL_MAIN: 'new_car_sale_car_detail_main',
    NEW_CAR_SALE_CAR_DETAIL: 'new_car_sale_car_detail',
    NEW_CAR_SALE_CAR_DETAIL_LIST: 'new_car_sale_car_detail_list',
    NEW_CAR_POPULAR_SALE_CAR_LIST: 'new_car_popular_sale_car_list',
  },
  public: {},
} as const;
