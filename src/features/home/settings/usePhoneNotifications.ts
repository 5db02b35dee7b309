import { useEffect, useState } from 'react';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { lifecycle } from '@/platform/lifecycle';

/** Whether the phone allows notifications; checked again whenever the user comes back to the app. */
export function usePhoneNotifications() {
  const { hasNotificationPermission, checkPermission, openSettings } = useKVPermissions();
  const [isAllowed, setAllowed] = useState(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the functions are new in each draw, but do the same
  useEffect(() => {
    const show = (answer: Promise<boolean>) => void answer.then(setAllowed, () => {});
    show(hasNotificationPermission());
    // Only a check: asking for the permission leaves the app for a moment, and the return would ask again without end.
    const look = async () => (await checkPermission('NOTIFICATIONS')) === 'granted';
    return lifecycle.on((state) => state === 'active' && show(look()));
  }, []);
  return { isAllowed, openSettings };
}
