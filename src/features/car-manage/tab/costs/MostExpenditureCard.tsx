import { View } from 'react-native';
import { addCommas, getNumberBetweenMinMax } from '@/core/format';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVText } from '@/design-system/KVText';
import { KVTooltip } from '@/design-system/KVTooltip';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { categoryOf } from '@/features/expenditure/public';
import { CostCard } from './CostCard';
import { GaugeChart } from './GaugeChart';

/** The monthly fuel costs of other owners, by fuel type. */
const AVERAGE_FUEL_COST: Record<string, string> = { LPG: '17.3만원', DIESEL: '16.2만원', GASOLINE: '21.6만원' };

type Props = { amount: number; expenditureType: string; fuelType?: string | null; totalAmount: number };

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    chart: { alignItems: 'center', justifyContent: 'center', gap: adjustScale(12), minHeight: adjustScale(200) },
    figures: { position: 'absolute', bottom: 0, left: 0, right: 0, alignItems: 'center' },
    tooltip: {
      position: 'relative',
      marginTop: 0,
      paddingHorizontal: adjustScale(12),
      paddingVertical: adjustScale(6),
    },
  }) as const;

/** The category with this month's highest costs, and its share of the month's total. */
export function MostExpenditureCard({ amount, expenditureType, fuelType, totalAmount }: Props) {
  const { styles, white, gray500, green300, green500 } = useResponsiveStyle(createStyles);
  const percent = totalAmount === 0 ? 0 : getNumberBetweenMinMax(Math.round((amount / totalAmount) * 100), 0, 100);
  const averageFuelCost = expenditureType === 'REFUEL' ? AVERAGE_FUEL_COST[fuelType ?? ''] : undefined;
  return (
    <CostCard
      title={categoryOf(expenditureType).text}
      subtitle={<KVHighlightText b5 color={gray500} text="가장 많이 쓰는 중이에요" highlightText="가장 많이" />}
    >
      <View style={styles.chart}>
        <View>
          <GaugeChart gaugePercent={percent} />
          <View style={styles.figures}>
            <KVText b2 weight="700">{`${addCommas(amount)}원`}</KVText>
            <KVText b5 weight="600" color={green500}>{`${percent}%`}</KVText>
          </View>
        </View>
        {averageFuelCost && (
          <KVTooltip arrowLeft="47%" containerStyle={styles.tooltip}>
            <KVHighlightText
              dt1
              color={white}
              textAlign="center"
              text={`다른 오너의 평균 월 주유비는\n${averageFuelCost}이에요`}
              highlightText={averageFuelCost}
              highlightColor={green300}
            />
          </KVTooltip>
        )}
      </View>
    </CostCard>
  );
}
