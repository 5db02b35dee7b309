import { useEffect, useState } from 'react';
import { camera } from '@/platform/camera';
import { lifecycle } from '@/platform/lifecycle';
import { permissions } from '@/platform/permissions';

/** "refused" turns to "ready" when the user comes back from the settings with the permission. */
export function useCameraState(isPermissionGranted: boolean) {
  const [hasCamera, setHasCamera] = useState(true);
  const [isGranted, setIsGranted] = useState(isPermissionGranted);

  useEffect(() => {
    camera.hasBackCamera().then(setHasCamera, () => setHasCamera(false));
  }, []);
  useEffect(() => {
    if (isGranted) return undefined;
    // Only looks: the system's question takes the app to the background and back, and would follow itself for ever.
    return lifecycle.on(async () => {
      if ((await permissions.check('CAMERA')) === 'granted') setIsGranted(true);
    });
  }, [isGranted]);

  if (!hasCamera) return 'missing';
  return isGranted ? 'ready' : 'refused';
}
