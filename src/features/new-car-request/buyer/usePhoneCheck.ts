import { useState } from 'react';
import { loadProfile } from '@/api/queries/profile';
import { newCar } from '@/api/rest/newCar';
import type { SMSCertificationState } from '@/api/rest/newCar.types';
import { useWrite } from '@/api/useWrite';
import { needed, type Write } from '@/api/write';
import { now } from '@/core/clock';
import type { InputFeedback } from '@/design-system/FieldFeedback';
import { keyboard } from '@/platform/keyboard';
import { useSecondsLeft } from './useSecondsLeft';

/** Digits of a mobile number. */
export const PHONE_LENGTH = 11;
/** Digits of the code in an SMS. */
export const PHONE_VALID_LENGTH = 6;

const EXPIRED = '인증 가능 시간이 만료되었습니다. 다시 요청해주세요.';
const WRONG = '인증번호를 다시 확인해주세요';
const CONFIRMED = '인증이 완료되었습니다.';

/** Sends the SMS. Each number is a record of its own: a corrected one does not wait for the wrong one. */
const sending: Write<{ phone: string }, { tran_pr: string }> = {
  record: ({ phone }) => ['phone proof', phone],
  repeats: true,
  send: async ({ phone }) => {
    const { accountNm: name } = await needed(loadProfile());
    return newCar.postSMSCertificationRequest({ name, phone });
  },
};
const checking: Write<{ tran_pr: string; certification_number: string }, SMSCertificationState> = {
  record: (code) => ['phone code', code],
  repeats: true,
  send: newCar.getSMSCertificationCheck,
};

/** A typed phone number. `isValid`: the user has confirmed it by SMS. */
export type TypedPhone = { phoneNumber: string; isValid?: boolean };
type PhoneCheck = TypedPhone & {
  /** The id of the last SMS, and the time from which its code is valid. */
  tranPr?: string;
  startedAt?: number;
  validNumber: string;
  isWrong?: boolean;
};

/** The server's answers for a right code. */
const MATCHING = ['2', '3'];

const digitsOf = (text: string) => text.replace(/\D/g, '');

function feedbackOf({ isValid, isWrong }: PhoneCheck, secondsLeft: number): InputFeedback | undefined {
  if (isValid) return { type: 'success', text: CONFIRMED };
  if (secondsLeft === 0) return { type: 'error', text: EXPIRED };
  return isWrong ? { type: 'error', text: WRONG } : undefined;
}

type Options = {
  /** The number of an earlier visit. If it is not confirmed it can be changed: it may be wrong. */
  first?: TypedPhone;
  onCheck?: () => unknown;
};

/** A phone number that the user types and confirms by the code of an SMS. */
export function usePhoneCheck({ first, onCheck }: Options) {
  const [check, setCheck] = useState<PhoneCheck>({ phoneNumber: '', validNumber: '', ...first });
  const { phoneNumber, tranPr = '', startedAt, validNumber, isValid = false } = check;
  const change = (part: Partial<PhoneCheck>) => setCheck((last) => ({ ...last, ...part }));
  /** Changes the state only while it still has the `sent` values: the user may have corrected them meanwhile. */
  const changeIfSame = (sent: Partial<PhoneCheck>, part: Partial<PhoneCheck>) =>
    setCheck((last) =>
      Object.entries(sent).every(([name, value]) => last[name as keyof PhoneCheck] === value)
        ? { ...last, ...part }
        : last,
    );
  const secondsLeft = useSecondsLeft(isValid ? undefined : startedAt);
  const sms = useWrite(sending);
  const confirmation = useWrite(checking);
  const sentTo = { phone: phoneNumber };

  return {
    phoneNumber,
    isValid,
    /** The properties of `UserInfoForm`. */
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
        sms.write(sentTo, {
          onSuccess: ({ tran_pr }) => changeIfSame({ phoneNumber }, { tranPr: tran_pr, startedAt: now().getTime() }),
        }),
      onPhoneValidReRequest: () => {
        // The old code is void from now on, so the full time shows at once.
        change({ startedAt: now().getTime(), validNumber: '', isWrong: false });
        return sms.write(sentTo, { onSuccess: ({ tran_pr }) => changeIfSame({ phoneNumber }, { tranPr: tran_pr }) });
      },
      onChangePhonValidNumber: (text: string) => change({ validNumber: digitsOf(text) }),
      onPhoneValidPress: () => {
        onCheck?.();
        // Whatever goes wrong, the user tries the code again.
        const refuse = () => changeIfSame({ startedAt, validNumber }, { isWrong: true });
        return confirmation.write(
          { tran_pr: tranPr, certification_number: validNumber },
          {
            onSuccess: ({ tran_status }) =>
              MATCHING.includes(tran_status) ? changeIfSame({ phoneNumber }, { isValid: true }) : refuse(),
            onError: refuse,
          },
        );
      },
    },
  };
}
