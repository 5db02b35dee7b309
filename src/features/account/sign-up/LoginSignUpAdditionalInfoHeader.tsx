import { useAnalytics } from '@/api/analytics/useAnalytics';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';

/** The header of the last step of a sign-up. No earlier step is open below it, so going back leaves the sign-up. */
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
