import { useToday } from '@/core/clock';
import { addCommas } from '@/core/format';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { useKVTheme } from '@/design-system/theme';
import { BarChart } from './BarChart';
import { CostCard } from './CostCard';
import { getBarChartHeight, type MonthlyAmount, monthlyBars, monthlySummary, shortWon } from './monthlyBars';

type Props = { barDataList: MonthlyAmount[]; averageAmount: number; currentMonthAmount: number };

/** The main car's costs of the last months as bars, with their average. */
export function AverageExpenditureCard({ barDataList, averageAmount, currentMonthAmount }: Props) {
  const { info, gray200, gray500, gray900 } = useKVTheme();
  const today = useToday();
  const maxData = Math.max(...barDataList.map(({ amount }) => amount));
  const heightOf = (currentData: number) => getBarChartHeight({ maxData, minData: 0, currentData });
  const bars = monthlyBars(barDataList, today);
  const summary = monthlySummary(barDataList, averageAmount, today);
  return (
    <CostCard
      title={`${addCommas(currentMonthAmount)}원`}
      subtitle={
        <KVHighlightText b5 color={gray500} text={summary.text} highlightText={summary.average} highlightWeight="600" />
      }
    >
      <BarChart
        barData={bars.map(({ date, amount }, index) => {
          const isCurrent = index === bars.length - 1;
          return {
            bar: { height: heightOf(amount), color: isCurrent ? info : gray200 },
            dataLabel: { text: shortWon(amount), color: isCurrent ? info : gray500 },
            label: { text: isCurrent ? '이번달' : `${date.slice(5)}월`, color: isCurrent ? gray900 : gray500 },
          };
        })}
        averageHeight={averageAmount > 0 && barDataList.length > 1 ? heightOf(averageAmount) : undefined}
      />
    </CostCard>
  );
}
