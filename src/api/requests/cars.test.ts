import { settings } from '@/core/settings';
import { asForm, testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { driver, vehicle, insuranceSponsoredEmergency } = kavrinApi;

/** For calls that pass on whatever fields they get. */
const anyFields = { some: 'fields' };

// For each call: its arguments, the request that it must send, and the body of that request.
testRequests(
  { driver, vehicle, insuranceSponsoredEmergency },
  {
    driver: {
      getMyCars: [[], 'platformBaseApi GET /vehicles'],
      registMyCar: [[anyFields], 'platformBaseApi POST /vehicles', anyFields],
      updateMyCar: [[1, { isMainCar: 'true' }], 'platformBaseApi PATCH /vehicles/1', asForm(['isMainCar', 'true'])],
      updateMyCarInsurance: [[1, anyFields], 'platformBaseApi PATCH /vehicles/1/insurance', anyFields],
      updateSponsoredInsurance: [[anyFields, 1, 2], 'platformBaseApi POST /insurances/1/2', anyFields],
      getSponsoredInsurance: [[1], 'platformBaseApi GET /insurances/1'],
      getReNewInsurance: [[1], 'reNewInsuranceBaseApi GET /v2/driver/insurance/expected/1'],
      updateReNewInsurance: [[anyFields], 'reNewInsuranceBaseApi POST /v2/driver/insurance/expected', anyFields],
      removeReNewInsurance: [[1], 'reNewInsuranceBaseApi DELETE /v2/driver/insurance/expected/1'],
      requestInsuranceConsult: [
        // A caller cannot overwrite the fields that are the same in every request.
        [{ name: '김카', next_col: 'of the caller' }],
        'insuranceConsultBaseApi POST /api/tm_regist/',
        {
          urlEncoded: {
            name: '김카',
            p_code: settings.INSURANCE_PARTNER_CODE,
            next_col: 'tm_regist',
            estimate_type: 'CM',
          },
        },
      ],
      removeMyCar: [[1], 'platformBaseApi DELETE /vehicles/1'],
      getInsuranceCompanies: [[], 'platformBaseApi GET /insurances/companies'],
      getNotices: [[], 'platformBaseApi GET /notices'],
      getFAQ: [[], 'platformBaseApi GET /faqs'],
      getVersions: [[], 'platformBaseApi GET /app-config'],
      updateConnectedData: [[1], 'platformBaseApi POST /vehicle-connected/data', { vehicleId: 1 }],
      updateConnectedSetting: [[anyFields], 'platformBaseApi POST /vehicle-connected/settings', anyFields],
      releaseConnected: [[1], 'platformBaseApi DELETE /vehicle-connected', { vehicleId: 1 }],
      getConnectedData: [[1], 'platformBaseApi GET /vehicle-connected/data/1'],
      getConnectedMileage: [[1], 'platformBaseApi GET /vehicle-connected/data/mileage/1'],
    },
    vehicle: {
      getCarInfoByOwner: [
        [{ owner: '(주)카&카', carNumber: '12가3456' }],
        'vehicleBaseApi GET /used-vehicles?owner=(주)카%26카&carNumber=12가3456',
      ],
      getCarDetailInfoByOwner: [[anyFields], 'vehicleBaseApi GET /used-vehicles/detail?some=fields'],
      getCarBrand: [[7], 'vehicleBaseApi GET /brands/7'],
      getEntireCarBrand: [[], 'vehicleBaseApi GET /brands'],
      getEntireCarModel: [[7], 'vehicleBaseApi GET /models?makerId=7&skip=0&take=10000&showAll=true'],
      getEntireCarGrade: [[8], 'vehicleBaseApi GET /grades?modelId=8&skip=0&take=10000'],
    },
    insuranceSponsoredEmergency: {
      getInsuranceSponsoredEmergencyInfo: [[{ vehicle_id: 1 }], 'driverBaseApi GET /v1/driver/insurance/info/1'],
      getInsuranceSponsoredEmergencyCount: [[{ vehicle_id: 1 }], 'driverBaseApi GET /v1/driver/insurance/hicarCnt/1'],
      postInsuranceSponsoredEmergency: [
        [{ company: 'hyundai', ...anyFields }],
        'driverBaseApi POST /v1/driver/insurance/hyundai',
        anyFields,
      ],
    },
  },
);
