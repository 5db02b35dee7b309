import { View } from 'react-native';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { repairIcon } from '@/features/expenditure/public';
import { formatKm, progressOf, remainingTexts } from './figures';
import type { InspectionListEntry } from './inspectionApi';
import { ProgressBar } from './ProgressBar';

const createStyles = ({ adjustScale, basePadding, gray100 }: StyleValues) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(12),
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(14),
    },
    icon: { padding: adjustScale(7), borderWidth: 1, borderRadius: 100, borderColor: gray100 },
    texts: { flex: 1, gap: adjustScale(6) },
  }) as const;

/** What is left of the item's cycle. An item with a cycle in km and one in months shows the km. */
function remainingText(entry: InspectionListEntry) {
  const { remainingDistancePercent, remainingDayPercent } = entry.inspectionStatusDto;
  const isDistance =
    entry.inspectionItemDto.replacementCycleForDistance !== 0 ||
    (remainingDistancePercent ?? 0) > (remainingDayPercent ?? 0);
  const { distance, period } = remainingTexts(entry);
  // The distance is unknown without an odometer reading, the time without a last maintenance.
  const remaining = isDistance ? (distance ?? period) : (period ?? distance);
  return remaining && `${remaining} 남음`;
}

export function InspectionItem({
  inspectionItem,
  onPress,
}: {
  inspectionItem: InspectionListEntry;
  onPress: () => void;
}) {
  const { inspectionItemDto: item, inspectionStatusDto: status } = inspectionItem;
  const { styles, gray100, gray500, error, normal } = useResponsiveStyle(createStyles);
  const { replacementCycleForDistance: cycleKm, replacementCycleForPeriod: cycleMonths } = item;
  return (
    <KVPressable onPress={onPress} style={styles.row}>
      <View style={styles.icon}>
        <KVIcon icon={repairIcon(item.name)} size={32} />
      </View>
      <View style={styles.texts}>
        <KVText b4 weight="600" numberOfLines={1}>
          {item.name}
        </KVText>
        <ProgressBar color={status.inspectionStatus === 'REQUIRED' ? error : normal} percentage={progressOf(status)} />
        <RowView>
          <KVText dt1 color={gray500}>
            {remainingText(inspectionItem)}
          </KVText>
          {/* An item without a distance cycle shows "0km" before its months. */}
          <RowView gap={6}>
            <KVText dt1 color={gray500}>
              {`${formatKm(cycleKm)}${cycleMonths ? '' : ' 마다'}`}
            </KVText>
            {!!cycleMonths && <KVDivider type="vertical" size={10} color={gray100} />}
            {!!cycleMonths && <KVText dt1 color={gray500}>{`${cycleMonths}개월 마다`}</KVText>}
          </RowView>
        </RowView>
      </View>
    </KVPressable>
  );
}
