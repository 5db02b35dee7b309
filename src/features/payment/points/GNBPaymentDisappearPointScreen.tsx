import { View } from 'react-native';
import { useThisMinute } from '@/core/clock';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { PointList } from './PointList';
import { expiringEntry, expiringText, sumOfBalances } from './pointEntries';
import { useDisappearScheduledPoint } from './queries';

const createStyles = ({ adjustScale, basePadding, gray50 }: StyleValues) => ({
  summary: { padding: basePadding, gap: adjustScale(4) },
  bar: { paddingHorizontal: basePadding, paddingVertical: adjustScale(12), backgroundColor: gray50 },
});

export default function GNBPaymentDisappearPointScreen() {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const expiringPoints = useDisappearScheduledPoint();
  const now = useThisMinute();
  const summary = (
    <View style={styles.summary}>
      <RowView justifyContent="flex-start" gap={6}>
        <KVIcon icon="icon-point-24" />
        <KVText b4>30일 이내 소멸 예정 포인트</KVText>
      </RowView>
      <KVText dp1 weight="700">
        {expiringText(sumOfBalances(expiringPoints.data))}
      </KVText>
    </View>
  );
  const bar = (
    <RowView style={styles.bar}>
      {['소멸 예정일', '소멸 예정 포인트'].map((title) => (
        <KVText key={title} b5 color={gray500}>
          {title}
        </KVText>
      ))}
    </RowView>
  );
  return (
    <SubScreenView paddingDisabled>
      <PointList
        summary={summary}
        bar={bar}
        entries={expiringPoints.data?.map((points) => expiringEntry(points, now))}
        emptyText="30일 이내 소멸 예정인 포인트가 없어요."
        hasFailed={expiringPoints.isLoadingError}
        onRetry={expiringPoints.refetch}
      />
    </SubScreenView>
  );
}
