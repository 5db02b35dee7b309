import { useEffect, useState } from 'react';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { lifecycle } from '@/platform/lifecycle';

/**
 * Whether the phone allows notifications: true until it has answered, and checked again whenever the user comes back to
 * the app.
 */
export function usePhoneNotifications() {
  const { hasNotificationPermission, checkPermission, openSettings } = useKVPermissions();
  const [isAllowed, setAllowed] = useState(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the functions are new in each draw, but do the same
  useEffect(() => {
    const showResult = (answer: Promise<boolean>) => void answer.then(setAllowed, () => {});
    // This also shows the system's question, if that may still be asked.
    showResult(hasNotificationPermission());
    // Only a check: the system's permission question leaves the app for a moment, and each return would ask again.
    const checkAgain = async () => (await checkPermission('NOTIFICATIONS')) === 'granted';
    return lifecycle.on((state) => state === 'active' && showResult(checkAgain()));
  }, []);
  return { isAllowed, openSettings };
}
