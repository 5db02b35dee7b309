import type { SkipProcess } from './navigation';
import { overlayHost } from './overlayHost';

type SignInAsked = {
  title: string;
  /** Where the sign-in leads. */
  skipProcess?: SkipProcess;
  /** When the person turns back instead. */
  onDismiss?: () => void;
};

export const DEFAULT_SIGN_IN_TITLE = '서비스 이용을 위해 로그인해주세요';

/** The sheet that asks to sign in, for rooms below the gates; others call `SignRequiredModal.open`. */
export const signInSheet = overlayHost<SignInAsked>();
