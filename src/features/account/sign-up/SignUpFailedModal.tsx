import { KVBaseModal } from '@/design-system/KVBaseModal';
import { alreadySignedUpText } from '../sign-in/SignInFailedModal';

type Props = { failure: { state: boolean; providerNm: string }; onConfirmPress: () => void };

/** Shown when the address or the social account belongs to an account already. */
export const SignUpFailedModal = ({ failure: { state, providerNm }, onConfirmPress }: Props) => (
  <KVBaseModal
    visible={state}
    title="가입 실패"
    desc={alreadySignedUpText(providerNm)}
    confirmTitle="확인"
    onConfirmPress={onConfirmPress}
  />
);
