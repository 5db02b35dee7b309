import { useEffect, useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { isPaidByMonth } from '@/core/constants/newCar';
import { addCommas } from '@/core/format';
import { push, type ScreenProps } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVDropDown } from '@/design-system/KVDropDown';
import { KVText } from '@/design-system/KVText';
import { NextButton } from '@/design-system/NextButton';
import { RowView } from '@/design-system/RowView';
import { TextInputView } from '@/design-system/TextInputView';
import { useFieldLock } from '@/design-system/useFormLock';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarConsultingImmediatelyInfo, NewCarLargeCarInfo } from '@/features/new-car-history/shared';
import { BuyerInfoForm, useBuyerInfo, useConsents, useTyping } from '@/features/new-car-request/shared';
import type { SaleCarInfo } from '../routes';
import { SaleCarLabels } from '../SaleCarLabels';
import { CooperationForm } from './CooperationForm';
import { NEW_CAR_TERMS_OF_USE_IMMEDIATELY_CAR_PRIVACY_3RD, NEW_CAR_TERMS_OF_USE_PRIVACY } from './consentTexts';
import { DealerForm } from './DealerForm';
import { saleCarDrafts } from './drafts';
import { NewCaImmediatelyNotice } from './NewCaImmediatelyNotice';
import { NewCarImmediatelyFormHeader } from './NewCarImmediatelyFormHeader';
import { NewCarListBottomSheet } from './NewCarListBottomSheet';
import { NewCarSaleCarTermsOfUse } from './NewCarSaleCarTermsOfUse';
import { isFormComplete, saleCarRequest } from './saleCarForm';
import { useSaleCarForm } from './useSaleCarForm';
import { useSaleCarRequest } from './useSaleCarRequest';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  car: { padding: basePadding, paddingBottom: 0, gap: adjustScale(8) },
  price: { paddingHorizontal: basePadding, paddingVertical: adjustScale(12) },
  fields: { padding: basePadding, gap: adjustScale(24) },
});

/** The requested car. Its price is not here but in a sticky row of its own. */
function RequestedCar({ car }: { car: SaleCarInfo }) {
  const { styles, adjustScale, error, gray100, gray400 } = useResponsiveStyle(createStyles);
  const discount = car.sale_car_price_response_dto?.discount_percent ?? 0;
  return (
    <View style={styles.car}>
      <NewCarLargeCarInfo
        modelImgPath={car.model_img_path}
        brandImgPath={car.brand_img_path}
        modelName={car.model_name}
        year={String(car.year ?? '')}
        gradeName={car.grade_name ?? ''}
        containerStyle={{ marginBottom: adjustScale(8) }}
      />
      <SaleCarLabels
        externalColor={car.e_color_name}
        internalColor={car.i_color_name}
        options={car.sale_car_option_list}
      />
      <KVDivider size={1} color={gray100} containerStyle={{ marginTop: adjustScale(8) }} />
      {discount > 0 && (
        <RowView justifyContent="flex-end" gap={4}>
          <KVText b5 weight="700" color={error}>{`${discount}%`}</KVText>
          <KVText
            b5
            color={gray400}
            style={{ textDecorationLine: 'line-through' }}
          >{`${addCommas(car.price)}원`}</KVText>
        </RowView>
      )}
    </View>
  );
}

/** The form that asks for a consultation about one car in stock. */
export default function NewCarImmediatelyFormScreen({ navigation, route }: ScreenProps<'NewCarImmediatelyForm'>) {
  const { newCarSaleCarInfo: car } = route.params;
  const { sale_car_id: carId } = car;
  const [draft] = useState(() => saleCarDrafts.get(carId));
  const buyer = useBuyerInfo({ initialPhone: draft?.phone });
  const {
    form,
    payMethod,
    cooperationInfo,
    dealerInfo,
    openEmploymentList,
    sheet: sheetProps,
  } = useSaleCarForm(car, draft?.form);
  const { phoneNumber, isValid } = buyer.typedPhone;
  useEffect(
    () => void saleCarDrafts.set(carId, { form, phone: { phoneNumber, isValid } }),
    [carId, form, phoneNumber, isValid],
  );
  const consents = useConsents();
  const { send, isSending } = useSaleCarRequest(navigation, car);
  const [isNoticeOpen, setIsNoticeOpen] = useState(false);
  const { isTyping, keyboardEvents } = useTyping();
  const { styles, white } = useResponsiveStyle(createStyles);
  useLayoutEffect(() => {
    navigation.setOptions({
      header: ({ options }) => <NewCarImmediatelyFormHeader navigation={navigation} options={options} carId={carId} />,
    });
  }, [navigation, carId]);

  const { confirmedBuyer } = buyer;
  // A phone number from the profile counts as it is. One that the user has typed here must be a mobile number.
  const isPhoneAccepted = !!confirmedBuyer && (buyer.hasPhone || confirmedBuyer.phoneNumber.includes('010'));
  const isComplete = isPhoneAccepted && consents.isAllCheck && isFormComplete(form, car);
  return (
    <TextInputView {...keyboardEvents}>
      <ScrollView
        bounces={isTyping}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        stickyHeaderIndices={[1]}
        contentContainerStyle={useFieldLock(isSending)}
      >
        <RequestedCar car={car} />
        <View style={{ backgroundColor: white }}>
          <NewCarConsultingImmediatelyInfo
            paymentType={car.sale_type}
            priceInfo={car.sale_car_price_response_dto ?? {}}
            containerStyle={styles.price}
          />
          <KVDivider size={8} />
        </View>
        <View style={styles.fields}>
          <KVText b2 weight="700" accessibilityRole="header">
            상담 신청 정보
          </KVText>
          <BuyerInfoForm buyer={buyer} hasLabel />
          <KVDropDown
            label="재직구분"
            isRequired
            placeholder="재직구분 선택"
            value={form.employment?.text}
            onPress={openEmploymentList}
          />
          {isPaidByMonth(car.sale_type) ? <CooperationForm {...cooperationInfo} /> : <DealerForm {...dealerInfo} />}
          <NewCaImmediatelyNotice isOpen={isNoticeOpen} onPress={() => setIsNoticeOpen(!isNoticeOpen)} />
        </View>
        {/* Shown once `payMethod` is chosen: for a purchase the way of paying, for a lease or rental a deposit or an advance. */}
        {payMethod && (
          <NewCarSaleCarTermsOfUse
            {...consents}
            onNavigatePrivacy={() =>
              push('NewCarTermsOfUse', {
                title: '개인정보 수집 및 이용에 관한 동의',
                source: NEW_CAR_TERMS_OF_USE_PRIVACY,
              })
            }
            onNavigatePrivacy3rd={() =>
              push('NewCarTermsOfUse', {
                title: '개인정보 제3자 제공 동의',
                source: NEW_CAR_TERMS_OF_USE_IMMEDIATELY_CAR_PRIVACY_3RD,
              })
            }
          />
        )}
      </ScrollView>
      <NextButton
        text="상담 신청하기"
        isIrreversible
        disabled={!isComplete}
        onPress={() => confirmedBuyer && payMethod && send(saleCarRequest(form, car, confirmedBuyer), payMethod)}
      />
      <NewCarListBottomSheet {...sheetProps} />
    </TextInputView>
  );
}
