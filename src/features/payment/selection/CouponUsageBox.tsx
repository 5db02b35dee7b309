import type { CouponRecord } from '@/api/rest/coupon.types';
import { addCommas } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';
import { RoundTag } from '@/design-system/ui-kit';
import { UsageBox } from './UsageBox';

type Props = {
  /** The usable coupons; undefined until they have loaded. */
  couponList?: CouponRecord[];
  isMostDiscountCoupon: boolean;
  selectedCoupon?: CouponRecord | null;
  isDisabled: boolean;
  onPress: () => unknown;
};

export function CouponUsageBox({ couponList, isMostDiscountCoupon, selectedCoupon, isDisabled, onPress }: Props) {
  const { gray500 } = useKVTheme();
  return (
    <UsageBox disabled={isDisabled} onPress={onPress}>
      <KVText b4 weight="600">
        쿠폰
      </KVText>
      <RowView gap={6}>
        {isMostDiscountCoupon && <RoundTag>최대 적용중</RoundTag>}
        {selectedCoupon ? (
          <KVText b4 weight="600">{`${addCommas(selectedCoupon.amt)}원 사용`}</KVText>
        ) : (
          <KVText b4 color={gray500}>
            {couponList ? `사용가능 ${couponList.length}장` : ''}
          </KVText>
        )}
        <KVIcon icon="icon-caret-right-24" />
      </RowView>
    </UsageBox>
  );
}
