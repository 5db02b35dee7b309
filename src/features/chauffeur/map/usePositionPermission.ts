import { useEffect, useRef, useState } from 'react';
import { useIsOnTop, useScreenStatus } from '@/core/useScreenStatus';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { lifecycle } from '@/platform/lifecycle';

/**
 * Asks for the position permission each time the user opens the screen. `onLateGrant`: called if the user gives it now,
 * after the map has loaded without it.
 */
export function usePositionPermission({ onLateGrant }: { onLateGrant: () => void }) {
  const isOnTop = useIsOnTop();
  const { isStillOnTop } = useScreenStatus();
  const { checkPermission, requestPermission, permissionRequired, ...notice } = useKVPermissions();
  const [isGranted, setGranted] = useState(false);
  const handleLateGrant = useRef(() => {});
  handleLateGrant.current = () => {
    // On phones the system's question pauses the app. The answer and the return to the app both call this function.
    if (isGranted) return;
    setGranted(true);
    onLateGrant();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once each time the screen opens, not after each draw
  useEffect(() => {
    if (!isOnTop || isGranted) return undefined;
    const isAllowed = async () => (await checkPermission('LOCATION')) === 'granted';
    const askForPermission = async () => {
      if (await isAllowed()) return setGranted(true);
      const { status } = await requestPermission('LOCATION');
      if (status === 'granted') handleLateGrant.current();
      else if (isStillOnTop())
        notice.setPermissionRequiredParams({ visible: true, serviceName: '대리 서비스를', permissionName: '위치' });
      return undefined;
    };
    void askForPermission();
    // The user may have given the permission in the phone's settings.
    return lifecycle.on(async (state) => {
      if (state !== 'active' || !(await isAllowed())) return;
      handleLateGrant.current();
      const opensSettings = false;
      void notice.closePermissionModal(opensSettings);
    });
  }, [isOnTop, isGranted]);

  // iPhones take back a permission that was given once when the user leaves the app. Then the effect above asks again.
  useEffect(() => {
    if (!isOnTop || !isGranted) return undefined;
    const checkAgain = async () => setGranted((await checkPermission('LOCATION')) === 'granted');
    void checkAgain();
    return lifecycle.on((state) => void (state === 'active' && checkAgain()));
  }, [isOnTop, isGranted, checkPermission]);

  return {
    isGranted,
    isPermissionNoticeOpen: permissionRequired.visible,
    closePermissionNotice: ({ opensSettings }: { opensSettings: boolean }) =>
      notice.closePermissionModal(opensSettings),
  };
}
