import { useCallback } from 'react';
import { ScrollView, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { KVAreaTextInput } from '@/design-system/KVAreaTextInput';
import { KVCheckBox } from '@/design-system/KVCheckBox';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVTextInput } from '@/design-system/KVTextInput';
import { NextButton } from '@/design-system/NextButton';
import { TextInputView } from '@/design-system/TextInputView';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { CardType } from '../cards/paymentApi';
import { openCardScanner } from '../scanner/openCardScanner';
import { CardTypeBottomSheet } from './CardTypeBottomSheet';
import { isFilled, ownerField, ownerText, requestOf, withCardType } from './cardForm';
import { expiryInputs, useNumberInputs } from './cardInputs';
import { PinFields } from './PinFields';
import { RegisterAgreementBottomSheet } from './RegisterAgreementBottomSheet';
import { useCardForm } from './useCardForm';
import { useCardRegistration } from './useCardRegistration';
import { useKeyboardAvoidingView } from './useKeyboardAvoidingView';
import { useLeaveAtCardLimit } from './useLeaveAtCardLimit';

/** The text beside the check box, which is ticked for a company card. */
const CARD_TYPE_LABEL: Record<CardType, string> = { PC: '법인카드', CC: '법인 개인카드', CCP: '법인 공용카드' };

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  content: { padding: basePadding, gap: adjustScale(20) },
});

/** The form for a new card. The user fills it by hand or with the scanner. */
export default function RegisterPaymentMethodInputScreen({
  navigation,
  route,
}: ScreenProps<'RegisterPaymentMethodInput'>) {
  const { styles } = useResponsiveStyle(createStyles);
  // Only changed parameters fill the form. Once cleared, they also change when the same card is scanned again.
  const clearScanParams = useCallback(
    () => navigation.setParams({ cardNumber: undefined, expiryDate: undefined }),
    [navigation],
  );
  const { form, change, fieldRef } = useCardForm(route.params ?? {}, clearScanParams);
  const { errors, lock, submit, agreementSheet } = useCardRegistration(requestOf(form));
  const { scrollRef, isOpenedKeyboard, keyboardEvents, onLayoutOf, onFocusOf } = useKeyboardAvoidingView();
  const cardTypes = useBottomSheet();
  useLeaveAtCardLimit();

  const { number, expiry, pin, cardType, ownerIdentifier = '' } = form;
  const numberInputs = useNumberInputs(number, (changedNumber) => change({ number: changedNumber }));
  const chooseCardType = (chosenType: CardType) => change(withCardType(chosenType, cardType));
  const { label, placeholder, maxLength } = ownerField(cardType);

  return (
    <View style={{ flex: 1 }}>
      <KVNavigationHeader navigation={navigation} options={{ title: '결제 수단 등록' }} />
      <TextInputView {...keyboardEvents}>
        <ScrollView
          ref={scrollRef}
          bounces={isOpenedKeyboard}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, lock]}
        >
          <View>
            <KVAreaTextInput
              label="카드번호"
              isRequired
              divider="-"
              dividerWidth={24}
              fullWidth={false}
              isError={!!errors.number}
              inputList={numberInputs}
              onFocus={onFocusOf('number')}
              rightButton={
                <KVIconButton icon="icon-card-scan-28" size={28} label="카드 스캔" onPress={openCardScanner} />
              }
            />
            {errors.number && <KVAreaTextInput.Feedback feedback={{ type: 'error', text: errors.number }} />}
          </View>
          <KVCheckBox
            b4
            text={CARD_TYPE_LABEL[cardType]}
            checked={cardType !== 'PC'}
            onCheck={() => (cardType === 'PC' ? cardTypes.openSheet() : chooseCardType('PC'))}
          />
          <View>
            <KVAreaTextInput
              ref={fieldRef('expiry')}
              label="유효기간"
              isRequired
              divider="/"
              isError={!!errors.expiry}
              inputList={expiryInputs(expiry, (changedExpiry) => change({ expiry: changedExpiry }))}
              onFocus={onFocusOf('expiry')}
            />
            {errors.expiry && <KVAreaTextInput.Feedback feedback={{ type: 'error', text: errors.expiry }} />}
          </View>
          <View onLayout={onLayoutOf('pin')}>
            <PinFields
              pin={pin}
              onChange={(changedPin) => change({ pin: changedPin })}
              refs={[fieldRef('firstPin'), fieldRef('secondPin')]}
              onFocus={onFocusOf('pin')}
            />
          </View>
          <View onLayout={onLayoutOf('ownerIdentifier')}>
            <KVTextInput
              ref={fieldRef('ownerIdentifier')}
              label={label}
              placeholder={placeholder}
              maxLength={maxLength}
              isRequired
              keyboardType="numeric"
              value={ownerIdentifier}
              selectTextOnFocus={ownerIdentifier?.length === maxLength}
              onChangeText={(text) => change({ ownerIdentifier: ownerText(cardType, text) })}
              onFocus={onFocusOf('ownerIdentifier')}
            />
          </View>
        </ScrollView>
        <NextButton text="등록하기" hasTopBorderLine={false} disabled={!isFilled(form)} onPress={submit} />
      </TextInputView>
      <CardTypeBottomSheet visible={cardTypes.isVisible} onClose={cardTypes.closeSheet} onPress={chooseCardType} />
      <RegisterAgreementBottomSheet {...agreementSheet} />
    </View>
  );
}
