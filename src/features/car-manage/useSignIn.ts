import { SignRequiredModal } from '@/gates/SignRequiredModal';

const openSignInSheet = (text = '로그인하고 내 차 관리 시작하세요') => SignRequiredModal.open(text);

/** Opens the sign-in sheet with the words of the car-management tab. The `useSignIn` of `account/` signs the user in. */
export const useSignIn = () => ({ openSignInSheet });
