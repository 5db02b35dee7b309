import { View } from 'react-native';
import type { InspectionEstimationSummary } from '@/api/rest/vehicleInspection.types';
import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { hoursText } from './hours';

/** A line with a price or a time. Without either it shows "0". */
function EstimationLabel({ title, price, time }: { title: string; price?: number | null; time?: number | null }) {
  const { gray500 } = useKVTheme();
  return (
    <RowView>
      <KVText b4 color={gray500}>
        {title}
      </KVText>
      <KVText weight="700">{price ? `${addCommas(price)}원` : hoursText(time ?? undefined)}</KVText>
    </RowView>
  );
}

type Props = Partial<
  Pick<NonNullable<InspectionEstimationSummary['estimation']>, 'anticipationCost' | 'anticipationHour'>
>;

/** The expected cost and time of the repair. */
export const VehicleInspectEstimation = ({ anticipationCost, anticipationHour }: Props) => {
  const { adjustScale } = useKVStyles();
  return (
    <View style={{ gap: adjustScale(8) }}>
      <EstimationLabel title="예상 수리 금액" price={anticipationCost} />
      <EstimationLabel title="예상 소요 시간" time={anticipationHour} />
    </View>
  );
};
