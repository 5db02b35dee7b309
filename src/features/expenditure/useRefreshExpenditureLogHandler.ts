import { useEffect } from 'react';
import { changed } from '@/api/facts';
import { customEvents, deviceEvents } from '@/core/deviceEvents';

/** An entry that came by itself, or was cancelled, shows at once wherever something stands on it. */
export const useRefreshExpenditureLogHandler = () =>
  useEffect(
    () =>
      deviceEvents.on(
        customEvents.REFRESH_EXPENDITURE_LOG_DATA,
        () => void changed(['expense'], { movesRows: true }).catch(() => {}),
      ),
    [],
  );
