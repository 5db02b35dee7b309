import { driverBaseApi } from '../clients';
import { readBody, readPayload } from './wire';

/** The older API for odometer readings; no screen uses it. The server knows both spellings of the path. */
export const drivingRecords = {
  getDrivingRecords: (params: object) => readBody(driverBaseApi.get('/v1/driver/drivinglog?per_page=9999', { params })),
  getPossibleDriving: (params: object) => readBody(driverBaseApi.get('/v1/driver/drivingLog/possible', { params })),
  getPossibleExceptTodayDriving: (params: object) =>
    readBody(driverBaseApi.get('/v1/driver/drivingLog/possibleExceptToday', { params })),
  postDrivingRecords: (record: object) => readPayload(driverBaseApi.post('/v1/driver/drivinglog', record)),
  putDrivingRecords: (record: object) => readPayload(driverBaseApi.put('/v1/driver/drivinglog', record)),
  deleteDrivingRecords: (record: object) =>
    readPayload(driverBaseApi.delete('/v1/driver/drivinglog', { data: record })),
};
