import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';

/** The discount by coupon and points; not drawn when it is 0. */
export function DiscountLine({ discountAmount }: { discountAmount: number }) {
  const { gray500 } = useKVTheme();
  if (discountAmount === 0) return null;
  return (
    <KVText b5 color={gray500} textAlign="center">
      {`${addCommas(discountAmount)}원 할인 적용중`}
    </KVText>
  );
}
