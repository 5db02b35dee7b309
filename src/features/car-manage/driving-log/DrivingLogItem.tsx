import { memo } from 'react';
import { View } from 'react-native';
import { dayjs } from '@/core/date';
import { addCommas } from '@/core/format';
import { push } from '@/core/navigation';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { DrivingLogEntry } from './drivingLogApi';

/** The height of every row in design points: with it the list knows where each row is without drawing it. */
export const DRIVING_LOG_ITEM_HEIGHT = 76;

const createStyles = ({ adjustScale, basePadding, gray50 }: StyleValues) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: adjustScale(DRIVING_LOG_ITEM_HEIGHT),
      paddingHorizontal: basePadding,
      borderBottomWidth: 1,
      borderColor: gray50,
    },
  }) as const;

type Props = { item: DrivingLogEntry; vehicleId: number };

/** A row of the driving log: the distance since the previous reading, and the odometer's mileage. */
export const DrivingLogItem = memo(function DrivingLogItem({ item, vehicleId }: Props) {
  const { styles, gray500, 'primary-green500': primaryGreen500 } = useResponsiveStyle(createStyles);
  return (
    <KVPressable
      onPress={() => push('DrivingLogWrite', { isEditable: true, vehicleId, drivingLogId: item.id })}
      style={styles.row}
    >
      <View>
        <KVText b4 weight="600">{`${addCommas(item.differenceMileage ?? 0)}km`}</KVText>
        <KVText dt1 color={gray500}>
          {dayjs(item.drivingDate).format('YY. MM. DD')}
        </KVText>
      </View>
      <KVText b4 weight="600" color={primaryGreen500}>{`${addCommas(item.cumulativeMileage)}km`}</KVText>
    </KVPressable>
  );
});
