import { push } from '@/core/navigation';
import { wish } from '@/core/wish';
import { permissions } from '@/platform/permissions';

/** Whether the camera may be used. The phone asks the user where that is open. */
async function checkCameraPermission() {
  if ((await permissions.check('CAMERA')) === 'granted') return true;
  return (await permissions.request('CAMERA')) === 'granted';
}

/** The way into a card's registration. The scanner opens without the permission too, and says so. */
export const openCardScanner = () =>
  wish(async (isWanted) => {
    const isPermissionGranted = await checkCameraPermission();
    if (isWanted()) push('AutomationOcr', { isPermissionGranted });
  });
