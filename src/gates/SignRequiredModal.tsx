import { useAnalytics } from '@/api/analytics/useAnalytics';
import { DEFERRED_DEEP_LINK_PATH_SIGN_REQUIRED, state } from '@/core/atoms';
import { returnTo, type SkipProcess } from '@/core/navigation';
import { DEFAULT_SIGN_IN_TITLE, signInSheet } from '@/core/signInSheet';
import { useOverlayItem } from '@/design-system/overlay/useOverlayItem';
import { GateSheet } from './GateSheet';
import { keepStep } from './stepAfterSignIn';

/** Asks the user to sign in. Mounted once; `SignRequiredModal.open` reaches it from anywhere. */
export function SignRequiredModal() {
  const { item, hide } = useOverlayItem(signInSheet);
  const { sendEvent } = useAnalytics();
  if (!item) return null;
  const { title, skipProcess, onDismiss, onSignedIn } = item;
  /** For the analytics, every sheet with this title is a step on the way to buying a car. */
  const isPurchase = title === DEFAULT_SIGN_IN_TITLE;
  return (
    <GateSheet
      title={title}
      description="3초면 회원가입 할 수 있어요"
      buttonText="로그인하기"
      onButtonPress={() => {
        if (isPurchase) sendEvent('NEW_CAR_LOGIN_CLICK');
      }}
      onClose={(reason) => {
        // Counts every closing of the sheet, also the one by its button.
        if (isPurchase) sendEvent('NEW_CAR_LOGIN_EXIT_CLICK');
        hide();
        if (reason === 'button') {
          sendEvent('SIGN_IN_MODAL_CLICK');
          keepStep(onSignedIn);
          returnTo('LoginSelectType', { skipProcess });
        } else {
          state.set(DEFERRED_DEEP_LINK_PATH_SIGN_REQUIRED, '');
          onDismiss?.();
        }
      }}
    />
  );
}

/**
 * After the sign-in, the screen from which the sheet was opened shows again as it was, unless `skipProcess` names another
 * one. `onDismiss`: called when the user closes the sheet instead. For a tap that should then go on: `withSignIn`.
 */
SignRequiredModal.open = (
  title = DEFAULT_SIGN_IN_TITLE,
  skipProcess?: SkipProcess,
  onDismiss?: () => void,
  onSignedIn?: () => unknown,
) => signInSheet.open({ title, skipProcess, onDismiss, onSignedIn });
