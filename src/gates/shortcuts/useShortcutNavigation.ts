import { useKVPermissions } from '@/design-system/useKVPermissions';
import { type NavigationType, openShortcut } from './openShortcut';

/**
 * Opens screens, tabs and partners' pages by the ids that banners, menus and web pages use. The screen that calls it
 * draws the notice about a refused permission from `permissionRequired`.
 */
export function useShortcutNavigation() {
  const asking = useKVPermissions();
  const { permissionRequired, closePermissionModal } = asking;
  const navigateByScreenTypes = (id: string, type: NavigationType, params?: object) =>
    openShortcut(id, type, params, asking);
  return { navigateByScreenTypes, permissionRequired, closePermissionModal };
}
