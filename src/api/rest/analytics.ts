import { analyticsBaseApi } from '../clients';
import type { AnalyticsLogRecord } from './analytics.types';

export const analytics = {
  postEvent: (record: AnalyticsLogRecord) => analyticsBaseApi.post('/v1/log/data', record),
};
