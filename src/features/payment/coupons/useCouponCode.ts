import { useState } from 'react';
import { errorReply, isTemporary } from '@/api/envelopes';
import { kavrinApi } from '@/api/kavrinApi';
import { loadProfile } from '@/api/queries/profile';
import { useWrite } from '@/api/useWrite';
import { prerequisite, type Write } from '@/api/write';
import { DEFAULT_NETWORK_ERROR_PARAM, GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { catchSecondTap } from '@/design-system/overlay/secondTap';
import { Toast } from '@/design-system/Toast';
import { keyboard } from '@/platform/keyboard';
import { formatCode, withoutSpaces } from './couponCode';

const { coupon } = kavrinApi;

/** Registers a code. The result is true if the server accepts it; a refused code gets a reply without a payload. */
const registration: Write<string, boolean> = {
  send: async (coupon_id) => {
    const { accountId } = await prerequisite(loadProfile());
    return Boolean((await coupon.postCoupon({ account_id: String(accountId), coupon_id })).payload);
  },
  findOutcome: async (code) => {
    const { payload } = await coupon.getCouponList((await loadProfile()).accountId);
    return payload.some(({ coupon_id }) => coupon_id === code) || undefined;
  },
  changes: ['coupon'],
  surelyChanges: (_key, _code, _earlier, isAccepted) => isAccepted,
  // A refused code leaves the list as it is.
  resetsLists: (isAccepted) => isAccepted,
};

/** Whether the server has refused the code. A 401 does not mean that: the user's session has run out. */
const isRefusal = (error: unknown) => {
  const reply = errorReply(error);
  return !!reply && reply.status >= 400 && !isTemporary(reply.status) && reply.status !== 401;
};

/** The coupon code that is being typed and sent. */
export function useCouponCode() {
  const { write, isWriting } = useWrite(registration);
  const [code, setCode] = useState('');
  /** The error shows only while this code is still in the field. */
  const [refusedCode, setRefusedCode] = useState<string>();
  return {
    code,
    isRegistError: refusedCode === code,
    isRegistLoading: isWriting,
    changeCode: (text: string) => {
      setRefusedCode(undefined);
      setCode((previousCode) => formatCode(text, previousCode));
    },
    registCoupon: () => {
      keyboard.dismiss();
      setRefusedCode(undefined);
      return write(withoutSpaces(code), {
        onSuccess: (isAccepted) => {
          if (!isAccepted) return setRefusedCode(code);
          // The field keeps the code: the second tap of a double tap would send it again, and call it invalid.
          catchSecondTap();
          Toast.info('manage', { text: '쿠폰이 정상 등록되었어요.' });
        },
        // Without a connection a good code must not be called wrong.
        onError: (error) =>
          isRefusal(error) ? setRefusedCode(code) : GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM),
      });
    },
  };
}
