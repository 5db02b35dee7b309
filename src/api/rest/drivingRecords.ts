import { driverBaseApi } from '../clients';
import type { ApiPayloadEnvelope } from '../envelopes';
import { body, payload } from './wire';

type Body = ApiPayloadEnvelope<unknown>;

/** Odometer readings, first generation. The two spellings of the path are the server's. */
export const drivingRecords = {
  getDrivingRecords: (params: object) =>
    body<Body>(driverBaseApi.get('/v1/driver/drivinglog?per_page=9999', { params })),
  getPossibleDriving: (params: object) => body<Body>(driverBaseApi.get('/v1/driver/drivingLog/possible', { params })),
  getPossibleExceptTodayDriving: (params: object) =>
    body<Body>(driverBaseApi.get('/v1/driver/drivingLog/possibleExceptToday', { params })),
  postDrivingRecords: (record: object) => payload<unknown>(driverBaseApi.post('/v1/driver/drivinglog', record)),
  putDrivingRecords: (record: object) => payload<unknown>(driverBaseApi.put('/v1/driver/drivinglog', record)),
  deleteDrivingRecords: (record: object) =>
    payload<unknown>(driverBaseApi.delete('/v1/driver/drivinglog', { data: record })),
};
