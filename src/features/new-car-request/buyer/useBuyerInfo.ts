import { useState } from 'react';
import { useProfile } from '@/api/queries/profile';
import { newCar } from '@/api/rest/newCar';
import type { SMSCertificationState } from '@/api/rest/newCar.types';
import { useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';
import { now } from '@/core/clock';
import type { InputFeedback } from '@/design-system/FieldFeedback';
import { keyboard } from '@/platform/keyboard';
import { useSecondsLeft } from './useSecondsLeft';

/** Digits of a mobile number. */
export const PHONE_LENGTH = 11;
/** Digits of the number in an SMS. */
export const PHONE_VALID_LENGTH = 6;

const EXPIRED = '인증 가능 시간이 만료되었습니다. 다시 요청해주세요.';
const WRONG = '인증번호를 다시 확인해주세요';
const CONFIRMED = '인증이 완료되었습니다.';

const sending: Write<{ name: string; phone: string }, { tran_pr: string }> = {
  send: newCar.postSMSCertificationRequest,
};
const checking: Write<{ tran_pr: string; certification_number: string }, SMSCertificationState> = {
  send: newCar.getSMSCertificationCheck,
};

/** A typed number, and whether it has been proved. */
export type TypedPhone = { phoneNumber: string; isValid?: boolean };
/** How far a buyer without a phone in the profile has come in proving one. */
type PhoneCheck = TypedPhone & {
  /** Names the last SMS; `startedAt`: when its time began. */
  tranPr?: string;
  startedAt?: number;
  validNumber: string;
  isWrong?: boolean;
};

const digitsOf = (text: string) => text.replace(/\D/g, '');

function feedbackOf({ isValid, isWrong }: PhoneCheck, secondsLeft: number): InputFeedback | undefined {
  if (isValid) return { type: 'success', text: CONFIRMED };
  if (secondsLeft === 0) return { type: 'error', text: EXPIRED };
  return isWrong ? { type: 'error', text: WRONG } : undefined;
}

/**
 * Who asks dealers, for the forms that do. The profile's phone needs no proof; without one the buyer types a number and
 * proves it by SMS. `first`: what was typed before. Unless it was proved it can be changed: an SMS to a wrong number
 * leads nowhere.
 */
export function useBuyerInfo({ first, onCheck }: { first?: TypedPhone; onCheck?: () => unknown } = {}) {
  const { profile } = useProfile();
  const [check, setCheck] = useState<PhoneCheck>({ phoneNumber: '', validNumber: '', ...first });
  const change = (part: Partial<PhoneCheck>) => setCheck((last) => ({ ...last, ...part }));
  const { phoneNumber, tranPr = '', startedAt, validNumber, isValid = false } = check;
  const secondsLeft = useSecondsLeft(isValid ? undefined : startedAt);
  const sms = useWrite(sending);
  const confirmation = useWrite(checking);

  const hasPhone = !!profile?.phone;
  const userInfo = {
    accountId: profile?.accountId ?? 0,
    userName: profile?.accountNm ?? '',
    phoneNumber: profile?.phone || phoneNumber,
  };
  const buyer = { name: userInfo.userName, phone: phoneNumber };

  return {
    userInfo,
    hasPhone,
    isKnown: !!userInfo.accountId && !!userInfo.userName && (hasPhone || isValid),
    typedPhone: { phoneNumber, isValid },
    /** What `UserInfoForm` shows and tells. */
    phoneForm: {
      phoneValidInfo: { isRequestPhoneValid: startedAt !== undefined, isValid, validNumber },
      phoneValidRemainTime: { minutes: Math.floor(secondsLeft / 60), seconds: secondsLeft % 60 },
      phoneValidFeedback: feedbackOf(check, secondsLeft),
      onChangePhoneNumber: (text: string) => {
        const digits = digitsOf(text);
        change({ phoneNumber: digits });
        if (digits.length === PHONE_LENGTH && digits.includes('010')) keyboard.dismiss();
      },
      onClearPhoneNumber: () => change({ phoneNumber: '' }),
      onPhoneValidRequest: () =>
        sms.write(buyer, { onSuccess: ({ tran_pr }) => change({ tranPr: tran_pr, startedAt: now().getTime() }) }),
      onPhoneValidReRequest: () => {
        change({ startedAt: now().getTime(), validNumber: '', isWrong: false });
        return sms.write(buyer, { onSuccess: ({ tran_pr }) => change({ tranPr: tran_pr }) });
      },
      onChangePhonValidNumber: (text: string) => change({ validNumber: digitsOf(text) }),
      onPhoneValidPress: () => {
        onCheck?.();
        // What is wrong about one SMS says nothing of the next one.
        const refuse = () => setCheck((last) => (last.startedAt === startedAt ? { ...last, isWrong: true } : last));
        return confirmation.write(
          { tran_pr: tranPr, certification_number: validNumber },
          {
            onSuccess: ({ tran_status }) => (['2', '3'].includes(tran_status) ? change({ isValid: true }) : refuse()),
            onError: refuse,
          },
        );
      },
    },
  };
}

export type BuyerInfo = ReturnType<typeof useBuyerInfo>;
