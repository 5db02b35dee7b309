import { View } from 'react-native';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { useThisMinute } from '@/core/clock';
import { dayjs } from '@/core/date';
import { ChoiceRow } from '@/design-system/ChoiceRow';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    row: {
      paddingHorizontal: adjustScale(16),
      paddingVertical: adjustScale(16),
      borderWidth: 1,
      borderRadius: adjustScale(12),
    },
    texts: { flex: 1, gap: adjustScale(4) },
  }) as const;

/** "3일 후 만료 (2026/12/27)"; empty for a coupon without an end. */
function expiryText(expireDate: string, now: Date) {
  if (!expireDate) return '';
  const expiry = dayjs(expireDate);
  return `${Math.max(0, expiry.diff(now, 'day'))}일 후 만료 (${expiry.format('YYYY/MM/DD')})`;
}

type Props = { coupon: CouponRecord; isSelected: boolean; onPress: () => unknown };

export function CouponRow({ coupon, isSelected, onPress }: Props) {
  const now = useThisMinute();
  const { styles, gray100, gray500, green500 } = useResponsiveStyle(createStyles);
  return (
    <ChoiceRow
      accessibilityRole="radio"
      isSelected={isSelected}
      onPress={onPress}
      style={[styles.row, { borderColor: isSelected ? green500 : gray100 }]}
    >
      <View style={styles.texts}>
        <KVText b4 weight="600">
          {coupon.coupon_name}
        </KVText>
        <KVText b5 color={gray500}>
          {expiryText(coupon.expire_date, now)}
        </KVText>
      </View>
    </ChoiceRow>
  );
}
