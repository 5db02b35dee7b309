import { View } from 'react-native';
import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { NotLoadedLine } from '@/design-system/NotLoaded';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { useExpenditureLogTotalAmount } from '../queries';

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return { paddingHorizontal: basePadding, paddingTop: adjustScale(8), paddingBottom: adjustScale(16) };
};

/** What the entries of the filters come to; pale until it is known. */
export function TotalAmount({ total }: { total: ReturnType<typeof useExpenditureLogTotalAmount> }) {
  const { styles } = useResponsiveStyle(sheet);
  const { gray300, gray500 } = useKVTheme();
  return (
    <View style={styles}>
      <KVText b5 color={gray500}>
        총 지출내역
      </KVText>
      {total.isLoadingError ? (
        <NotLoadedLine onRetry={total.refetch} />
      ) : (
        <KVText b1 weight="700" color={total.data === undefined ? gray300 : undefined}>
          {`${addCommas(total.data ?? 0)}원`}
        </KVText>
      )}
    </View>
  );
}
