import { useState } from 'react';
import { errorReply } from '@/api/envelopes';
import { invalidateFacts } from '@/api/facts';
import { kavrinApi } from '@/api/kavrinApi';
import { loadProfile } from '@/api/queries/profile';
import { useWrite } from '@/api/useWrite';
import { needed, type Write } from '@/api/write';
import { DEFAULT_NETWORK_ERROR_PARAM, GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { Toast } from '@/design-system/Toast';
import { keyboard } from '@/platform/keyboard';
import { formatCode, withoutBlanks } from './couponCode';

const { coupon } = kavrinApi;

/** Registers a code; true if the server accepts it. A refusal is a normal answer without a payload. */
const registering: Write<string, boolean> = {
  send: async (coupon_id) => {
    const { accountId } = await needed(loadProfile());
    return Boolean((await coupon.postCoupon({ account_id: String(accountId), coupon_id })).payload);
  },
  find: async (code) => {
    const { payload } = await coupon.getCouponList((await loadProfile()).accountId);
    return payload.some(({ coupon_id }) => coupon_id === code) || undefined;
  },
  changes: ['coupon'],
  // A refused code leaves the list as it is.
  follow: (isAccepted) => void (isAccepted && invalidateFacts(['coupon'], { movesRows: true })),
};

/** A session that has run out says nothing about the code. */
const isRefusal = (error: unknown) => {
  const { status = 0 } = errorReply(error) ?? {};
  return status >= 400 && status < 500 && status !== 401;
};

/** The coupon code that is being typed and sent. */
export function useCouponCode() {
  const { write, isWriting } = useWrite(registering);
  const [code, setCode] = useState('');
  /** The refused code. The error shows only while the field still has this code. */
  const [refused, setRefused] = useState<string>();
  return {
    code,
    isRegistError: refused === code,
    isRegistLoading: isWriting,
    typeCode: (text: string) => {
      setRefused(undefined);
      setCode((before) => formatCode(text, before));
    },
    registCoupon: () => {
      keyboard.dismiss();
      setRefused(undefined);
      return write(withoutBlanks(code), {
        onSuccess: (isAccepted) =>
          isAccepted ? Toast.info('manage', { text: '쿠폰이 정상 등록되었어요.' }) : setRefused(code),
        // Without a connection a good code must not be called wrong.
        onError: (error) => (isRefusal(error) ? setRefused(code) : GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM)),
      });
    },
  };
}
