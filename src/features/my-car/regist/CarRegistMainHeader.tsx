import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import type { MyCarRoutes } from '../routes';

export function CarRegistMainHeader(props: NativeStackHeaderProps) {
  const { sendEvent } = useAnalytics();
  const params = props.route.params as MyCarRoutes['CarRegistMain'];
  const close = () => {
    if (params?.isSignUpProcess) sendEvent('SIGN_UP_REGIST_CAR_CLOSE_BUTTON_CLICK');
    props.navigation.goBack();
  };
  return (
    <KVNavigationHeader {...props} hasGoBack={false} rightComponent={<KVNavigationToTopButton onPress={close} />} />
  );
}
