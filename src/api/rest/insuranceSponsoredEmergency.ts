import { driverBaseApi } from '../clients';
import type {
  SponsoredEmergencyCount,
  SponsoredEmergencyHistory,
  SponsoredEmergencyRequest,
  SponsoredEmergencyResult,
} from './insuranceSponsoredEmergency.types';
import { path, readBody, readPayload, record } from './wire';

type Car = { vehicle_id: number };

/** In milliseconds. A user at the roadside is better served by the telephone than by a longer wait. */
const PATIENCE = 15_000;
/** For the look-ups that come before the request. */
const LOOK_UP = { timeout: 5000 };

/** Help on the road, paid for by the car's insurer. */
export const insuranceSponsoredEmergency = {
  getInsuranceSponsoredEmergencyInfo: ({ vehicle_id }: Car) =>
    readPayload(
      driverBaseApi.get(path`/v1/driver/insurance/info/${vehicle_id}`, LOOK_UP),
      record<SponsoredEmergencyHistory>('req_list'),
    ),
  getInsuranceSponsoredEmergencyCount: ({ vehicle_id }: Car) =>
    readPayload(
      driverBaseApi.get(path`/v1/driver/insurance/hicarCnt/${vehicle_id}`, LOOK_UP),
      record<SponsoredEmergencyCount>('totalCnt', 'usedCnt'),
    ),
  postInsuranceSponsoredEmergency: ({ company, ...request }: SponsoredEmergencyRequest) =>
    readBody(driverBaseApi.post(path`/v1/driver/insurance/${company}`, request, { timeout: PATIENCE }), {
      payload: record<SponsoredEmergencyResult>('szRetCode'),
    }),
};
