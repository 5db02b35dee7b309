import { SignRequiredModal } from '@/gates/SignRequiredModal';

/** `step`: what the user wanted, which runs after the sign-in. */
const openSignInSheet = (text = '로그인하고 내 차 관리 시작하세요', step?: () => unknown) =>
  SignRequiredModal.open(text, undefined, undefined, step);

/** Opens the sign-in sheet with the words of the car-management tab. */
export const useSignIn = () => ({ openSignInSheet });
