import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { CouponRecord } from '@/api/rest/coupon.types';
import { useThisMinute } from '@/core/clock';
import { addCommas } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { countdown, validity } from './couponTimes';

type Props = {
  coupon: CouponRecord;
  containerStyle?: StyleProp<ViewStyle>;
  /** Without it the coupon cannot be tapped. */
  onPress?: () => unknown;
};

const createStyles = ({ adjustScale, white, gray200 }: StyleValues) =>
  ({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(12),
      padding: adjustScale(16),
      borderWidth: 1,
      borderRadius: adjustScale(12),
      backgroundColor: white,
      borderColor: gray200,
    },
    texts: { flex: 1 },
    labelWidth: adjustScale(34),
    name: { flexShrink: 1 },
    amount: { marginVertical: adjustScale(4) },
  }) as const;

export function GNBCouponItem({ coupon, containerStyle, onPress }: Props) {
  const { coupon_name, amt, restriction_amt, start_date, expire_date, service_type } = coupon;
  const { styles, gray500, gray700 } = useResponsiveStyle(createStyles);
  const timeLeft = countdown(expire_date, useThisMinute());
  const texts = (
    <View style={styles.texts}>
      <RowView justifyContent="flex-start" gap={8}>
        <KVImage
          img={service_type === 'DA' ? 'coupon-chauffeur' : 'coupon-entire'}
          width={styles.labelWidth}
          aspectRatio={34 / 16}
        />
        <KVText b4 weight="700" numberOfLines={1} containerStyle={styles.name}>
          {coupon_name}
        </KVText>
      </RowView>
      <KVText b1 weight="700" containerStyle={styles.amount} style={{ fontVariant: ['tabular-nums'] }}>
        {`${addCommas(amt)}원`}
      </KVText>
      <KVText b5 color={gray500}>
        {restriction_amt ? `${addCommas(restriction_amt)}원 이상 결제 시` : '최소 금액 제한 없음'}
      </KVText>
      <KVText b5 color={gray500}>
        {validity(start_date, expire_date)}
        {timeLeft && (
          <KVText b5 color="#FF6F6F">
            {` (${timeLeft})`}
          </KVText>
        )}
      </KVText>
    </View>
  );
  const cardStyle = [styles.card, containerStyle];
  if (!onPress) return <View style={cardStyle}>{texts}</View>;
  return (
    <KVPressable onPress={onPress} style={cardStyle}>
      {texts}
      <KVIcon icon="icon-caret-right-24" color={gray700} />
    </KVPressable>
  );
}
