import { onlyReads, testResponses } from '../../../test/responses';
import { kavrinApi } from '../kavrinApi';
import { carPurchaseApi } from '../queries/carPurchase';
import { carApi, recommendCarApi } from '../queries/cars';
import { applyInstantDeliveryApi } from '../queries/instantDelivery';
import { matchingApi } from '../queries/matching';

const newCar = onlyReads(kavrinApi.newCar);
const newCarConsultingReview = onlyReads(kavrinApi.newCarConsultingReview);
const vehicleInspection = onlyReads(kavrinApi.vehicleInspection);
const { newCarSaleCar } = kavrinApi;
const applyInstantDelivery = onlyReads(applyInstantDeliveryApi);

const MINJUN = { account_id: 1001 };
const GRADE_ID = 50_702;
const REQUEST_ID = 7105;

// For each call: an example.
testResponses(
  { newCar, newCarConsultingReview, newCarSaleCar, vehicleInspection },
  {
    newCar: {
      getNewCarBrandList: newCar.getNewCarBrandList,
      getNewCarModelList: () => newCar.getNewCarModelList({ brand_id: 5 }),
      getNewCarGradeList: () => newCar.getNewCarGradeList({ model_id: 507 }),
      getNewCarGradeDetail: () => newCar.getNewCarGradeDetail({ grade_id: GRADE_ID }),
      getNewCarColorList: () => newCar.getNewCarColorList({ grade_id: GRADE_ID }),
      getNewCarOptionList: () => newCar.getNewCarOptionList({ grade_id: GRADE_ID }),
      getNewCarOptionCount: () => newCar.getNewCarOptionCount({ grade_id: GRADE_ID }),
      getMatchingRequestList: () => newCar.getMatchingRequestList({ accountId: 1001, pageNo: 0 }),
      getMatchingRequestDetail: () =>
        newCar.getMatchingRequestDetail({ accountId: 1001, matchingRequestId: REQUEST_ID }),
      getUserHistoryCount: () => newCar.getUserHistoryCount({ accountId: 1001 }),
      getMatchingSuggestionList: () =>
        newCar.getMatchingSuggestionList({ matching_request_id: REQUEST_ID, sort: 'create_dt,DESC' }),
      getMatchingSuggestionDetail: () => newCar.getMatchingSuggestionDetail({ matching_suggestion_id: 5106 }),
      getSuggestionCount: newCar.getSuggestionCount,
      getMatchingSuggestionCount: newCar.getMatchingSuggestionCount,
      getUserNewSuggestionCount: () => newCar.getUserNewSuggestionCount({ ...MINJUN, is_read: false }),
      getDealerInfo: () => newCar.getDealerInfo({ dealer_id: 6001 }),
      getDealerDetail: () => newCar.getDealerDetail({ dealerId: 6001 }),
      getConsultingRequestList: () => newCar.getConsultingRequestList({ ...MINJUN, page: 0, size: 20 }),
      getConsultingRequestDetail: () => newCar.getConsultingRequestDetail({ consulting_request_id: '7205' }),
      getSMSCertificationCheck: async () => {
        const buyer = { name: '김민준', phone: '01023456789' };
        const { tran_pr } = await kavrinApi.newCar.postSMSCertificationRequest(buyer);
        return newCar.getSMSCertificationCheck({ tran_pr, certification_number: '000000' });
      },
      getPopularMatchingCarList: newCar.getPopularMatchingCarList,
      getPopularSaleCarList: () => newCar.getPopularSaleCarList({ sale_type: 'LEASE_RENT' }),
      getSaleCarDetail: () => newCar.getSaleCarDetail({ saleCarId: 3001 }),
      getShowNewCarBanner: () => newCar.getShowNewCarBanner(MINJUN),
      getRecentViewCar: () => newCar.getRecentViewCar(MINJUN),
    },
    newCarConsultingReview: {
      getConsultingReviewList: () =>
        newCarConsultingReview.getConsultingReviewList({
          page: 0,
          sort: 'create_dt,desc',
          size: 10,
          dealer_id: 6001,
        }),
    },
    newCarSaleCar: {
      getNewCarSaleCarList: () =>
        newCarSaleCar.getNewCarSaleCarList({ sale_type: 'LEASE_RENT', sort: 'monthly_price,asc' }),
      getNewCarSaleCarDetail: // 2: the number of the BMW 5 series in a campaign's links. The service takes it in place of the model's id.
        () => newCarSaleCar.getNewCarSaleCarDetail({ sale_type: 'INSTALLMENT_PAY_IN_FULL', model_id: 2 }),
      getNewCarSaleCarDetailList: () =>
        newCarSaleCar.getNewCarSaleCarDetailList({ sale_type: 'LEASE_RENT', model_id: 209 }),
    },
    vehicleInspection: {
      getVehicleInspectHistory: () => vehicleInspection.getVehicleInspectHistory(1001),
      getEstimationSummary: () => vehicleInspection.getEstimationSummary('e-1004'),
      getEstimationDetail: () => vehicleInspection.getEstimationDetail('e-1004'),
      getFeedbackStatus: () => vehicleInspection.getFeedbackStatus(1001),
    },
  },
);

testResponses(
  { carPurchaseApi, matchingApi, carApi, recommendCarApi, applyInstantDelivery },
  {
    carPurchaseApi: {
      getNewNotification: carPurchaseApi.getNewNotification,
    },
    matchingApi: { getSuggestionCount: matchingApi.getSuggestionCount },
    carApi: {
      getBrandList: carApi.getBrandList,
      getBrandDetail: () => carApi.getBrandDetail({ id: 213 }),
      getBrandCategoryList: () => carApi.getBrandCategoryList({ brandId: 67 }),
      getBrandModelList: () => carApi.getBrandModelList({ brandId: 22, sort: 'RANK', size: 100 }),
      getModelDetail: () => carApi.getModelDetail({ modelId: '402' }),
      getGradeList: () => carApi.getGradeList({ modelId: 402 }),
      getGradeDetail: () => carApi.getGradeDetail({ gradeId: GRADE_ID }),
      getGradeDefaultOptionList: () => carApi.getGradeDefaultOptionList({ gradeId: GRADE_ID }),
      getGradeSelectOptionList: () => carApi.getGradeSelectOptionList({ gradeId: GRADE_ID }),
      getGradeColorList: () => carApi.getGradeColorList({ gradeId: GRADE_ID, position: 1 }),
      getModelCategory: () => carApi.getModelCategory({ modelId: 402 }),
    },
    recommendCarApi: {
      getRecommendList: () => recommendCarApi.getRecommendList({ gradeId: GRADE_ID }),
    },
    applyInstantDelivery: {
      getCarList: applyInstantDelivery.getCarList,
      getCarDetail: () => applyInstantDelivery.getCarDetail({ id: '3002' }),
    },
  },
);
