import { SignRequiredModal } from '@/gates/SignRequiredModal';

const openSignInSheet = (text = '로그인하고 내 차 관리 시작하세요') => SignRequiredModal.open(text);

/** The sign-in sheet of the car-management tab's sections. */
export const useSignIn = () => ({ openSignInSheet });
