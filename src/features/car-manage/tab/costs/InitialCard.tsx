import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { autoEntry } from '@/platform/autoEntry';
import { BarChart } from './BarChart';
import { CostCard } from './CostCard';

/** An example of what the log shows, for users who have not recorded anything yet. */
export function InitialCard() {
  const { adjustScale, info, gray200, gray500, gray900 } = useResponsiveStyle();
  const sample = (text: string, height: number, isOwn: boolean) => ({
    bar: { height, color: isOwn ? info : gray200 },
    dataLabel: { text: '? 만원', color: isOwn ? info : gray500 },
    label: { text, color: isOwn ? gray900 : gray500 },
  });
  return (
    <CostCard
      title={'돈 관리는 해야하는데\n귀찮다면?'}
      subtitle={
        <KVText b5 color={gray500}>
          {autoEntry.isAvailable ? '카브린이 자동으로 기록하고 분석해드릴게요' : '카브린이 알아서 분석해 드릴게요'}
        </KVText>
      }
    >
      <BarChart
        barData={[sample('나', 120, true), sample('평균', 48, false)]}
        containerStyle={{ height: adjustScale(160) }}
      />
    </CostCard>
  );
}
