import { type StyleProp, View, type ViewStyle } from 'react-native';
import { DashedLine } from '@/design-system/DashedLine';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Label = { color: string; text: string };
type BarChartItem = {
  /** `height` in design points, at most 120. */
  bar: { color: string; height: number };
  /** Above the bar. */
  dataLabel: Label;
  /** Below the bar. */
  label: Label;
};
type Props = {
  barData: BarChartItem[];
  /** Height of a bar for the average. */
  averageHeight?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale, green500 }: StyleValues) =>
  ({
    chart: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      justifyContent: 'center',
      gap: adjustScale(12),
      height: adjustScale(180),
      overflow: 'hidden',
    },
    column: { width: adjustScale(36), alignItems: 'center', gap: adjustScale(4) },
    bar: { width: '100%', borderTopLeftRadius: adjustScale(4), borderTopRightRadius: adjustScale(4) },
    average: {
      position: 'absolute',
      left: 0,
      right: 0,
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(4),
      overflow: 'hidden',
    },
    // Room for the chip "평균", which would cover the first amount.
    withAverage: { paddingLeft: adjustScale(25) },
    chip: {
      borderRadius: adjustScale(4),
      paddingHorizontal: adjustScale(4),
      paddingVertical: adjustScale(2),
      backgroundColor: green500,
    },
  }) as const;

/**
 * How far an amount moves up from its bar, in design points: an average line that runs 6 to 22 points above the bar
 * would strike the amount out. The amount, which begins 6 points above its bar, then moves up to the line.
 */
function labelOffset(averageHeight: number, barHeight: number) {
  const distance = averageHeight - barHeight;
  return distance > 6 && distance < 22 ? distance - 6 : 0;
}

function AverageLine({ height }: { height: number }) {
  const { styles, white, green500, adjustScale } = useResponsiveStyle(createStyles);
  // The bars stand about 20 points above the chart's lower edge. The line is in the middle of a row 20 points high,
  // and never above the highest bar.
  const bottom = adjustScale(10 + Math.min(height, 120));
  return (
    <View aria-hidden style={[styles.average, { bottom }]}>
      <KVText dt2 weight="600" color={white} containerStyle={styles.chip}>
        평균
      </KVText>
      <DashedLine color={green500} />
    </View>
  );
}

export function BarChart({ barData, averageHeight, containerStyle }: Props) {
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  return (
    <View style={[styles.chart, averageHeight !== undefined && styles.withAverage, containerStyle]}>
      {barData.map(({ bar, dataLabel, label }) => (
        <View
          key={label.text}
          accessible
          accessibilityLabel={`${label.text} ${dataLabel.text.replace(/원?$/, '원')}`}
          style={styles.column}
        >
          <KVText
            dt2
            weight="600"
            color={dataLabel.color}
            numberOfLines={1}
            containerStyle={{ marginBottom: adjustScale(labelOffset(averageHeight ?? 0, bar.height)) }}
          >
            {dataLabel.text}
          </KVText>
          <View style={[styles.bar, { height: adjustScale(bar.height), backgroundColor: bar.color }]} />
          <KVText dt1 color={label.color} numberOfLines={1}>
            {label.text}
          </KVText>
        </View>
      ))}
      {averageHeight !== undefined && <AverageLine height={averageHeight} />}
    </View>
  );
}
