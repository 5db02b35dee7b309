import { queryClient } from '@/api/queryClient';
import { isTopScreen, openRoutes, push, type RouteName, type Routes, returnTo } from '@/core/navigation';

/**
 * Screens that turn to other content when they are on top already: those with tabs, and the radio's page, which follows
 * the one player. A second one above it would show the same episode.
 */
const TURNING_SCREENS: RouteName[] = ['ContentsTab', 'NewCarHistoryTab', 'ContentsDetailRadio'];
const canTurn = (name: RouteName) => TURNING_SCREENS.includes(name) && openRoutes().at(-1)?.name === name;

/**
 * Opens the target of a link or shortcut: a tab in its place, another screen above the shown one. A screen that already
 * shows the target, with the same parameters, does not open again. So a screen on which the user can turn to other
 * content must put that content into its own parameters with `setParams`.
 */
export function openScreen(name: RouteName, params?: object) {
  if (name === 'MainBottomTab') returnTo(name, params as Routes['MainBottomTab']);
  else if (isTopScreen(name, params) || canTurn(name)) {
    // If the screen has tabs, the user may have turned to another one: goes back to the one that the link names.
    returnTo(name, params as never);
    // The notification with the link may announce something new on the screen.
    void queryClient.refetchQueries({ type: 'active' });
  } else push(name, params as never);
}
