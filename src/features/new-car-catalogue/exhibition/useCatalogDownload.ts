import { useAnalytics } from '@/api/analytics/useAnalytics';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { useScreenStatus } from '@/core/useScreenStatus';
import { KVStyles } from '@/design-system/scaling';
import { Toast } from '@/design-system/Toast';
import { download } from '@/platform/download';
import { CATALOG_FILE } from './media';

const aboveButton = () => ({ marginBottom: KVStyles().bottomButtonHeight });

/** Saves the catalogue on the phone. The download goes on when the user leaves the screen. */
export function useCatalogDownload() {
  const { sendEvent } = useAnalytics();
  const { isStillOnTop } = useScreenStatus();
  return async () => {
    sendEvent('GRENADIER_CATALOG_DOWNLOAD_CLICK');
    try {
      await download.save(CATALOG_FILE, 'grenadier-catalog.pdf');
      Toast.info('manage', { text: '다운로드를 완료하였습니다', containerStyle: aboveButton });
    } catch {
      if (isStillOnTop()) dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
    }
  };
}
