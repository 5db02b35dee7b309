import { StackActions } from '@react-navigation/native';
import { useState } from 'react';
import { IS_SIGN_UP_PROCESS, state } from '@/core/atoms';
import { navigator, openRoutes, returnTo } from '@/core/navigation';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';

/** Leads to the sign-up's last step during a sign-up, else back to the tabs. */
function leaveRegistration() {
  // A link to a tab ends a sign-up too: it closes the last step, which lies below the registration.
  const isStepOpen = openRoutes().some(({ name }) => name === 'LoginSignUpAdditionalInfo');
  const isSignUp = state.get(IS_SIGN_UP_PROCESS) && isStepOpen;
  state.set(IS_SIGN_UP_PROCESS, false);
  if (isSignUp) returnTo('LoginSignUpAdditionalInfo');
  else navigator.dispatch(StackActions.popToTop());
}

/**
 * The header of the registration's steps. Its arrow goes one step back, its X asks before it leaves the registration.
 */
export function CarRegistBaseHeaderWithModal(props: KVNavigationHeaderProps) {
  const [isAsking, setAsking] = useState(false);
  return (
    <>
      <KVNavigationHeader {...props} rightComponent={<KVNavigationToTopButton onPress={() => setAsking(true)} />} />
      <KVBaseModal
        visible={isAsking}
        title="차량 등록을 정말 그만하시나요?"
        desc="차량 등록을 하고 카브린의 다양한 서비스와 혜택을 경험해보세요!"
        cancelTitle="그만하기"
        onCancelPress={() => {
          setAsking(false);
          leaveRegistration();
        }}
        confirmTitle="계속하기"
        onConfirmPress={() => setAsking(false)}
      />
    </>
  );
}
