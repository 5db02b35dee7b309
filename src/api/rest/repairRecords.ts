import { driverBaseApi } from '../clients';
import { body, path } from './wire';

const ITEM = '/v1/driver/inspectionItem';

/** The older API for maintenance items; no screen uses it. */
export const repairRecords = {
  getRepairRecords: ({ vehicleId }: { vehicleId: number }) =>
    body(driverBaseApi.get(ITEM, { params: { vehicle_id: vehicleId } })),
  getRepairDetailRecords: (item: { vehicleId: number; vehicleInspectionItemId: number }) =>
    body(driverBaseApi.get(ITEM + path`/${item.vehicleId}/${item.vehicleInspectionItemId}`)),
  postRepairRecords: (record: object) => body(driverBaseApi.post(ITEM, record)),
  putRepairRecords: (record: object) => body(driverBaseApi.put(ITEM, record)),
  putResetRepairRecords: (record: object) => body(driverBaseApi.put(`${ITEM}/init`, record)),
  /** Deletes a maintenance item, despite its name. */
  deleteExpenseRecords: (record: object) => body(driverBaseApi.delete(ITEM, { data: record })),
};
