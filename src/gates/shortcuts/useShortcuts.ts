import { useEffect } from 'react';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { PERMISSION_NOTICE_BUTTONS } from '@/design-system/PermissionNotice';
import { links } from '@/platform/links';
import { useShortcutNavigation } from './useShortcutNavigation';

/** As `useShortcutNavigation`, but the notice about a refused permission shows in the global dialog. */
export function useShortcuts() {
  const { navigateByScreenTypes, openNamedShortcut, permissionRequired } = useShortcutNavigation();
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
  return { navigateByScreenTypes, openNamedShortcut };
}
