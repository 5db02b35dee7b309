import { driverBaseApi } from '../clients';
import {
  type SponsoredEmergencyHistory,
  type SponsoredEmergencyRequest,
  sponsoredEmergencyCount,
  sponsoredEmergencyHistory,
  sponsoredEmergencyResult,
} from './insuranceSponsoredEmergency.types';
import { nullable } from './shapes';
import { path, readBody, readPayload } from './wire';

type Car = { vehicle_id: number };

/** The time limit is shorter than for other writes: instead of waiting longer, the user should call the insurer. */
const REQUEST_CONFIG = { timeout: 15_000 };
/** For the two reads before the request. */
const LOOK_UP_CONFIG = { timeout: 5000 };

/** Roadside help that the car's insurer pays for. */
export const insuranceSponsoredEmergency = {
  /** For a car without requests the payload may be empty. */
  getInsuranceSponsoredEmergencyInfo: async ({ vehicle_id }: Car): Promise<SponsoredEmergencyHistory> => {
    const history = await readPayload(
      driverBaseApi.get(path`/v1/driver/insurance/info/${vehicle_id}`, LOOK_UP_CONFIG),
      nullable(sponsoredEmergencyHistory),
    );
    return history ?? { req_list: [] };
  },
  /** Null for a car that the insurer does not know. */
  getInsuranceSponsoredEmergencyCount: ({ vehicle_id }: Car) =>
    readPayload(
      driverBaseApi.get(path`/v1/driver/insurance/hicarCnt/${vehicle_id}`, LOOK_UP_CONFIG),
      nullable(sponsoredEmergencyCount),
    ),
  postInsuranceSponsoredEmergency: ({ company, ...request }: SponsoredEmergencyRequest) =>
    readBody(driverBaseApi.post(path`/v1/driver/insurance/${company}`, request, REQUEST_CONFIG), {
      payload: sponsoredEmergencyResult,
    }),
};
