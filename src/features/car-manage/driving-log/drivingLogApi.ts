import { vehicleV2BaseApi } from '@/api/clients';
import type { ApiPayloadEnvelope, PayloadPage } from '@/api/envelopes';
import { body, path } from '@/api/rest/wire';

export type DrivingLogEntry = {
  id: number;
  /** YYYY-MM-DD */
  drivingDate: string;
  /** What the odometer showed, in km. */
  cumulativeMileage: number;
  /** Km since the reading before; the server works it out. */
  differenceMileage?: number;
};
/** Newest reading first. */
export type DrivingLogPage = PayloadPage<DrivingLogEntry> & { total_pages: number };
export type DrivingLogVerifyResult = {
  /** The reading must not be saved. */
  isError: boolean;
  message: string;
};

/** `drivingDate` as YYYY-MM-DD. */
export type Reading = { vehicleId: number; drivingDate: string; cumulativeMileage: number };
export type RecordKey = { vehicleId: number; drivingLogId: number };
type DrivingLogQuery = {
  vehicleId: number;
  /** YYYY-MM-DD, or empty like `endDate` for the whole log. */
  startDate?: string;
  endDate?: string;
  page: number;
  size: number;
};

type Reply<Payload> = ApiPayloadEnvelope<Payload>;
const logOf = (vehicleId: number) => path`/${vehicleId}/driving-log`;
const record = ({ vehicleId, drivingLogId }: RecordKey) => path`/${vehicleId}/driving-log/${drivingLogId}`;

export const drivingLogApi = {
  getDrivingLogCount: (vehicleId: number) =>
    body<Reply<number>>(vehicleV2BaseApi.get(path`/${vehicleId}/driving-log/count`)),
  getDrivingLog: ({ vehicleId, ...params }: DrivingLogQuery) =>
    body<Reply<DrivingLogPage>>(vehicleV2BaseApi.get(logOf(vehicleId), { params })),
  getDrivingLogDetail: (key: RecordKey) =>
    body<Reply<DrivingLogEntry>>(vehicleV2BaseApi.get(record(key), { params: key })),
  /** Without a mileage the server has only the day to judge. */
  verifyDrivingLog: ({ vehicleId, ...params }: Omit<Reading, 'cumulativeMileage'> & Partial<Reading>) =>
    body<Reply<DrivingLogVerifyResult>>(vehicleV2BaseApi.get(path`/${vehicleId}/driving-log/verify`, { params })),
  createDrivingLog: ({ vehicleId, ...reading }: Reading) =>
    body<Reply<{ isInspectionLogGuide: boolean }>>(vehicleV2BaseApi.post(logOf(vehicleId), reading)),
  modifyDrivingLog: ({ vehicleId, drivingLogId, ...reading }: Reading & RecordKey) =>
    body<unknown>(vehicleV2BaseApi.put(record({ vehicleId, drivingLogId }), reading)),
  deleteDrivingLog: (key: RecordKey) => body<unknown>(vehicleV2BaseApi.delete(record(key))),
};
