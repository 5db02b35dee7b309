import { View } from 'react-native';
import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { TurningSpinner } from '@/design-system/Loading';
import { NotLoadedLine } from '@/design-system/NotLoaded';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { useExpenditureLogTotalAmount } from '../queries';

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    ground: { paddingHorizontal: basePadding, paddingTop: adjustScale(8), paddingBottom: adjustScale(16) },
    // As high as the sum, so that no row moves when it comes.
    sum: { minHeight: adjustScale(32), alignItems: 'flex-start', justifyContent: 'center' },
  } as const;
};

/** What the entries of the filters come to: neither the last filter's sum nor a zero while it is on its way. */
export function TotalAmount({ total }: { total: ReturnType<typeof useExpenditureLogTotalAmount> }) {
  const { styles } = useResponsiveStyle(sheet);
  const { gray500 } = useKVTheme();
  return (
    <View style={styles.ground}>
      <KVText b5 color={gray500}>
        총 지출내역
      </KVText>
      <View style={styles.sum}>
        {total.data !== undefined ? (
          <KVText b1 weight="700">{`${addCommas(total.data)}원`}</KVText>
        ) : total.isLoadingError ? (
          <NotLoadedLine onRetry={total.refetch} />
        ) : (
          <TurningSpinner size={20} />
        )}
      </View>
    </View>
  );
}
