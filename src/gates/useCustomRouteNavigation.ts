import { push, type RouteName, type Routes } from '@/core/navigation';
import { customizeRoutes, customizeRoutesWithReset, resetRoutesToTab, resetRoutesToTop } from './resets';
import { withSignIn } from './withSignIn';

/** Functions that replace all routes, to end or continue a flow, and a `push` that asks for the sign-in first. */
export function useCustomRouteNavigation() {
  const navigateWithAuthentication = <Name extends RouteName>(name: Name, params: Routes[Name]) => {
    withSignIn(() => push(name, params as never), '로그인하고 내 차 관리 시작하세요');
  };
  return { resetRoutesToTop, resetRoutesToTab, customizeRoutesWithReset, customizeRoutes, navigateWithAuthentication };
}
