import { driverBaseApi } from '../clients';
import { body, payload } from './wire';

/** The older API for odometer readings; no screen uses it. The server knows both spellings of the path. */
export const drivingRecords = {
  getDrivingRecords: (params: object) => body(driverBaseApi.get('/v1/driver/drivinglog?per_page=9999', { params })),
  getPossibleDriving: (params: object) => body(driverBaseApi.get('/v1/driver/drivingLog/possible', { params })),
  getPossibleExceptTodayDriving: (params: object) =>
    body(driverBaseApi.get('/v1/driver/drivingLog/possibleExceptToday', { params })),
  postDrivingRecords: (record: object) => payload(driverBaseApi.post('/v1/driver/drivinglog', record)),
  putDrivingRecords: (record: object) => payload(driverBaseApi.put('/v1/driver/drivinglog', record)),
  deleteDrivingRecords: (record: object) => payload(driverBaseApi.delete('/v1/driver/drivinglog', { data: record })),
};
