import { driverBaseApi } from '../clients';
import { path, readBody } from './wire';

const ITEM = '/v1/driver/inspectionItem';

/** The older API for maintenance items; no screen uses it. */
export const repairRecords = {
  getRepairRecords: ({ vehicleId }: { vehicleId: number }) =>
    readBody(driverBaseApi.get(ITEM, { params: { vehicle_id: vehicleId } })),
  getRepairDetailRecords: (item: { vehicleId: number; vehicleInspectionItemId: number }) =>
    readBody(driverBaseApi.get(ITEM + path`/${item.vehicleId}/${item.vehicleInspectionItemId}`)),
  postRepairRecords: (record: object) => readBody(driverBaseApi.post(ITEM, record)),
  putRepairRecords: (record: object) => readBody(driverBaseApi.put(ITEM, record)),
  putResetRepairRecords: (record: object) => readBody(driverBaseApi.put(`${ITEM}/init`, record)),
  /** Deletes a maintenance item, despite its name. */
  deleteExpenseRecords: (record: object) => readBody(driverBaseApi.delete(ITEM, { data: record })),
};
