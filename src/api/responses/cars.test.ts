import { testResponses } from '../../../test/responses';
import { kavrinApi } from '../kavrinApi';

const { driver, vehicle, insuranceSponsoredEmergency } = kavrinApi;

const CAR_ID = 2001;

// For each call: an example.
testResponses(
  { driver, vehicle, insuranceSponsoredEmergency },
  {
    driver: {
      getMyCars: driver.getMyCars,
      registMyCar: () =>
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
      updateMyCar: () => driver.updateMyCar(CAR_ID, { nickname: '붕붕이' }),
      removeMyCar: () => driver.removeMyCar(CAR_ID),
      getInsuranceCompanies: driver.getInsuranceCompanies,
      updateMyCarInsurance: () =>
        driver.updateMyCarInsurance(CAR_ID, { insuranceCompanyId: 2, insuranceJoinDate: '20260301' }),
      getSponsoredInsurance: () => driver.getSponsoredInsurance(CAR_ID),
      updateSponsoredInsurance: () =>
        driver.updateSponsoredInsurance(
          { id_no: '8804121', car_no: '123가4567', insurance_subscriber: '김민준' },
          CAR_ID,
          1,
        ),
      getReNewInsurance: async () => {
        await driver.updateReNewInsurance({ vehicleId: CAR_ID, insuranceId: 2, expecetedDate: '2099-01-12' });
        return driver.getReNewInsurance(CAR_ID);
      },
      updateReNewInsurance: () =>
        driver.updateReNewInsurance({ vehicleId: CAR_ID, insuranceId: 2, expecetedDate: '2099-01-12' }),
      removeReNewInsurance: () => driver.removeReNewInsurance(CAR_ID),
      requestInsuranceConsult: () =>
        driver.requestInsuranceConsult({
          car_num: '123가4567',
          phone1: '010',
          phone2: '2345',
          phone3: '6789',
          name: '김민준',
          start_date: '2026-12-24',
        }),
      getNotices: driver.getNotices,
      getFAQ: driver.getFAQ,
      getVersions: driver.getVersions,
      updateConnectedData: () => driver.updateConnectedData(CAR_ID),
      updateConnectedSetting: async () => {
        await driver.updateConnectedData(CAR_ID);
        return driver.updateConnectedSetting({ vehicleId: CAR_ID, settingCategory: 'auto_input', agree: 0 });
      },
      releaseConnected: () => driver.releaseConnected(CAR_ID),
      getConnectedData: () => driver.getConnectedData(CAR_ID),
      getConnectedMileage: async () => {
        await driver.updateConnectedData(CAR_ID);
        return driver.getConnectedMileage(CAR_ID);
      },
    },
    vehicle: {
      getCarInfoByOwner: () => vehicle.getCarInfoByOwner({ owner: '김민준', carNumber: '157다2468' }),
      getCarDetailInfoByOwner: () => vehicle.getCarDetailInfoByOwner({ owner: '김민준', carNumber: '157다2468' }),
      getCarBrand: () => vehicle.getCarBrand(5),
      getEntireCarBrand: vehicle.getEntireCarBrand,
      getEntireCarModel: () => vehicle.getEntireCarModel(5),
      getEntireCarGrade: () => vehicle.getEntireCarGrade(501),
    },
    insuranceSponsoredEmergency: {
      getInsuranceSponsoredEmergencyInfo: () =>
        insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo({ vehicle_id: CAR_ID }),
      getInsuranceSponsoredEmergencyCount: () =>
        insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyCount({ vehicle_id: CAR_ID }),
      postInsuranceSponsoredEmergency: () =>
        insuranceSponsoredEmergency.postInsuranceSponsoredEmergency({
          company: 'hyundai',
          vehicle_id: CAR_ID,
          phone_no: '01023456789',
          service_code: 1,
          request_code: '6',
        }),
    },
  },
);
