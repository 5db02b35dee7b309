import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { addCommas } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVDivider } from '@/design-system/KVDivider';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { usePaymentCoupon, usePaymentPoint } from '@/features/payment/public';
import { billOf, presentCoupon, usableCoupons, withCoupon } from '@/features/payment/shared';
import { CouponRow } from './CouponRow';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  list: { padding: basePadding, gap: adjustScale(12) },
  sums: { paddingHorizontal: basePadding, paddingVertical: adjustScale(16), gap: adjustScale(8) },
});

/** The user chooses one of the usable coupons, or none. The header's back button submits the earlier choice once more. */
export default function DrivingAgentCouponScreen({ navigation, route }: ScreenProps<'DrivingAgentCoupon'>) {
  const { price, initialCoupon = null, isUsePoint = false, onSubmit } = route.params;
  // A coupon may end while the list is open: the present list is loaded again at midnight.
  const { couponList: allCoupons } = usePaymentCoupon();
  const couponList = allCoupons ? usableCoupons(allCoupons, price) : route.params.couponList;
  const { styles, white, gray500 } = useResponsiveStyle(createStyles);
  const [choice, setChoice] = useState(initialCoupon);
  const selectedCoupon = presentCoupon(choice, couponList);
  const { totalPoint } = usePaymentPoint();
  // The same bill as on the screen to which the choice leads back.
  const { discount, amountDue } = billOf(
    withCoupon({ coupon: null, isUsePoint }, selectedCoupon, price),
    price,
    totalPoint,
  );

  const submit = (coupon: typeof initialCoupon) => {
    // The choice closes this screen: a second tap must not choose again.
    if (!navigation.isFocused()) return;
    onSubmit(coupon);
    navigation.goBack();
  };
  const renderSum = (label: string, value: string) => (
    <RowView>
      <KVText b4 color={gray500}>
        {label}
      </KVText>
      <KVText b4 weight="700">
        {value}
      </KVText>
    </RowView>
  );
  return (
    <SubScreenView>
      <KVNavigationHeader
        navigation={navigation}
        options={{ title: '쿠폰함' }}
        onGoBackPress={() => submit(initialCoupon)}
      />
      {couponList.length === 0 ? (
        <KVEmptyContents
          emptyIcon="icon-contents-80"
          emptyDescription="등록된 쿠폰이 없습니다"
          style={{ backgroundColor: white }}
        />
      ) : (
        <>
          <ScrollView contentContainerStyle={styles.list}>
            <KVText b5 weight="600">{`보유한 쿠폰 ${couponList.length}`}</KVText>
            {couponList.map((coupon) => {
              const isSelected = coupon.coupon_id === selectedCoupon?.coupon_id;
              return (
                <CouponRow
                  key={coupon.coupon_id}
                  coupon={coupon}
                  isSelected={isSelected}
                  onPress={() => setChoice(isSelected ? null : coupon)}
                />
              );
            })}
          </ScrollView>
          <KVDivider size={8} />
          <View style={styles.sums}>
            {renderSum('할인 내역', `${discount ? '-' : ''}${addCommas(discount)}원`)}
            {renderSum('예상 결제 금액', `${addCommas(amountDue)}원`)}
          </View>
          <KVButton text="적용하기" onPress={() => submit(selectedCoupon)} />
        </>
      )}
    </SubScreenView>
  );
}
