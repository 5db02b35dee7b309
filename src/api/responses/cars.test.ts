import { testResponses } from '../../../test/responses';
import { kavrinApi } from '../kavrinApi';

const { driver, vehicle, insuranceSponsoredEmergency } = kavrinApi;

const CAR_ID = 2001;

const car = {
  vehicleId: 'number',
  isMainCar: 'boolean',
  status: 'text',
  nickname: 'text',
  owner: 'text',
  makerId: 'number',
  makerName: 'text',
  modelId: 'number',
  modelName: 'text',
  gradeId: 'number',
  gradeName: 'text',
} as const;
const catalogueEntry = { no: 'number', name: 'text' } as const;
const brand = { ...catalogueEntry, logoImage: 'text' } as const;

// For each call: an example, and the shape that the back end's reply must have.
testResponses(
  { driver, vehicle, insuranceSponsoredEmergency },
  {
    driver: {
      getMyCars: [driver.getMyCars, { data: [car] }],
      registMyCar: [
        () =>
          driver.registMyCar({
            cho: 1,
            status: 'MANUAL',
            nickname: '',
            makerName: '기아',
            makerId: 2,
            modelName: '모닝',
            modelId: 201,
            gradeName: '1.0 트렌디',
            gradeId: 20101,
            vehicleImagePath: '',
            vehicleBrandLogoPath: '',
            vehicleNumber: '11가1111',
            fuelType: 'GASOLINE',
            owner: '',
          }),
        { data: car },
      ],
      updateMyCar: [() => driver.updateMyCar(CAR_ID, { nickname: '붕붕이' }), { data: car }],
      removeMyCar: [() => driver.removeMyCar(CAR_ID), 'anything'],
      getInsuranceCompanies: [
        driver.getInsuranceCompanies,
        [{ insuranceCompanyId: 'number', name: 'text', callNo: 'text', logoCopy: 'text' }],
      ],
      updateMyCarInsurance: [
        () => driver.updateMyCarInsurance(CAR_ID, { insuranceCompanyId: 2, insuranceJoinDate: '20260301' }),
        'anything',
      ],
      getSponsoredInsurance: [() => driver.getSponsoredInsurance(CAR_ID), [{}]],
      updateSponsoredInsurance: [
        () =>
          driver.updateSponsoredInsurance(
            { id_no: '8804121', car_no: '123가4567', insurance_subscriber: '김민준' },
            CAR_ID,
            1,
          ),
        {},
      ],
      getReNewInsurance: [
        async () => {
          await driver.updateReNewInsurance({ vehicleId: CAR_ID, insuranceId: 2, expecetedDate: '2099-01-12' });
          return driver.getReNewInsurance(CAR_ID);
        },
        { payload: { insuranceId: 'text', insuranceName: 'text', expecetedDate: 'text' } },
      ],
      updateReNewInsurance: [
        () => driver.updateReNewInsurance({ vehicleId: CAR_ID, insuranceId: 2, expecetedDate: '2099-01-12' }),
        'anything',
      ],
      removeReNewInsurance: [() => driver.removeReNewInsurance(CAR_ID), 'anything'],
      requestInsuranceConsult: [
        () =>
          driver.requestInsuranceConsult({
            car_num: '123가4567',
            phone1: '010',
            phone2: '2345',
            phone3: '6789',
            name: '김민준',
            start_date: '2026-12-24',
          }),
        'anything',
      ],
      getNotices: [driver.getNotices, { data: [{ type: 'text', title: 'text', createdAt: 'text', contents: 'text' }] }],
      getFAQ: [
        driver.getFAQ,
        {
          data: [
            {
              question: 'text',
              asked: 'text',
              frequentlyAskedQuestionCategory: { frequentlyAskedQuestionCategoryId: 'number' },
            },
          ],
        },
      ],
      getVersions: [driver.getVersions, {}],
      updateConnectedData: [() => driver.updateConnectedData(CAR_ID), { data: car }],
      updateConnectedSetting: [
        async () => {
          await driver.updateConnectedData(CAR_ID);
          return driver.updateConnectedSetting({ vehicleId: CAR_ID, settingCategory: 'auto_input', agree: 0 });
        },
        'anything',
      ],
      releaseConnected: [() => driver.releaseConnected(CAR_ID), 'anything'],
      getConnectedData: [() => driver.getConnectedData(CAR_ID), 'anything'],
      getConnectedMileage: [
        async () => {
          await driver.updateConnectedData(CAR_ID);
          return driver.getConnectedMileage(CAR_ID);
        },
        { data: { mileage: 'number', connectedDate: 'text' } },
      ],
    },
    vehicle: {
      getCarInfoByOwner: [
        () => vehicle.getCarInfoByOwner({ owner: '김민준', carNumber: '157다2468' }),
        { data: { rst_code: 'number' } },
      ],
      getCarDetailInfoByOwner: [
        () => vehicle.getCarDetailInfoByOwner({ owner: '김민준', carNumber: '157다2468' }),
        'anything',
      ],
      getCarBrand: [() => vehicle.getCarBrand(5), { data: brand }],
      getEntireCarBrand: [vehicle.getEntireCarBrand, { data: [brand] }],
      getEntireCarModel: [() => vehicle.getEntireCarModel(5), { data: [catalogueEntry] }],
      getEntireCarGrade: [() => vehicle.getEntireCarGrade(501), { data: [catalogueEntry] }],
    },
    insuranceSponsoredEmergency: {
      getInsuranceSponsoredEmergencyInfo: [
        () => insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo({ vehicle_id: CAR_ID }),
        { req_list: [{ request_code: 'text or number', call_date: 'text' }] },
      ],
      getInsuranceSponsoredEmergencyCount: [
        () => insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyCount({ vehicle_id: CAR_ID }),
        { totalCnt: 'number', usedCnt: 'number' },
      ],
      postInsuranceSponsoredEmergency: [
        () =>
          insuranceSponsoredEmergency.postInsuranceSponsoredEmergency({
            company: 'hyundai',
            vehicle_id: CAR_ID,
            phone_no: '01023456789',
            service_code: 1,
            request_code: '6',
          }),
        { payload: { szRetCode: 'text' } },
      ],
    },
  },
);
