import { useEffect, useRef, useState } from 'react';
import { useIsOnTop, useScreenStatus } from '@/core/useScreenStatus';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { lifecycle } from '@/platform/lifecycle';

/** Asks for the permission each time the user opens the screen. `onLateGrant`: it came after the map had loaded. */
export function usePositionPermission(onLateGrant: () => void) {
  const isOnTop = useIsOnTop();
  const { isStillOnTop } = useScreenStatus();
  const { checkPermission, requestPermission, permissionRequired, ...notice } = useKVPermissions();
  const [isGranted, setGranted] = useState(false);
  const grantLate = useRef(() => {});
  grantLate.current = () => {
    // On phones the question pauses the app: both its answer and the return to the app tell the same.
    if (isGranted) return;
    setGranted(true);
    onLateGrant();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once each time the screen opens, not after each draw
  useEffect(() => {
    if (!isOnTop || isGranted) return undefined;
    const isAllowed = async () => (await checkPermission('LOCATION')) === 'granted';
    const ask = async () => {
      if (await isAllowed()) return setGranted(true);
      const { status } = await requestPermission('LOCATION');
      if (status === 'granted') grantLate.current();
      else if (isStillOnTop())
        notice.setPermissionRequiredParams({ visible: true, serviceName: '대리 서비스를', permissionName: '위치' });
      return undefined;
    };
    void ask();
    // The user may have given the permission in the phone's settings.
    return lifecycle.on(async (state) => {
      if (state !== 'active' || !(await isAllowed())) return;
      grantLate.current();
      void notice.closePermissionModal(false);
    });
  }, [isOnTop, isGranted]);

  return { isGranted, isMissing: permissionRequired.visible, closeNotice: notice.closePermissionModal };
}
