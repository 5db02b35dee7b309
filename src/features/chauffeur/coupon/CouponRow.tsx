import { View } from 'react-native';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { useThisMinute } from '@/core/clock';
import { dayjs } from '@/core/date';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const sheet = () => {
  const { adjustScale } = KVStyles();
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(12),
      padding: adjustScale(16),
      borderWidth: 1,
      borderRadius: adjustScale(12),
    },
    texts: { flex: 1, gap: adjustScale(4) },
  } as const;
};

/** Whole days that are left, and the last one. */
function expiryOf(expireDate: string, now: Date) {
  const end = dayjs(expireDate);
  return `${end.diff(now, 'day')}일 후 만료 (${end.format('YYYY/MM/DD')})`;
}

type Props = { coupon: CouponRecord; isSelected: boolean; onPress: () => unknown };

export function CouponRow({ coupon, isSelected, onPress }: Props) {
  const now = useThisMinute();
  const { styles } = useResponsiveStyle(sheet);
  const { white, gray100, gray500, green50, green500 } = useKVTheme();
  return (
    <KVPressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[
        styles.row,
        { backgroundColor: isSelected ? green50 : white, borderColor: isSelected ? green500 : gray100 },
      ]}
    >
      <View style={styles.texts}>
        <KVText b4 weight="600">
          {coupon.coupon_name}
        </KVText>
        <KVText b5 color={gray500}>
          {expiryOf(coupon.expire_date, now)}
        </KVText>
      </View>
      {isSelected && <KVIcon icon="icon-check-green-24" />}
    </KVPressable>
  );
}
