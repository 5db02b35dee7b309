import { onlyReads, testResponses } from '../../../test/responses';
import { kavrinApi } from '../kavrinApi';
import { carPurchaseApi } from '../queries/carPurchase';
import { carApi } from '../queries/cars';
import { applyInstantDeliveryApi } from '../queries/instantDelivery';
import { matchingApi } from '../queries/matching';
import { recommendCarApi } from '../queries/newCar';

const newCar = onlyReads(kavrinApi.newCar);
const newCarConsultingReview = onlyReads(kavrinApi.newCarConsultingReview);
const vehicleInspection = onlyReads(kavrinApi.vehicleInspection);
const { newCarSaleCar } = kavrinApi;
const applyInstantDelivery = onlyReads(applyInstantDeliveryApi);

const MINJUN = { account_id: 1001 };
const GRADE_ID = 50_702;
const REQUEST_ID = 7105;

const payloadOf = <Payload>(payload: Payload) => ({ payload }) as const;
const idAndName = { id: 'number', name: 'text' } as const;

const model = { ...idAndName, imgPath: 'text', minPrice: 'number', category: 'text', fuelTypes: ['text'] } as const;
const carGrade = { ...idAndName, year: 'number', price: 'number', fuelType: 'text' } as const;

const grade = {
  grade_id: 'number',
  grade_name: 'text',
  year: 'text or number',
  price: 'number',
  fuel_type: 'text',
} as const;
const option = { option_id: 'number', option_name: 'text' } as const;
const dealer = { dealer_id: 'number', dealer_name: 'text', brand_name: 'text' } as const;
const requestItem = {
  matching_request_id: 'number',
  matching_status: 'text',
  request_dt: ['number'],
  brand_img_path: 'text',
  model_img_path: 'text',
  model_name: 'text',
  grade_name: 'text',
  year: 'number',
  payment_type: 'text',
} as const;
const request = { ...requestItem, grade_price: 'number', is_domestic: 'boolean' } as const;
const quote = {
  matching_suggestion_id: 'number',
  matching_request_id: 'number',
  vehicle_discount_amount: 'number',
} as const;
const consultationItem = {
  consulting_request_id: 'number',
  consulting_type: 'text',
  consulting_status: 'text',
  payment_type: 'text',
  brand_img_path: 'text',
  model_img_path: 'text',
  model_name: 'text',
  grade_name: 'text',
  year: 'text or number',
} as const;
const consultation = { ...consultationItem, name: 'text', phone: 'text' } as const;
const price = { monthly_price: 'number', sale_price: 'number' } as const;
const saleModel = {
  model_id: 'number',
  model_name: 'text',
  brand_name: 'text',
  model_img_path: 'text',
  brand_img_path: 'text',
  is_popular: 'boolean',
  sale_type: 'text',
  sale_type_list: ['text'],
  sale_car_price_response_dto: price,
} as const;
const rental = {
  id: 'number',
  carImgPath: 'text',
  price: 'number',
  brand: { ...idAndName, logoImgPath: 'text', whiteLogoPath: 'text' },
  model: { ...idAndName, category: 'text' },
  grade: { ...idAndName, fuelType: 'text', year: 'number' },
  externalColor: { name: 'text' },
  internalColor: { name: 'text' },
  contractDistance: 'number',
  contractPeriod: 'number',
  advancePayment: 'number',
  options: [idAndName],
} as const;
const costs = {
  partCost: 'number',
  laborCost: 'number',
  paintCost: 'number',
  additionalCost: 'number',
  anticipationCost: 'number',
} as const;

