import type { SkipProcess } from './navigation';
import { createOverlayHost } from './overlayHost';

type SignInSheetParams = {
  title: string;
  /** Where the user goes after the sign-in. Without it, the screen that is open now shows again. */
  skipProcess?: SkipProcess;
  /** Called when the user closes the sheet instead. */
  onDismiss?: () => void;
  /** What the user wanted to do: it is done after the sign-in, when the screen shows again. */
  onSignedIn?: () => unknown;
};

export const DEFAULT_SIGN_IN_TITLE = '서비스 이용을 위해 로그인해주세요';

/** The sheet that asks the user to sign in, for code below the gates. Others call `SignRequiredModal.open`. */
export const signInSheet = createOverlayHost<SignInSheetParams>();
