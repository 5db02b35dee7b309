import { useUser } from '@/core/atoms';
import { push, type RouteName, type Routes } from '@/core/navigation';
import { customizeRoutes, customizeRoutesWithReset, resetRoutesToTab, resetRoutesToTop } from './resets';
import { SignRequiredModal } from './SignRequiredModal';

/** The ways in which flows end or go on by building the root stack anew, and the sign-in gate for a plain push. */
export function useCustomRouteNavigation() {
  const { isSignedIn } = useUser();
  const navigateWithAuthentication = <Name extends RouteName>(name: Name, params: Routes[Name]) => {
    if (isSignedIn) push(name, params as never);
    else SignRequiredModal.open('로그인하고 내 차 관리 시작하세요');
  };
  return { resetRoutesToTop, resetRoutesToTab, customizeRoutesWithReset, customizeRoutes, navigateWithAuthentication };
}