// For each call: an example, and the shape that the back end's reply must have.
testResponses(
  { newCar, newCarConsultingReview, newCarSaleCar, vehicleInspection },
  {
    newCar: {
      getNewCarBrandList: [
        newCar.getNewCarBrandList,
        [{ brand_id: 'number', brand_name: 'text', brand_img_path: 'text', is_domestic: 'boolean' }],
      ],
      getNewCarModelList: [
        () => newCar.getNewCarModelList({ brand_id: 5 }),
        [{ model_id: 'number', model_name: 'text', model_img_path: 'text', min_car_price: 'number' }],
      ],
      getNewCarGradeList: [() => newCar.getNewCarGradeList({ model_id: 507 }), [grade]],
      getNewCarGradeDetail: [() => newCar.getNewCarGradeDetail({ grade_id: GRADE_ID }), grade],
      getNewCarColorList: [
        () => newCar.getNewCarColorList({ grade_id: GRADE_ID }),
        payloadOf([
          {
            color_id: 'number',
            color_name: 'text',
            color_price: 'number',
            texture_img_path: 'text',
            car_img_path: 'text',
            color_position: 'text',
          },
        ]),
      ],
      getNewCarOptionList: [
        () => newCar.getNewCarOptionList({ grade_id: GRADE_ID }),
        payloadOf([
          { ...option, excluded_option_list: [option], required_option_list: [option], parent_option_list: [option] },
        ]),
      ],
      getNewCarOptionCount: [() => newCar.getNewCarOptionCount({ grade_id: GRADE_ID }), payloadOf('number')],
      getMatchingRequestList: [
        () => newCar.getMatchingRequestList({ accountId: 1001, pageNo: 0 }),
        payloadOf({ content: [requestItem] }),
      ],
      getMatchingRequestDetail: [
        () => newCar.getMatchingRequestDetail({ accountId: 1001, matchingRequestId: REQUEST_ID }),
        payloadOf(request),
      ],
      getUserHistoryCount: [() => newCar.getUserHistoryCount({ accountId: 1001 }), 'anything'],
      getMatchingSuggestionList: [
        () => newCar.getMatchingSuggestionList({ matching_request_id: REQUEST_ID, sort: 'create_dt,DESC' }),
        payloadOf({ content: [quote] }),
      ],
      getMatchingSuggestionDetail: [() => newCar.getMatchingSuggestionDetail({ matching_suggestion_id: 5106 }), quote],
      getSuggestionCount: [newCar.getSuggestionCount, 'anything'],
      getMatchingSuggestionCount: [newCar.getMatchingSuggestionCount, 'anything'],
      getUserNewSuggestionCount: [() => newCar.getUserNewSuggestionCount({ ...MINJUN, is_read: false }), 'anything'],
      getDealerInfo: [() => newCar.getDealerInfo({ dealer_id: 6001 }), dealer],
      getDealerDetail: [() => newCar.getDealerDetail({ dealerId: 6001 }), payloadOf(dealer)],
      getConsultingRequestList: [
        () => newCar.getConsultingRequestList({ ...MINJUN, page: 0, size: 20 }),
        payloadOf({ content: [consultationItem] }),
      ],
      getConsultingRequestDetail: [
        () => newCar.getConsultingRequestDetail({ consulting_request_id: '7205' }),
        consultation,
      ],
      getSMSCertificationCheck: [
        async () => {
          const buyer = { name: '김민준', phone: '01023456789' };
          const { tran_pr } = await kavrinApi.newCar.postSMSCertificationRequest(buyer);
          return newCar.getSMSCertificationCheck({ tran_pr, certification_number: '000000' });
        },
        { tran_status: 'text' },
      ],
      getPopularMatchingCarList: [newCar.getPopularMatchingCarList, 'anything'],
      getPopularSaleCarList: [() => newCar.getPopularSaleCarList({ sale_type: 'LEASE_RENT' }), 'anything'],
      getSaleCarDetail: [() => newCar.getSaleCarDetail({ saleCarId: 3001 }), 'anything'],
      getShowNewCarBanner: [() => newCar.getShowNewCarBanner(MINJUN), payloadOf({ is_show_happy_call: 'boolean' })],
      getRecentViewCar: [() => newCar.getRecentViewCar(MINJUN), 'anything'],
    },
    newCarConsultingReview: {
      getConsultingReviewList: [
        () =>
          newCarConsultingReview.getConsultingReviewList({
            page: 0,
            sort: 'create_dt,desc',
            size: 10,
            dealer_id: 6001,
          }),
        payloadOf({
          content: [
            {
              consulting_review_id: 'number',
              account_id: 'text or number',
              score: 'number',
              create_dt: ['number'],
              inspection_status: 'text',
            },
          ],
        }),
      ],
    },
    newCarSaleCar: {
      getNewCarSaleCarList: [
        () => newCarSaleCar.getNewCarSaleCarList({ sale_type: 'LEASE_RENT', sort: 'monthly_price,asc' }),
        [saleModel],
      ],
      getNewCarSaleCarDetail: [
        // 2: the number of the BMW 5 series in a campaign's links. The service takes it in place of the model's id.
        () => newCarSaleCar.getNewCarSaleCarDetail({ sale_type: 'INSTALLMENT_PAY_IN_FULL', model_id: 2 }),
        [saleModel],
      ],
      getNewCarSaleCarDetailList: [
        () => newCarSaleCar.getNewCarSaleCarDetailList({ sale_type: 'LEASE_RENT', model_id: 209 }),
        [
          {
            sale_car_id: 'number',
            model_id: 'number',
            sale_type: 'text',
            is_popular: 'boolean',
            year: 'number',
            grade_name: 'text',
            sale_car_option_list: ['text'],
            price: 'number',
            is_domestic: 'boolean',
            sale_car_price_response_dto: price,
          },
        ],
      ],
    },
    vehicleInspection: {
      getVehicleInspectHistory: [
        () => vehicleInspection.getVehicleInspectHistory(1001),
        [
          {
            inspectId: 'text',
            inspectState: 'text',
            createdAt: 'text',
            vehicleBrandName: 'text',
            vehicleModel: 'text',
            claimTaskId: 'text',
          },
        ],
      ],
      getEstimationSummary: [
        () => vehicleInspection.getEstimationSummary('e-1004'),
        {
          images: [{ imageLink: 'text' }],
          summary: [{ partName: 'text', damageType: 'text', repairType: 'text', confidenceLevel: 'number' }],
          estimation: { ...costs, anticipationHour: 'number' },
        },
      ],
      getEstimationDetail: [
        () => vehicleInspection.getEstimationDetail('e-1004'),
        {
          inspect: { vehicleModel: 'text', vehicleVinNumber: 'text' },
          partDetail: [{ partName: 'text', partCount: 'number', partCost: 'number' }],
          laborDetail: [{ laborName: 'text', laborCost: 'number' }],
          paintDetail: [{ paintName: 'text' }],
          estimation: costs,
        },
      ],
      getFeedbackStatus: [() => vehicleInspection.getFeedbackStatus(1001), 'boolean'],
    },
  },
);

