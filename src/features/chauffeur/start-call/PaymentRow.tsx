import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { Loading } from '@/design-system/Loading';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CardLogo, UsableDiscountLabel, UsedDiscountLabel } from '@/features/payment/shared';
import type { PaymentPlan } from './usePaymentPlan';

type Props = {
  /** Undefined while it loads. */
  plan?: PaymentPlan;
  /** Whether coupons or points could not be loaded: the row then does not count them. */
  isDiscountMissing: boolean;
  onPress?: () => unknown;
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(8), minHeight: adjustScale(64) },
    name: { flex: 1 },
  }) as const;

/** The card that pays for the call, and the coupon and points. A tap opens the choice of payment. */
export function PaymentRow({ plan, isDiscountMissing, onPress }: Props) {
  const { styles, gray500, info } = useResponsiveStyle(createStyles);
  if (!plan) {
    return (
      <View style={styles.row}>
        <Loading size={24} />
      </View>
    );
  }
  const { card, coupon, point, couponCount, totalPoint } = plan;
  return (
    <KVPressable disabled={!onPress} onPress={onPress} style={styles.row}>
      <CardLogo uri={card?.cardLogoUri} size={32} />
      <KVText
        b4
        weight={card ? 600 : 500}
        color={card ? undefined : gray500}
        numberOfLines={1}
        containerStyle={styles.name}
      >
        {card?.cardName ?? '등록한 결제 수단이 없어요'}
      </KVText>
      <RowView gap={4}>
        {card ? (
          <View>
            {coupon || point ? (
              <UsedDiscountLabel selectedCoupon={coupon} usedPoint={point} />
            ) : (
              !isDiscountMissing && <UsableDiscountLabel couponCount={couponCount} totalPoint={totalPoint} />
            )}
          </View>
        ) : (
          <KVText b5 weight="600" color={info}>
            등록하기
          </KVText>
        )}
        <KVIcon icon="icon-caret-right-16" size={16} />
      </RowView>
    </KVPressable>
  );
}
