import { push } from '@/core/navigation';
import { openWhenReady } from '@/core/openWhenReady';
import { permissions } from '@/platform/permissions';

/** Whether the camera may be used. If the user has not decided yet, the phone asks. */
async function checkCameraPermission() {
  if ((await permissions.check('CAMERA')) === 'granted') return true;
  return (await permissions.request('CAMERA')) === 'granted';
}

/** Starts the registration of a card. The scanner also opens without the permission, and then explains that. */
export const openCardScanner = () =>
  openWhenReady(async (isWanted) => {
    const isPermissionGranted = await checkCameraPermission();
    if (isWanted()) push('AutomationOcr', { isPermissionGranted });
  });
