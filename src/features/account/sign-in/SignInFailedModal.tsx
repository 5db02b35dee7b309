import { KVBaseModal } from '@/design-system/KVBaseModal';
import type { SignInFailure } from '../session/useSignIn';

type Props = {
  failure: SignInFailure;
  /** The text for all refusals, except that of an address that has another account already. */
  refusedText: string;
  onConfirmPress: () => void;
};

export const SignInFailedModal = ({ failure: { state, message, providerNm }, refusedText, onConfirmPress }: Props) => (
  <KVBaseModal
    visible={state}
    title="로그인 실패"
    desc={message === 'already-signed-up' ? takenText(providerNm) : refusedText}
    confirmTitle="확인"
    onConfirmPress={onConfirmPress}
  />
);

/** An address or a social account belongs to one account only. */
export const takenText = (providerLabel: string) => `이미 ${providerLabel || '다른'} 계정으로\n가입되어 있습니다.`;
