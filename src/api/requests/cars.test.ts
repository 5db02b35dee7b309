import { settings } from '@/core/settings';
import { asForm, testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { driver, vehicle, insuranceSponsoredEmergency } = kavrinApi;

const some = { some: 'fields' };

testRequests(
  { driver, vehicle, insuranceSponsoredEmergency },
  {
    driver: {
      getMyCars: [[], 'platformBaseApi GET /vehicles', 'body'],
      registMyCar: [[some], 'platformBaseApi POST /vehicles', 'body', some],
      updateMyCar: [
        [1, { isMainCar: 'true' }],
        'platformBaseApi PATCH /vehicles/1',
        'body',
        asForm(['isMainCar', 'true']),
      ],
      updateMyCarInsurance: [[1, some], 'platformBaseApi PATCH /vehicles/1/insurance', 'body', some],
      updateSponsoredInsurance: [[some, 1, 2], 'platformBaseApi POST /insurances/1/2', 'body', some],
      getSponsoredInsurance: [[1], 'platformBaseApi GET /insurances/1', 'body'],
      getReNewInsurance: [[1], 'reNewInsuranceBaseApi GET /v2/driver/insurance/expected/1', 'body'],
      updateReNewInsurance: [[some], 'reNewInsuranceBaseApi POST /v2/driver/insurance/expected', 'body', some],
      removeReNewInsurance: [[1], 'reNewInsuranceBaseApi DELETE /v2/driver/insurance/expected/1', 'body'],
      requestInsuranceConsult: [
        [{ name: '김카', next_col: 'of the caller' }],
        'insuranceConsultBaseApi POST /api/tm_regist/',
        'body',
        {
          urlEncoded: {
            name: '김카',
            p_code: settings.INSURANCE_PARTNER_CODE,
            next_col: 'tm_regist',
            estimate_type: 'CM',
          },
        },
      ],
      removeMyCar: [[1], 'platformBaseApi DELETE /vehicles/1', 'body'],
      getInsuranceCompanies: [[], 'platformBaseApi GET /insurances/companies', 'body'],
      getNotices: [[], 'platformBaseApi GET /notices', 'body'],
      getFAQ: [[], 'platformBaseApi GET /faqs', 'body'],
      getVersions: [[], 'platformBaseApi GET /app-config', 'body'],
      updateConnectedData: [[1], 'platformBaseApi POST /vehicle-connected/data', 'body', { vehicleId: 1 }],
      updateConnectedSetting: [[some], 'platformBaseApi POST /vehicle-connected/settings', 'body', some],
      releaseConnected: [[1], 'platformBaseApi DELETE /vehicle-connected', 'body', { vehicleId: 1 }],
      getConnectedData: [[1], 'platformBaseApi GET /vehicle-connected/data/1', 'body'],
      getConnectedMileage: [[1], 'platformBaseApi GET /vehicle-connected/data/mileage/1', 'body'],
    },
    vehicle: {
      getCarInfoByOwner: [
        [{ owner: '(주)카&카', carNumber: '12가3456' }],
        'vehicleBaseApi GET /used-vehicles?owner=(주)카%26카&carNumber=12가3456',
        'body',
      ],
      getCarDetailInfoByOwner: [[some], 'vehicleBaseApi GET /used-vehicles/detail?some=fields', 'body'],
      getCarBrand: [[7], 'vehicleBaseApi GET /brands/7', 'body'],
      getEntireCarBrand: [[], 'vehicleBaseApi GET /brands', 'body'],
      getEntireCarModel: [[7], 'vehicleBaseApi GET /models?makerId=7&skip=0&take=10000&showAll=true', 'body'],
      getEntireCarGrade: [[8], 'vehicleBaseApi GET /grades?modelId=8&skip=0&take=10000', 'body'],
    },
    insuranceSponsoredEmergency: {
      getInsuranceSponsoredEmergencyInfo: [
        [{ vehicle_id: 1 }],
        'driverBaseApi GET /v1/driver/insurance/info/1',
        'payload',
      ],
      getInsuranceSponsoredEmergencyCount: [
        [{ vehicle_id: 1 }],
        'driverBaseApi GET /v1/driver/insurance/hicarCnt/1',
        'payload',
      ],
      postInsuranceSponsoredEmergency: [
        [{ company: 'hyundai', ...some }],
        'driverBaseApi POST /v1/driver/insurance/hyundai',
        'body',
        some,
      ],
    },
  },
);
