import { useUser } from '@/core/atoms';
import { push, type RouteName, type Routes } from '@/core/navigation';
import { customizeRoutes, customizeRoutesWithReset, resetRoutesToTab, resetRoutesToTop } from './resets';
import { SignRequiredModal } from './SignRequiredModal';

/** Functions that replace all routes, to end or continue a flow, and a `push` that asks for the sign-in first. */
export function useCustomRouteNavigation() {
  const { isSignedIn } = useUser();
  const navigateWithAuthentication = <Name extends RouteName>(name: Name, params: Routes[Name]) => {
    if (isSignedIn) push(name, params as never);
    else SignRequiredModal.open('로그인하고 내 차 관리 시작하세요');
  };
  return { resetRoutesToTop, resetRoutesToTab, customizeRoutesWithReset, customizeRoutes, navigateWithAuthentication };
}
