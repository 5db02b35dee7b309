import { useEffect, useRef, useState } from 'react';
import { useIsOnTop, usePresence } from '@/core/usePresence';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { lifecycle } from '@/platform/lifecycle';

/** Asked for once each time that the screen is entered. `onLateGrant`: the map was there before the permission. */
export function usePositionPermission(onLateGrant: () => void) {
  const isOnTop = useIsOnTop();
  const { isHere } = usePresence();
  const { checkPermission, requestPermission, permissionRequired, ...notice } = useKVPermissions();
  const [isGranted, setGranted] = useState(false);
  const grantLate = useRef(() => {});
  grantLate.current = () => {
    setGranted(true);
    onLateGrant();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: one question an entry; the phone's answers are the same from any draw
  useEffect(() => {
    if (!isOnTop || isGranted) return undefined;
    const isAllowed = async () => (await checkPermission('LOCATION')) === 'granted';
    const ask = async () => {
      if (await isAllowed()) return setGranted(true);
      const { status } = await requestPermission('LOCATION');
      if (status === 'granted') grantLate.current();
      else if (isHere())
        notice.setPermissionRequiredParams({ visible: true, serviceName: '대리 서비스를', permissionName: '위치' });
      return undefined;
    };
    void ask();
    // The user may have allowed it in the phone's settings.
    return lifecycle.on(async (state) => {
      if (state !== 'active' || !(await isAllowed())) return;
      grantLate.current();
      void notice.closePermissionModal(false);
    });
  }, [isOnTop, isGranted]);

  return { isGranted, isMissing: permissionRequired.visible, closeNotice: notice.closePermissionModal };
}
