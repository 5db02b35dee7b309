import { useAnalytics } from '@/api/analytics/useAnalytics';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';

/** A header without a back button: the steps of the sign-up can only be closed. */
export function LoginSignUpAdditionalInfoHeader(props: KVNavigationHeaderProps) {
  const { sendEvent } = useAnalytics();
  const close = () => {
    sendEvent('SIGN_UP_ADDITIONAL_INFO_CLOSE_BUTTON_CLICK');
    props.navigation.goBack();
  };
  return (
    <KVNavigationHeader {...props} hasGoBack={false} rightComponent={<KVNavigationToTopButton onPress={close} />} />
  );
}
