import { View } from 'react-native';
import { FeedbackMessage } from '@/design-system/FeedbackMessage';
import type { KVTextInputRef } from '@/design-system/KVTextInput';
import { overlayWindows } from '@/design-system/overlay/windows';
import { useKVStyles } from '@/design-system/scaling';
import { keyboard } from '@/platform/keyboard';
import { BuyerName, type BuyerUserInfo } from './BuyerName';
import { NewCarPhoneValidInput } from './NewCarPhoneValidInput';
import { PhoneValidStaticInput } from './PhoneValidStaticInput';
import type { BuyerInfo } from './useBuyerInfo';
import { PHONE_LENGTH, PHONE_VALID_LENGTH } from './usePhoneCheck';

type Props = BuyerInfo['phoneForm'] & { userInfo: BuyerUserInfo; hasLabel?: boolean };

/**
 * Only a field with the focus is offered the code of the SMS. While the user types elsewhere, or is in a sheet, the focus
 * stays there.
 */
const focusIfIdle = (field: KVTextInputRef | null) => {
  if (!keyboard.hasField() && !overlayWindows.isOpen()) field?.focus();
};

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** For a buyer whose profile has no phone number: a field for the number, then one for the code in the SMS. */
export function UserInfoForm(props: Props) {
  const { adjustScale } = useKVStyles();
  const { userInfo, hasLabel, phoneValidInfo, phoneValidRemainTime, phoneValidFeedback: feedback } = props;
  const { isRequestPhoneValid: isCodeRequested, isValid: isConfirmed, validNumber: code } = phoneValidInfo;
  const { minutes, seconds } = phoneValidRemainTime;
  const hasTime = minutes + seconds > 0;
  return (
    <View style={{ gap: adjustScale(8) }}>
      <BuyerName userName={userInfo.userName} hasLabel={hasLabel} />
      {isCodeRequested || isConfirmed ? (
        <PhoneValidStaticInput
          phoneNumber={userInfo.phoneNumber}
          hasReRequest={!isConfirmed}
          onPress={props.onPhoneValidReRequest}
        />
      ) : (
        <NewCarPhoneValidInput
          placeholder="휴대폰 번호 입력"
          autoComplete="tel"
          value={userInfo.phoneNumber}
          onChangeText={props.onChangePhoneNumber}
          hasClearButton
          onClearPress={props.onClearPhoneNumber}
          validButtonText="인증 요청"
          validButtonDisabled={userInfo.phoneNumber.length !== PHONE_LENGTH}
          onValidPress={props.onPhoneValidRequest}
        />
      )}
      {isCodeRequested && !isConfirmed && (
        <NewCarPhoneValidInput
          placeholder="인증번호 6자리 입력"
          autoComplete="one-time-code"
          ref={focusIfIdle}
          value={code}
          maxLength={PHONE_VALID_LENGTH}
          isEditable={hasTime}
          isError={feedback?.type === 'error'}
          time={`${twoDigits(minutes)}:${twoDigits(seconds)}`}
          onChangeText={props.onChangePhonValidNumber}
          validButtonText="인증 확인"
          validButtonDisabled={!hasTime || code.length !== PHONE_VALID_LENGTH}
          onValidPress={props.onPhoneValidPress}
        />
      )}
      {feedback && <FeedbackMessage feedback={feedback} />}
    </View>
  );
}
