import { queryClient } from '@/api/queryClient';
import { isShown, push, type RouteName, type Routes, returnTo } from '@/core/navigation';

/** Opens the target of a link or shortcut: a tab in its place, another screen above the shown one. */
export function openScreen(name: RouteName, params?: object) {
  if (name === 'MainBottomTab') returnTo(name, params as Routes['MainBottomTab']);
  // The screen is shown already, but the notification with the link may announce something new on it.
  else if (isShown(name, params)) void queryClient.refetchQueries({ type: 'active' });
  else push(name, params as never);
}
