import { useAnalytics } from '@/api/analytics/useAnalytics';
import { push } from '@/core/navigation';
import { KVIconButton } from '@/design-system/KVIconButton';
import { RowView } from '@/design-system/RowView';

export function GNBIcons() {
  const { sendEvent } = useAnalytics();
  return (
    <RowView gap={20}>
      <KVIconButton
        icon="icon-headphones-24"
        label="고객센터"
        onPress={() => {
          sendEvent('GNB_MENU_CS_CLICK');
          push('CustomerCenterMenuListScreen');
        }}
      />
      <KVIconButton
        icon="icon-setting-24"
        label="설정"
        onPress={() => {
          sendEvent('GNB_MENU_SETTINGS_CLICK');
          push('GNBSetting');
        }}
      />
    </RowView>
  );
}
