import { View } from 'react-native';
import { addCommas } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { expiringText } from './pointEntries';

type Props = {
  /** The balance; undefined until it has loaded. */
  totalPoint?: number;
  /** The points that expire within 30 days; undefined until they have loaded. */
  disappearPoint?: number;
  onDisappearPress: () => unknown;
  /** The balance could not be loaded. */
  hasFailed: boolean;
  onRetry: () => unknown;
};

const createStyles = ({ adjustScale, basePadding, green500, gray200 }: StyleValues) =>
  ({
    content: { padding: basePadding, gap: adjustScale(12) },
    card: { padding: adjustScale(20), borderRadius: adjustScale(12), gap: adjustScale(4), backgroundColor: green500 },
    expiring: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: adjustScale(16),
      paddingVertical: adjustScale(14),
      borderWidth: 1,
      borderRadius: adjustScale(12),
      borderColor: gray200,
    },
  }) as const;

export function GNBPointSummary({ totalPoint, disappearPoint, onDisappearPress, hasFailed, onRetry }: Props) {
  const { styles, white } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.content}>
      <View style={styles.card}>
        <RowView justifyContent="flex-start" gap={6}>
          <KVIcon icon="icon-point-24" color={white} />
          <KVText b5 weight="600" color={white}>
            보유 포인트
          </KVText>
        </RowView>
        {hasFailed ? (
          <KVPressable onPress={onRetry}>
            <KVText b4 weight="600" color={white}>
              불러오지 못했어요. 다시 시도
            </KVText>
          </KVPressable>
        ) : (
          <KVText dp1 weight="700" color={white}>
            {/* The blank keeps the line's room: without it, what is below would move when the balance has loaded. */}
            {totalPoint === undefined ? ' ' : `${addCommas(totalPoint)}P`}
          </KVText>
        )}
      </View>
      <KVPressable onPress={onDisappearPress} style={styles.expiring}>
        <RowView>
          <KVText b5>30일 이내 소멸 예정 포인트</KVText>
          <KVIcon icon="icon-caret-right-16" size={16} />
        </RowView>
        <KVText b5 weight="700">
          {expiringText(disappearPoint)}
        </KVText>
      </KVPressable>
    </View>
  );
}
