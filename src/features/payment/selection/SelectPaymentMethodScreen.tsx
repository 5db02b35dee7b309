import { ScrollView, View } from 'react-native';
import { addCommas } from '@/core/format';
import { push, type ScreenProps } from '@/core/navigation';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVText } from '@/design-system/KVText';
import { LiveText } from '@/design-system/LiveText';
import { NextButton } from '@/design-system/NextButton';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { REQUIRED_MIN_POINT } from '../cards/limits';
import { CardCarousel } from './CardCarousel';
import { CouponUsageBox } from './CouponUsageBox';
import { CARD_SIZE } from './PaymentCard';
import { PointUsageBox } from './PointUsageBox';
import { UsageLoadError } from './UsageBox';
import { usePaymentChoice } from './usePaymentChoice';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    content: { paddingBottom: adjustScale(24) },
    price: { alignItems: 'center', paddingVertical: adjustScale(12), gap: adjustScale(4) },
    cards: { minHeight: adjustScale(CARD_SIZE.height + 24), marginVertical: adjustScale(20) },
    discounts: { gap: adjustScale(12), paddingHorizontal: basePadding },
    notice: { marginVertical: adjustScale(12) },
  }) as const;

/** The user chooses card, coupon and points for a payment. The caller charges the card and closes the screen. */
export default function SelectPaymentMethodScreen({ navigation, route }: ScreenProps<'SelectPaymentMethod'>) {
  const { onSubmit, serviceName, submitButtonText, ...paymentParams } = route.params;
  const { paymentAmount } = paymentParams;
  const choice = usePaymentChoice(paymentParams);
  const { cards, card, coupon, point, amountDue, discount, usableCouponList, totalPoint } = choice;
  const { styles, gray50, gray400, gray500 } = useResponsiveStyle(createStyles);

  const canUsePoint = totalPoint !== undefined && totalPoint >= REQUIRED_MIN_POINT;

  const openCouponPicker = () =>
    usableCouponList &&
    push('DrivingAgentCoupon', {
      couponList: usableCouponList,
      initialCoupon: coupon,
      isUsePoint: choice.isUsePoint,
      price: paymentAmount,
      onSubmit: choice.setCoupon,
    });

  return (
    <SubScreenView style={{ backgroundColor: gray50 }}>
      <KVNavigationHeader navigation={navigation} color={gray50} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.price}>
          <KVText b4 color={gray500}>
            {serviceName}
          </KVText>
          <LiveText dp1 weight="700">{`${addCommas(amountDue)}원`}</LiveText>
          {/* Without a discount the line stays empty, so that the content below does not jump. */}
          <KVText b4 color={gray400} style={discount !== 0 && { textDecorationLine: 'line-through' }}>
            {discount !== 0 ? `${addCommas(paymentAmount)}원` : '\u00A0'}
          </KVText>
        </View>
        <View style={styles.cards}>
          <QueryView query={cards} errorSubject="결제 수단을">
            {(cardList) => (
              <CardCarousel
                // When the list of cards changes, a new carousel opens at the chosen card.
                key={cardList.map(({ cardUid }) => cardUid).join()}
                cardList={cardList}
                defaultIndex={card ? cardList.indexOf(card) : 0}
                onChangeCard={choice.setCard}
                onPressRegisterCard={choice.registerCard}
              />
            )}
          </QueryView>
        </View>
        <View style={styles.discounts}>
          {choice.couponQuery.isLoadingError ? (
            <UsageLoadError errorSubject="쿠폰을" onRetry={choice.couponQuery.refetch} />
          ) : (
            <CouponUsageBox
              couponList={usableCouponList}
              isMostDiscountCoupon={choice.isMostDiscountCoupon}
              selectedCoupon={coupon}
              isDisabled={!usableCouponList?.length}
              onPress={openCouponPicker}
            />
          )}
          {choice.pointQuery.isLoadingError ? (
            <UsageLoadError errorSubject="포인트를" onRetry={choice.pointQuery.refetch} />
          ) : (
            <PointUsageBox
              isUsePoint={choice.isUsePoint && canUsePoint}
              onToggleUsePoint={choice.togglePoint}
              totalPoint={totalPoint}
              usedPoint={point}
              isDisabled={!canUsePoint}
            />
          )}
        </View>
      </ScrollView>
      <KVText dt1 color={gray500} textAlign="center" containerStyle={styles.notice}>
        결제 정보 확인 및 정보 제공에 동의합니다
      </KVText>
      <NextButton
        text={submitButtonText ?? `${addCommas(amountDue)}원 결제하기`}
        disabled={!card || !choice.isAmountKnown}
        hasTopBorderLine={false}
        containerStyle={{ backgroundColor: gray50 }}
        // The caller closes the screen: a second tap would also close the screen below.
        onPress={() => card && navigation.isFocused() && onSubmit({ card, coupon, point })}
      />
    </SubScreenView>
  );
}
