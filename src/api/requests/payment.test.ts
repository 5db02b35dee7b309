import { testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { payment, point, coupon } = kavrinApi;

/** For calls that pass on whatever fields they get. */
const anyFields = { some: 'fields' };

// For each call: its arguments, the request that it must send, and the body of that request.
testRequests(
  { payment, point, coupon },
  {
    payment: {
      getServiceHistory: [[7], 'paymentBaseApi GET /v1/pay/service/history?account_id=7'],
      getCardList: [[7], 'paymentBaseApi GET /v1/pay/card?account_id=7'],
      deleteCard: [[anyFields], 'paymentBaseApi POST /v1/pay/delete', anyFields],
      postSetMasterCard: [[anyFields], 'paymentBaseApi PUT /v1/pay/master-card', anyFields],
      postCreditCard: [[anyFields], 'paymentBaseApi POST /v1/pay/regist', anyFields],
    },
    point: {
      getPoint: [[5], 'pointBaseApi GET /v1/point/5'],
      getPointAccumulationList: [[5], 'pointBaseApi GET /v1/point/5/list?account_id=5&pageNo=0'],
      getDisappearScheduledPoint: [[5], 'pointBaseApi GET /v1/point/5/expired'],
    },
    coupon: {
      getCouponList: [[5], 'pointBaseApi GET /v1/coupon/5'],
      postCoupon: [[anyFields], 'pointBaseApi POST /v1/coupon', anyFields],
    },
  },
);
