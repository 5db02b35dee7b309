import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVButton } from '@/design-system/KVButton';
import { KVIconButton } from '@/design-system/KVIconButton';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useCatalogDownload } from './useCatalogDownload';

export const CatalogDownload = () => <KVButton text="카탈로그 다운받기" onPress={useCatalogDownload()} />;

type Props = { onPressTop: () => unknown; onPressTestDrive: () => unknown };

/** The buttons that appear when the user scrolls the summary: back to the top, finance consulting and test drive. */
export function SummaryControls({ onPressTop, onPressTestDrive }: Props) {
  const { gray700, adjustScale, basePadding } = useResponsiveStyle();
  const { bottom } = useSafeAreaInsets();
  const openFinance = () => push('CommonWebView', { uri: settings.GRENADIER_FINANCE_CONSULT_URL, hasHeader: true });
  return (
    <>
      <View style={{ position: 'absolute', right: basePadding, bottom: bottom + adjustScale(90) }}>
        <KVIconButton icon="icon-arrow-up-round-48" size={48} label="맨 위로" onPress={onPressTop} />
      </View>
      <RowView>
        <KVButton text="금융상담 신청" color={gray700} onPress={openFinance} containerStyle={{ flex: 1 }} />
        <KVButton text="시승 신청" onPress={onPressTestDrive} containerStyle={{ flex: 1 }} />
      </RowView>
    </>
  );
}
