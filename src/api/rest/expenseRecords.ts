import { driverBaseApi } from '../clients';
import { body } from './wire';

const BULK = '/v1/driver/bulk/expenditurelog';

/** The older API for expenses; no screen uses it. */
export const expenseRecords = {
  getExpenseRecords: (params: object) => body(driverBaseApi.get('/v1/driver/expenditurelog?per_page=999', { params })),
  postExpenseRecords: (record: object) => body(driverBaseApi.post(BULK, record)),
  putExpenseRecords: (record: object) => body(driverBaseApi.put(BULK, record)),
  deleteExpenseRecords: (record: object) => body(driverBaseApi.delete(BULK, { data: record })),
};
