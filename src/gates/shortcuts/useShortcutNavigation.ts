import { useKVPermissions } from '@/design-system/useKVPermissions';
import { type NavigationType, openShortcut, type Shortcuts } from './openShortcut';

/**
 * Opens screens, tabs and partners' pages by the ids that banners, menus and web pages use. The screen that calls it
 * draws the notice about a refused permission from `permissionRequired`.
 */
export function useShortcutNavigation() {
  const prompts = useKVPermissions();
  const { permissionRequired, closePermissionModal } = prompts;
  /** For ids from banners and web pages, which may be any word. */
  const openNamedShortcut = (id: string, type: NavigationType, params?: object) =>
    openShortcut(id, type, params, prompts);
  const navigateByScreenTypes: <Type extends NavigationType>(
    id: Shortcuts[Type],
    type: Type,
    params?: object,
  ) => ReturnType<typeof openShortcut> = openNamedShortcut;
  return { navigateByScreenTypes, openNamedShortcut, permissionRequired, closePermissionModal };
}
