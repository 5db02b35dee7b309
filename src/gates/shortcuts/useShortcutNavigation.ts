import { useEffect } from 'react';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { PERMISSION_NOTICE_BUTTONS } from '@/design-system/PermissionNotice';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { links } from '@/platform/links';
import { type NavigationType, openShortcut, type Shortcuts } from './openShortcut';

/** Opens screens, tabs and partners' pages by the ids that banners, menus and web pages use. */
export function useShortcutNavigation() {
  const prompts = useKVPermissions();
  const { permissionRequired } = prompts;
  // `visible` stays true after the first refusal. Each further one brings a new object, and this effect runs again.
  useEffect(() => {
    const { visible, title, desc } = permissionRequired;
    if (!visible) return;
    GlobalBaseModal.open({
      title,
      desc,
      ...PERMISSION_NOTICE_BUTTONS,
      onConfirmPress: links.openSettings,
    });
  }, [permissionRequired]);
  /** For ids from banners and web pages, which may be any word. */
  const openNamedShortcut = (id: string, type: NavigationType, params?: object) =>
    openShortcut(id, type, params, prompts);
  const navigateByScreenTypes: <Type extends NavigationType>(
    id: Shortcuts[Type],
    type: Type,
    params?: object,
  ) => ReturnType<typeof openShortcut> = openNamedShortcut;
  return { navigateByScreenTypes, openNamedShortcut };
}
