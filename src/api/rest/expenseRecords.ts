import { driverBaseApi } from '../clients';
import type { ApiPayloadEnvelope } from '../envelopes';
import { body } from './wire';

type Body = ApiPayloadEnvelope<unknown>;
const BULK = '/v1/driver/bulk/expenditurelog';

/** Expenses, first generation. */
export const expenseRecords = {
  getExpenseRecords: (params: object) =>
    body<Body>(driverBaseApi.get('/v1/driver/expenditurelog?per_page=999', { params })),
  postExpenseRecords: (record: object) => body<Body>(driverBaseApi.post(BULK, record)),
  putExpenseRecords: (record: object) => body<Body>(driverBaseApi.put(BULK, record)),
  deleteExpenseRecords: (record: object) => body<Body>(driverBaseApi.delete(BULK, { data: record })),
};
