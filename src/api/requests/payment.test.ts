import { testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { payment, point, coupon } = kavrinApi;

const some = { some: 'fields' };

testRequests(
  { payment, point, coupon },
  {
    payment: {
      getServiceHistory: [[7], 'paymentBaseApi GET /v1/pay/service/history?account_id=7'],
      getCardList: [[7], 'paymentBaseApi GET /v1/pay/card?account_id=7'],
      deleteCard: [[some], 'paymentBaseApi POST /v1/pay/delete', some],
      postSetMasterCard: [[some], 'paymentBaseApi PUT /v1/pay/master-card', some],
      postCreditCard: [[some], 'paymentBaseApi POST /v1/pay/regist', some],
    },
    point: {
      getPoint: [[5], 'pointBaseApi GET /v1/point/5'],
      getPointAccumulationList: [[5], 'pointBaseApi GET /v1/point/5/list?account_id=5&pageNo=0'],
      getDisappearScheduledPoint: [[5], 'pointBaseApi GET /v1/point/5/expired'],
    },
    coupon: {
      getCouponList: [[5], 'pointBaseApi GET /v1/coupon/5'],
      postCoupon: [[some], 'pointBaseApi POST /v1/coupon', some],
    },
  },
);
