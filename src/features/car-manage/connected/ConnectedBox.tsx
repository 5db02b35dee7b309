import { useEffect } from 'react';
import { View } from 'react-native';
import type { ConnectedMileage } from '@/api/rest/driver.types';
import { dayjs } from '@/core/date';
import { addCommas } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { TOAST_BACKGROUND_GREY } from '@/design-system/KVToast';
import { RowView } from '@/design-system/RowView';
import { Toast } from '@/design-system/Toast';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, gray200 }: StyleValues) =>
  ({
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderWidth: 1,
      borderRadius: adjustScale(12),
      paddingHorizontal: adjustScale(16),
      paddingVertical: adjustScale(10),
      borderColor: gray200,
    },
  }) as const;

type Props = { connectedMileage: ConnectedMileage; onPress: () => void };

/** The mileage that the car itself has reported; a tap enters it. A toast announces it each time the box appears. */
export function ConnectedBox({ connectedMileage, onPress }: Props) {
  const { styles, gray500, green500 } = useResponsiveStyle(createStyles);
  useEffect(() => {
    Toast.info('manage', {
      // "커텍티드" is the service's own spelling.
      text: '커텍티드 주행기록을 업데이트 했어요',
      icon: 'icon-checked-filled-black-16',
      backgroundColor: TOAST_BACKGROUND_GREY,
    });
  }, []);
  return (
    <KVPressable onPress={onPress} style={styles.box}>
      <View>
        <KVText b5 weight="600">
          커넥티드 연동
        </KVText>
        <KVText dt1 color={gray500}>
          {dayjs(connectedMileage.connectedDate).format('YY. MM. D')}
        </KVText>
      </View>
      <RowView gap={4}>
        <KVIcon icon="icon-connected-car-32" size={20} />
        <KVText b5 weight="600" color={green500}>{`${addCommas(connectedMileage.mileage)}km`}</KVText>
      </RowView>
    </KVPressable>
  );
}
