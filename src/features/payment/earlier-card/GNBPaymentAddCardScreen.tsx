import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { FormView } from '@/design-system/FormView';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { KVAreaTextInput } from '@/design-system/KVAreaTextInput';
import { KVRadioButton } from '@/design-system/KVRadioButton';
import { KVTextInput, type KVTextInputRef } from '@/design-system/KVTextInput';
import { NextButton } from '@/design-system/NextButton';
import { PageHeading } from '@/design-system/PageHeading';
import { useFormLock } from '@/design-system/useFormLock';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { expiryInputs, useNumberInputs } from '../registration/cardInputs';
import {
  CARD_KINDS,
  type CardInput,
  EMPTY_CARD,
  isComplete,
  isExpiryComplete,
  isNumberComplete,
  ownerFieldOf,
} from './earlierCard';
import { usePaymentInfo } from './usePaymentInfo';

const createStyles = ({ adjustScale }: StyleValues) => ({ field: { marginTop: adjustScale(20) } });

/** Asks the user to check the card's data: after a refusal, and also when no answer came. */
const askToCheckCard = () => GlobalBaseModal.open({ title: '카드 정보를 확인해주세요', confirmTitle: '확인' });

/** Registers a card at the earlier payment back end. The present one has `RegisterPaymentMethodInputScreen`. */
export default function GNBPaymentAddCardScreen({ navigation }: ScreenProps<'GNBPaymentAddCard'>) {
  const { styles } = useResponsiveStyle(createStyles);
  const [card, setCard] = useState(EMPTY_CARD);
  const { registCreditCard } = usePaymentInfo();
  const { lock, lockWhile } = useFormLock();
  const expiryField = useRef<KVTextInputRef>(null);
  const pinField = useRef<KVTextInputRef>(null);
  const ownerField = useRef<KVTextInputRef>(null);
  const { label, placeholder, length } = ownerFieldOf(card.kind);

  const change = (part: Partial<CardInput>) => {
    const changedCard = { ...card, ...part };
    setCard(changedCard);
    const { number, expiry } = changedCard;
    // A number is complete with 15 digits too, but then the user may still type the last one.
    if (part.number && isNumberComplete(number) && number[3]?.length === 4) expiryField.current?.focus();
    if (part.expiry && isExpiryComplete(expiry)) pinField.current?.focus();
    if (part.pin?.length === 2) ownerField.current?.focus();
  };
  const numberInputs = useNumberInputs(card.number, (number) => change({ number }));
  const register = () =>
    registCreditCard(card, {
      onSuccess: (isRegistered) => (isRegistered ? navigation.goBack() : askToCheckCard()),
      onError: askToCheckCard,
    });

  return (
    <FormView
      footer={<NextButton text="카드 등록하기" disabled={!isComplete(card)} onPress={() => lockWhile(register)} />}
    >
      <View style={lock}>
        <PageHeading>카드 정보를 입력해주세요</PageHeading>
        <KVRadioButton
          buttonList={CARD_KINDS}
          selectedId={card.kind}
          onPress={(kind) => change({ kind, owner: '' })}
          gap={16}
          containerStyle={styles.field}
        />
        <KVAreaTextInput
          label="카드번호"
          divider="-"
          fullWidth={false}
          inputList={numberInputs.map((input, index) => ({
            ...input,
            secureTextEntry: index === 1 || index === 2,
          }))}
          containerStyle={styles.field}
        />
        <KVAreaTextInput
          ref={expiryField}
          label="유효기간"
          divider="/"
          inputList={expiryInputs(card.expiry, (expiry) => change({ expiry }))}
          containerStyle={styles.field}
        />
        <KVTextInput
          ref={pinField}
          label="비밀번호 앞 2자리"
          placeholder="00"
          maxLength={2}
          keyboardType="numeric"
          secureTextEntry
          value={card.pin}
          onChangeText={(text) => change({ pin: text })}
          containerStyle={styles.field}
        />
        <KVTextInput
          ref={ownerField}
          label={label}
          placeholder={placeholder}
          maxLength={length}
          keyboardType="numeric"
          value={card.owner}
          onChangeText={(text) => change({ owner: text })}
          containerStyle={styles.field}
        />
      </View>
    </FormView>
  );
}
