import { autoEntry } from '@/platform/autoEntry';
import { links } from '@/platform/links';
import { permissions } from '@/platform/permissions';
import { push } from '@/platform/push';

/** The permissions to show notifications, to read those of other apps, and to read text messages. */
type AutoWritePermission = 'NOTIFICATION' | 'READ_NOTIFICATION' | 'READ_SMS';

const SMS_PERMISSIONS = ['READ_SMS', 'RECEIVE_SMS'] as const;

/** The permissions that the app has, without asking the user. */
export async function checkPermissions(): Promise<Record<AutoWritePermission, boolean>> {
  const [READ_NOTIFICATION, notifications, ...sms] = await Promise.all([
    autoEntry.hasNoticeAccess(),
    permissions.check('NOTIFICATIONS'),
    ...SMS_PERMISSIONS.map(permissions.check),
  ]);
  return { READ_NOTIFICATION, NOTIFICATION: notifications === 'granted', READ_SMS: sms.includes('granted') };
}

/** The permissions that the app has. First asks the user to allow notifications, if the system still lets it ask. */
export async function getCurrentPermission() {
  await push.requestPermission();
  return checkPermissions();
}

/** Opens the system's page for the permission. `checkPermissions` tells afterwards what the user has chosen. */
export const openPermissionSetting = (kind: AutoWritePermission) =>
  kind === 'READ_NOTIFICATION' ? autoEntry.openNoticeAccessPage() : links.openSettings();

/** Asks for a missing permission. For reading notifications the system has no question, only a settings page. */
export async function requestAutoWritePermission(kind: AutoWritePermission) {
  // This call already asks for the permission to show notifications.
  if ((await getCurrentPermission())[kind]) return;
  if (kind === 'READ_NOTIFICATION') await openPermissionSetting(kind);
  if (kind === 'READ_SMS') for (const permission of SMS_PERMISSIONS) await permissions.request(permission);
}
