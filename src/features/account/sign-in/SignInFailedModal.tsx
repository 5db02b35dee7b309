import { KVBaseModal } from '@/design-system/KVBaseModal';
import type { SignInFailure } from '../session/useUserSignStatus';

type Props = {
  failure: SignInFailure;
  /** Shown for every refusal, except if the address belongs to another account already. */
  refusedText: string;
  onConfirmPress: () => void;
};

export const SignInFailedModal = ({ failure: { state, message, providerNm }, refusedText, onConfirmPress }: Props) => (
  <KVBaseModal
    visible={state}
    title="로그인 실패"
    desc={message === 'already-signed-up' ? alreadySignedUpText(providerNm) : refusedText}
    confirmTitle="확인"
    onConfirmPress={onConfirmPress}
  />
);

/** An address or a social account belongs to one account only. */
export const alreadySignedUpText = (providerLabel: string) =>
  `이미 ${providerLabel || '다른'} 계정으로\n가입되어 있습니다.`;
