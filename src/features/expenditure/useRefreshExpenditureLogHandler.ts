import type { QueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { queryKeyRegistry } from '@/api/queryKeys';
import { customEvents, deviceEvents } from '@/core/deviceEvents';

const KEYS = [
  queryKeyRegistry.EXPENDITURE_LOG_LIST,
  queryKeyRegistry.EXPENDITURE_LOG_DETAIL,
  queryKeyRegistry.EXPENDITURE_LOG_TOTAL_AMOUNT,
  queryKeyRegistry.EXPENDITURE_LOG_MONTHLY_STATISTICS,
  queryKeyRegistry.EXPENDITURE_LOG_BEST_STATISTICS,
  queryKeyRegistry.EXPENDITURE_LOG_AUTO_REGISTER_COUNT,
];

/** An entry that came by itself shows at once wherever entries are shown. */
export function useRefreshExpenditureLogHandler(client: QueryClient) {
  useEffect(
    () =>
      deviceEvents.on(customEvents.REFRESH_EXPENDITURE_LOG_DATA, () => {
        for (const key of KEYS) client.resetQueries({ queryKey: [key] }).catch(() => {});
      }),
    [client],
  );
}
