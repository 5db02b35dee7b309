import { driverBaseApi } from '../clients';
import type { ApiPayloadEnvelope } from '../envelopes';
import { body, path } from './wire';

type Body = ApiPayloadEnvelope<unknown>;
const ITEM = '/v1/driver/inspectionItem';

/** Maintenance items, first generation. */
export const repairRecords = {
  getRepairRecords: ({ vehicleId }: { vehicleId: number }) =>
    body<Body>(driverBaseApi.get(ITEM, { params: { vehicle_id: vehicleId } })),
  getRepairDetailRecords: (item: { vehicleId: number; vehicleInspectionItemId: number }) =>
    body<Body>(driverBaseApi.get(ITEM + path`/${item.vehicleId}/${item.vehicleInspectionItemId}`)),
  postRepairRecords: (record: object) => body<Body>(driverBaseApi.post(ITEM, record)),
  putRepairRecords: (record: object) => body<Body>(driverBaseApi.put(ITEM, record)),
  putResetRepairRecords: (record: object) => body<Body>(driverBaseApi.put(`${ITEM}/init`, record)),
  /** Deletes a maintenance item, for all its name. */
  deleteExpenseRecords: (record: object) => body<Body>(driverBaseApi.delete(ITEM, { data: record })),
};
