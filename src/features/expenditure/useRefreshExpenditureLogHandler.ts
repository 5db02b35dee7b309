import { useEffect } from 'react';
import { changed } from '@/api/facts';
import { customEvents, deviceEvents } from '@/core/deviceEvents';

/** Loads the shown expenses again after automatic entry has added or cancelled one. */
export const useRefreshExpenditureLogHandler = () =>
  useEffect(
    () =>
      deviceEvents.on(
        customEvents.REFRESH_EXPENDITURE_LOG_DATA,
        () => void changed(['expense'], { movesRows: true }).catch(() => {}),
      ),
    [],
  );
