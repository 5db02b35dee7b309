import { useState } from 'react';
import { loadProfile } from '@/api/queries/profile';
import { newCar } from '@/api/rest/newCar';
import type { SMSCertificationState } from '@/api/rest/newCar.types';
import { useWrite } from '@/api/useWrite';
import { prerequisite, type Write } from '@/api/write';
import { now } from '@/core/clock';
import { phoneDigitsOf } from '@/core/format';
import type { InputFeedback } from '@/design-system/FieldFeedback';
import { REGEX } from '@/design-system/ui-kit';
import { keyboard } from '@/platform/keyboard';
import { useSecondsLeft } from './useSecondsLeft';

/** Digits of a mobile number. */
export const PHONE_LENGTH = 11;
/** Digits of the code in an SMS. */
export const PHONE_VALID_LENGTH = 6;

const EXPIRED = '인증 가능 시간이 만료되었습니다. 다시 요청해주세요.';
const WRONG = '인증번호를 다시 확인해주세요';
const CONFIRMED = '인증이 완료되었습니다.';

/** Sends a code by SMS. Each phone number is a record of its own, so a corrected number does not wait for the first. */
const smsRequest: Write<{ phone: string }, { tran_pr: string }> = {
  recordKey: ({ phone }) => ['phone proof', phone],
  canResend: true,
  send: async ({ phone }) => {
    const { accountNm: name } = await prerequisite(loadProfile());
    return newCar.postSMSCertificationRequest({ name, phone });
  },
};
/** Asks the server whether the typed code is right. */
const codeCheck: Write<{ tran_pr: string; certification_number: string }, SMSCertificationState> = {
  recordKey: (code) => ['phone code', code],
  canResend: true,
  send: newCar.getSMSCertificationCheck,
};

/** A typed phone number. `isValid`: the user has confirmed it by SMS. */
export type TypedPhone = { phoneNumber: string; isValid?: boolean };
type PhoneCheck = TypedPhone & {
  /** The server's id of the last SMS. */
  tranPr?: string;
  /** The time in milliseconds at which the countdown for the code began. */
  startedAt?: number;
  /** The typed code. */
  validNumber: string;
  isWrong?: boolean;
};

/** The values of `tran_status` for a right code. */
const CONFIRMED_STATUSES = ['2', '3'];

const digitsOf = (text: string) => text.replace(REGEX.NOT_DIGIT, '');

function feedbackOf({ isValid, isWrong }: PhoneCheck, secondsLeft: number): InputFeedback | undefined {
  if (isValid) return { type: 'success', text: CONFIRMED };
  if (secondsLeft === 0) return { type: 'error', text: EXPIRED };
  return isWrong ? { type: 'error', text: WRONG } : undefined;
}

export type PhoneCheckOptions = {
  /** The number from an earlier visit to the form. The user can still correct it if it is not confirmed. */
  initialPhone?: TypedPhone;
  /** Called when the user presses the button that checks the typed code. */
  onCodeCheck?: () => unknown;
};

/** A phone number that the user types and confirms by the code of an SMS. */
export function usePhoneCheck({ initialPhone, onCodeCheck }: PhoneCheckOptions) {
  const [check, setCheck] = useState<PhoneCheck>({ phoneNumber: '', validNumber: '', ...initialPhone });
  const { phoneNumber, tranPr = '', startedAt, validNumber, isValid = false } = check;
  const updateCheck = (changes: Partial<PhoneCheck>) => setCheck((last) => ({ ...last, ...changes }));
  /** Does nothing if the state no longer has the values that were sent: the user has corrected them meanwhile. */
  const updateIfUnchanged = (sentValues: Partial<PhoneCheck>, changes: Partial<PhoneCheck>) =>
    setCheck((last) =>
      Object.entries(sentValues).every(([name, value]) => last[name as keyof PhoneCheck] === value)
        ? { ...last, ...changes }
        : last,
    );
  const secondsLeft = useSecondsLeft(isValid ? undefined : startedAt);
  const sms = useWrite(smsRequest);
  const confirmation = useWrite(codeCheck);
  const smsInput = { phone: phoneNumber };

  return {
    phoneNumber,
    isValid,
    /** The properties of `UserInfoForm`. */
    phoneForm: {
      phoneValidInfo: { isRequestPhoneValid: startedAt !== undefined, isValid, validNumber },
      phoneValidRemainTime: { minutes: Math.floor(secondsLeft / 60), seconds: secondsLeft % 60 },
      phoneValidFeedback: feedbackOf(check, secondsLeft),
      onChangePhoneNumber: (text: string) => {
        const digits = phoneDigitsOf(text);
        updateCheck({ phoneNumber: digits });
        if (digits.length === PHONE_LENGTH && digits.includes('010')) keyboard.dismiss();
      },
      onClearPhoneNumber: () => updateCheck({ phoneNumber: '' }),
      onPhoneValidRequest: () => {
        // The field for the code takes the focus, but not from one that the user types into meanwhile.
        keyboard.dismiss();
        return sms.write(smsInput, {
          onSuccess: ({ tran_pr }) =>
            updateIfUnchanged({ phoneNumber }, { tranPr: tran_pr, startedAt: now().getTime() }),
        });
      },
      onPhoneValidReRequest: () => {
        // The countdown starts again at once, before the new SMS is sent.
        updateCheck({ startedAt: now().getTime(), validNumber: '', isWrong: false });
        return sms.write(smsInput, {
          onSuccess: ({ tran_pr }) => updateIfUnchanged({ phoneNumber }, { tranPr: tran_pr }),
        });
      },
      onChangePhonValidNumber: (text: string) => updateCheck({ validNumber: digitsOf(text) }),
      onPhoneValidPress: () => {
        onCodeCheck?.();
        // After any failure the user can try the code again.
        const showWrongCode = () => updateIfUnchanged({ startedAt, validNumber }, { isWrong: true });
        return confirmation.write(
          { tran_pr: tranPr, certification_number: validNumber },
          {
            onSuccess: ({ tran_status }) =>
              CONFIRMED_STATUSES.includes(tran_status)
                ? updateIfUnchanged({ phoneNumber }, { isValid: true })
                : showWrongCode(),
            onError: showWrongCode,
          },
        );
      },
    },
  };
}
