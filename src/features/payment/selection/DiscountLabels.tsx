import { View } from 'react-native';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const Line = ({ text }: { text: string }) => (
  <KVText b5 color={useKVTheme().gray500} textAlign="right">
    {text}
  </KVText>
);

/**
 * The discounts that the user has but does not use. A user with points sees them below the coupons, if there are any; a
 * user without points sees both numbers in one row, zeros included.
 */
export function UsableDiscountLabel({ couponCount, totalPoint }: { couponCount: number; totalPoint: number }) {
  const { adjustScale, gray200 } = useResponsiveStyle();
  const coupons = <Line text={`쿠폰 ${couponCount}장`} />;
  const points = <Line text={`포인트 ${addCommas(totalPoint)}P`} />;
  if (totalPoint > 0)
    return (
      <View>
        {couponCount > 0 && coupons}
        {points}
      </View>
    );
  return (
    <RowView gap={8}>
      {coupons}
      <View style={{ width: 1, height: adjustScale(10), backgroundColor: gray200 }} />
      {points}
    </RowView>
  );
}

type UsedDiscounts = { selectedCoupon?: CouponRecord | null; usedPoint: number };

/** The discounts that the user uses. */
export const UsedDiscountLabel = ({ selectedCoupon, usedPoint }: UsedDiscounts) => (
  <View>
    {selectedCoupon && <Line text={`쿠폰 ${addCommas(selectedCoupon.amt)}원 사용`} />}
    {usedPoint !== 0 && <Line text={`포인트 ${addCommas(usedPoint)}P 사용`} />}
  </View>
);
