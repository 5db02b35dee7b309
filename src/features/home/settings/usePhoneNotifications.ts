import { useEffect, useState } from 'react';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { lifecycle } from '@/platform/lifecycle';

/** Whether the phone lets notifications through; looked at again whenever the person comes back to the app. */
export function usePhoneNotifications() {
  const { hasNotificationPermission, openSettings } = useKVPermissions();
  const [isAllowed, setAllowed] = useState(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it reads the phone, whose answer is the same from any draw
  useEffect(() => {
    const look = () => void hasNotificationPermission().then(setAllowed, () => {});
    look();
    return lifecycle.on((state) => state === 'active' && look());
  }, []);
  return { isAllowed, openSettings };
}
