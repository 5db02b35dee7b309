import { push } from '@/core/navigation';
import { wish } from '@/core/wish';
import { permissions } from '@/platform/permissions';

/** Whether the camera may be used, asked for where it is not yet. */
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
