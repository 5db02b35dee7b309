import { pointBaseApi } from '../clients';
import { pointExpiryRecord, pointHistoryRecord } from './point.types';
import { nullable, rows, sum } from './shapes';
import { path, readBody } from './wire';

export const point = {
  /** The payload may be null for an account that has never had points. */
  getPoint: (accountId: number) =>
    readBody(pointBaseApi.get(path`/v1/point/${accountId}`), { payload: nullable({ amount: sum }) }),
  /** The whole history: the reply has no further pages. */
  getPointAccumulationList: (account_id: number) =>
    readBody(pointBaseApi.get(path`/v1/point/${account_id}/list`, { params: { account_id, pageNo: 0 } }), {
      payload: rows(pointHistoryRecord),
    }),
  /** The points that expire within 30 days. */
  getDisappearScheduledPoint: (accountId: number) =>
    readBody(pointBaseApi.get(path`/v1/point/${accountId}/expired`), { payload: rows(pointExpiryRecord) }),
};
