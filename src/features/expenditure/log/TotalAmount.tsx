import { View } from 'react-native';
import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { TurningSpinner } from '@/design-system/Loading';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { useExpenditureLogTotalAmount } from '../queries';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    container: { paddingHorizontal: basePadding, paddingTop: adjustScale(8), paddingBottom: adjustScale(16) },
    // The height of the sum: the rows do not move when it arrives.
    sum: { minHeight: adjustScale(32), alignItems: 'flex-start', justifyContent: 'center' },
  }) as const;

/** The sum of the filtered entries. While it loads there is a spinner, never an old sum or a zero. */
export function TotalAmount({ total }: { total: ReturnType<typeof useExpenditureLogTotalAmount> }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const renderSum = () => {
    if (total.data !== undefined) return <KVText b1 weight="700">{`${addCommas(total.data)}원`}</KVText>;
    return total.isLoadingError ? <LoadErrorLine onRetry={total.refetch} /> : <TurningSpinner size={20} />;
  };
  return (
    <View style={styles.container}>
      <KVText b5 color={gray500}>
        총 지출내역
      </KVText>
      <View style={styles.sum}>{renderSum()}</View>
    </View>
  );
}
