import { useEffect, useState } from 'react';
import { camera } from '@/platform/camera';
import { lifecycle } from '@/platform/lifecycle';
import { permissions } from '@/platform/permissions';

/** The state of the camera. "refused" becomes "ready" when the user has given the permission in the settings. */
export function useCameraState(isPermissionGranted: boolean) {
  const [hasCamera, setHasCamera] = useState(true);
  const [isGranted, setIsGranted] = useState(isPermissionGranted);

  useEffect(() => {
    camera.hasBackCamera().then(setHasCamera, () => setHasCamera(false));
  }, []);
  useEffect(() => {
    if (isGranted) return undefined;
    // Only checks the permission. A request would open the system's dialog, which pauses the app: when the app goes on,
    // it would request the permission again, without end.
    return lifecycle.on(async () => {
      if ((await permissions.check('CAMERA')) === 'granted') setIsGranted(true);
    });
  }, [isGranted]);

  if (!hasCamera) return 'missing';
  return isGranted ? 'ready' : 'refused';
}
