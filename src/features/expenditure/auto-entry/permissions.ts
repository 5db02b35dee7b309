import { autoEntry } from '@/platform/autoEntry';
import { links } from '@/platform/links';
import { permissions } from '@/platform/permissions';
import { push } from '@/platform/push';

/** Showing notifications, reading those of other apps, and reading text messages. */
type AutoWritePermission = 'NOTIFICATION' | 'READ_NOTIFICATION' | 'READ_SMS';

const SMS = ['READ_SMS', 'RECEIVE_SMS'] as const;

/** Shows nothing. */
export async function heldPermission(): Promise<Record<AutoWritePermission, boolean>> {
  const [READ_NOTIFICATION, notifications, ...sms] = await Promise.all([
    autoEntry.noticeAccess(),
    permissions.check('NOTIFICATIONS'),
    ...SMS.map(permissions.check),
  ]);
  return { READ_NOTIFICATION, NOTIFICATION: notifications === 'granted', READ_SMS: sms.includes('granted') };
}

/** Asks first whether the app may show notifications, where the system still allows the question. */
export async function getCurrentPermission() {
  await push.requestPermission();
  return heldPermission();
}

/** Leads to where the person can allow it. What they did there, only `getCurrentPermission` tells. */
export const openPermissionSetting = (kind: AutoWritePermission) =>
  kind === 'READ_NOTIFICATION' ? autoEntry.openNoticeAccessPage() : links.openSettings();

/** Asks for what is missing; the system has no question for reading notifications, only a page. */
export async function requestAutoWritePermission(kind: AutoWritePermission) {
  if ((await getCurrentPermission())[kind]) return;
  if (kind === 'READ_NOTIFICATION') await openPermissionSetting(kind);
  if (kind === 'NOTIFICATION') await permissions.request('NOTIFICATIONS');
  if (kind === 'READ_SMS') for (const one of SMS) await permissions.request(one);
}
