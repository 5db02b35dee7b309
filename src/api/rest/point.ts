import { pointBaseApi } from '../clients';
import type { ApiPayloadEnvelope } from '../envelopes';
import type { PointExpiryRecord, PointHistoryRecord } from './point.types';
import { body, path } from './wire';

export const point = {
  getPoint: (accountId: number) =>
    body<ApiPayloadEnvelope<{ amount: number }>>(pointBaseApi.get(path`/v1/point/${accountId}`)),
  getPointAccumulationList: (account_id: number) =>
    body<ApiPayloadEnvelope<PointHistoryRecord[]>>(
      pointBaseApi.get(path`/v1/point/${account_id}/list`, { params: { account_id, pageNo: 0 } }),
    ),
  /** What expires within 30 days. */
  getDisappearScheduledPoint: (accountId: number) =>
    body<ApiPayloadEnvelope<PointExpiryRecord[]>>(pointBaseApi.get(path`/v1/point/${accountId}/expired`)),
};
