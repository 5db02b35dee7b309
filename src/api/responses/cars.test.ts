import { testResponses } from '../../../test/responses';
import { kavrinApi } from '../kavrinApi';

const { driver, vehicle, insuranceSponsoredEmergency } = kavrinApi;

const CAR = 2001;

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
const named = { no: 'number', name: 'text' } as const;
const brand = { ...named, logoImage: 'text' } as const;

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
      updateMyCar: [() => driver.updateMyCar(CAR, { nickname: '붕붕이' }), { data: car }],
      removeMyCar: [() => driver.removeMyCar(CAR), 'anything'],
      getInsuranceCompanies: [
        driver.getInsuranceCompanies,
        [{ insuranceCompanyId: 'number', name: 'text', callNo: 'text', logoCopy: 'text' }],
      ],
      updateMyCarInsurance: [
        () => driver.updateMyCarInsurance(CAR, { insuranceCompanyId: 2, insuranceJoinDate: '20260301' }),
        'anything',
      ],
      getSponsoredInsurance: [() => driver.getSponsoredInsurance(CAR), [{}]],
      updateSponsoredInsurance: [
        () =>
          driver.updateSponsoredInsurance(
            { id_no: '8804121', car_no: '123가4567', insurance_subscriber: '김민준' },
            CAR,
            1,
          ),
        {},
      ],
      getReNewInsurance: [
        async () => {
          await driver.updateReNewInsurance({ vehicleId: CAR, insuranceId: 2, expecetedDate: '2027-01-12' });
          return driver.getReNewInsurance(CAR);
        },
        { payload: { insuranceId: 'text', insuranceName: 'text', expecetedDate: 'text' } },
      ],
      updateReNewInsurance: [
        () => driver.updateReNewInsurance({ vehicleId: CAR, insuranceId: 2, expecetedDate: '2027-01-12' }),
        'anything',
      ],
      removeReNewInsurance: [() => driver.removeReNewInsurance(CAR), 'anything'],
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
      updateConnectedData: [() => driver.updateConnectedData(CAR), { data: car }],
      updateConnectedSetting: [
        async () => {
          await driver.updateConnectedData(CAR);
          return driver.updateConnectedSetting({ vehicleId: CAR, settingCategory: 'auto_input', agree: 0 });
        },
        'anything',
      ],
      releaseConnected: [() => driver.releaseConnected(CAR), 'anything'],
      getConnectedData: [() => driver.getConnectedData(CAR), 'anything'],
      getConnectedMileage: [
        async () => {
          await driver.updateConnectedData(CAR);
          return driver.getConnectedMileage(CAR);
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
      getEntireCarModel: [() => vehicle.getEntireCarModel(5), { data: [named] }],
      getEntireCarGrade: [() => vehicle.getEntireCarGrade(501), { data: [named] }],
    },
    insuranceSponsoredEmergency: {
      getInsuranceSponsoredEmergencyInfo: [
        () => insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo({ vehicle_id: CAR }),
        { req_list: [{ request_code: 'text or number', call_date: 'text' }] },
      ],
      getInsuranceSponsoredEmergencyCount: [
        () => insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyCount({ vehicle_id: CAR }),
        { totalCnt: 'number', usedCnt: 'number' },
      ],
      postInsuranceSponsoredEmergency: [
        () =>
          insuranceSponsoredEmergency.postInsuranceSponsoredEmergency({
            company: 'hyundai',
            vehicle_id: CAR,
            phone_no: '01023456789',
            service_code: 1,
            request_code: '6',
          }),
        { payload: { szRetCode: 'text' } },
      ],
    },
  },
);
