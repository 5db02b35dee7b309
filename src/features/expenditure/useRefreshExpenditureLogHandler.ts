import { useEffect } from 'react';
import { dataOfTags, invalidateTags } from '@/api/cacheTags';
import { customEvents, deviceEvents } from '@/core/deviceEvents';

/** Loads the shown expenses again after automatic entry has added or cancelled one. */
export const useRefreshExpenditureLogHandler = () =>
  useEffect(
    () =>
      deviceEvents[customEvents.REFRESH_EXPENDITURE_LOG_DATA].on(() => {
        const earlierData = dataOfTags(['expense']);
        void invalidateTags(['expense'], { resetsLists: true, accepted: { earlierData } }).catch(() => {});
      }),
    [],
  );