testResponses(
  { carPurchaseApi, matchingApi, carApi, recommendCarApi, applyInstantDelivery },
  {
    carPurchaseApi: {
      getNewNotification: [
        carPurchaseApi.getNewNotification,
        { hasUnreadSuggestion: 'boolean', isMatchingInProgress: 'boolean', isConsultingRecent: 'boolean' },
      ],
    },
    matchingApi: { getSuggestionCount: [matchingApi.getSuggestionCount, payloadOf({ total: 'number' })] },
    carApi: {
      getBrandList: [carApi.getBrandList, [{ ...idAndName, whiteLogoPath: 'text', logoBackgroundColor: 'text' }]],
      getBrandDetail: [
        () => carApi.getBrandDetail({ id: 213 }),
        { ...idAndName, description: 'text', imgPath: 'text', logoImgPath: 'text', isDomestic: 'boolean' },
      ],
      getBrandCategoryList: [() => carApi.getBrandCategoryList({ brandId: 67 }), [idAndName]],
      getBrandModelList: [
        () => carApi.getBrandModelList({ brandId: 22, sort: 'RANK', size: 100 }),
        { data: [model], page: { hasNext: 'boolean' } },
      ],
      getModelDetail: [() => carApi.getModelDetail({ modelId: '402' }), model],
      getGradeList: [() => carApi.getGradeList({ modelId: 402 }), [carGrade]],
      getGradeDetail: [() => carApi.getGradeDetail({ gradeId: GRADE_ID }), { grade: carGrade, spec: {} }],
      getGradeDefaultOptionList: [
        () => carApi.getGradeDefaultOptionList({ gradeId: GRADE_ID }),
        [{ ...idAndName, type: 'number' }],
      ],
      getGradeSelectOptionList: [() => carApi.getGradeSelectOptionList({ gradeId: GRADE_ID }), [idAndName]],
      getGradeColorList: [
        () => carApi.getGradeColorList({ gradeId: GRADE_ID, position: 1 }),
        [{ ...idAndName, series: 'text', position: 'number', price: 'number', carImgPath: 'text' }],
      ],
      getModelCategory: [() => carApi.getModelCategory({ modelId: 402 }), payloadOf({ categoryName: 'text' })],
    },
    recommendCarApi: {
      getRecommendList: [
        () => recommendCarApi.getRecommendList({ gradeId: GRADE_ID }),
        [{ id: 'number', model: { ...idAndName, imgPath: 'text' }, grade: { ...idAndName, price: 'number' } }],
      ],
    },
    applyInstantDelivery: {
      getCarList: [applyInstantDelivery.getCarList, [rental]],
      getCarDetail: [() => applyInstantDelivery.getCarDetail({ id: '3002' }), rental],
    },
  },
);
