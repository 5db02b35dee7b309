import type { StyleProp, ViewStyle } from 'react-native';
import { push } from '@/core/navigation';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { withCars } from '@/gates/withMainCar';
import { withSignIn } from '@/gates/withSignIn';

const createStyles = ({ adjustScale, white, gray200, gray300 }: StyleValues) =>
  ({
    box: {
      alignItems: 'center',
      gap: adjustScale(12),
      paddingVertical: adjustScale(24),
      borderWidth: 1,
      borderStyle: 'dashed',
      borderRadius: adjustScale(12),
      borderColor: gray300,
    },
    plate: {
      paddingHorizontal: adjustScale(8),
      paddingVertical: adjustScale(6),
      borderWidth: 1,
      borderRadius: adjustScale(6),
      boxShadow: `0 ${adjustScale(1)}px ${adjustScale(4)}px rgba(0, 0, 0, 0.08)`,
      backgroundColor: white,
      borderColor: gray200,
    },
  }) as const;

/** A drawn number plate with two screws. */
function RegisterPlate() {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <RowView gap={8} style={styles.plate}>
      <KVIcon icon="icon-dot-12" size={12} />
      <KVText b4 weight="700">
        차량번호 등록
      </KVText>
      <KVIcon icon="icon-dot-12" size={12} />
    </RowView>
  );
}

export function EmptyCarInfo({ style }: { style?: StyleProp<ViewStyle> }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  // A user who has signed in here may have a car already: then the tab shows it.
  const openRegistration = () => withCars((mainCar) => !mainCar && push('CarRegistMain'));
  return (
    <KVPressable
      onPress={() => withSignIn(openRegistration, '로그인하고 내 차 관리 시작하세요')}
      style={[styles.box, style]}
    >
      <RegisterPlate />
      <KVText b5 color={gray500} textAlign="center">
        차량 등록하고 손쉽게 내 차 관리하세요.
      </KVText>
    </KVPressable>
  );
}
