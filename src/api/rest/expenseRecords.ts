import { driverBaseApi } from '../clients';
import { readBody } from './wire';

const BULK = '/v1/driver/bulk/expenditurelog';

/** The older API for expenses; no screen uses it. */
export const expenseRecords = {
  getExpenseRecords: (params: object) =>
    readBody(driverBaseApi.get('/v1/driver/expenditurelog?per_page=999', { params })),
  postExpenseRecords: (record: object) => readBody(driverBaseApi.post(BULK, record)),
  putExpenseRecords: (record: object) => readBody(driverBaseApi.put(BULK, record)),
  deleteExpenseRecords: (record: object) => readBody(driverBaseApi.delete(BULK, { data: record })),
};
