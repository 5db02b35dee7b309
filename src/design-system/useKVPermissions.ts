import { useState } from 'react';
import { getFcmToken } from '@/core/pushToken';
import { links } from '@/platform/links';
import { permissions } from '@/platform/permissions';
import type { PermissionAnswer, PermissionKey } from '@/platform/permissions.types';
import { push } from '@/platform/push';
import { system } from '@/platform/system';

/** The permissions' names in the phones' settings. */
const NAMES: Record<PermissionKey, string> = {
  CAMERA: '카메라',
  LOCATION: '위치',
  ALBUM: '사진앨범',
  NOTIFICATIONS: '알림',
  READ_SMS: 'SMS',
  RECEIVE_SMS: 'SMS',
  TRACKING: '추적',
};

/** The title has two blanks before "위해": that is its given wording. */
const REQUIRE_PERMISSION_MODAL_TEXT = {
  frontPart: ' 위해\n카브린이 ',
  rearPart: '에\n접근하도록 허용해 주세요',
  desc: '(설정 > 앱 정보 > 카브린 > 권한 > \n',
};

/** The closed notice about a refused permission. */
const PERMISSION_DENIED_MODAL_DEFAULT_VALUE = { visible: false, title: '', desc: '' };

/**
 * Some photos of the album count as granted, and so does a rough position: it is enough for what is nearby. Who needs the
 * exact one asks `platform/permissions`.
 */
const statusOf = (answer: PermissionAnswer) => (answer === 'limited' ? 'granted' : answer);

const checkPermission = async (key: PermissionKey) => statusOf(await permissions.check(key));

export async function requestPermission(key: PermissionKey) {
  // Android would ask for the exact position each time.
  const isRough = key === 'LOCATION' && (await permissions.check(key)) === 'limited';
  return { permission: key, name: NAMES[key], status: isRough ? 'granted' : statusOf(await permissions.request(key)) };
}

/** Only iOS asks whether the app may track its user. */
async function requestInitPermissions() {
  if (system.os === 'ios') await permissions.request('TRACKING');
}

/** Whether notifications are allowed. First shows the system's question, if that may still be asked. */
const hasNotificationPermission = () => push.requestPermission();

/**
 * The app's permissions. Only "granted" means yes. The screen draws the notice about a refused one, from
 * `permissionRequired`.
 */
export function useKVPermissions() {
  const [permissionRequired, setPermissionRequired] = useState(PERMISSION_DENIED_MODAL_DEFAULT_VALUE);

  /** `serviceName` ends in an object particle ("프로필 사진 설정을"); `permissionName` may join several by ", ". */
  const setPermissionRequiredParams = (params: { visible: boolean; serviceName: string; permissionName: string }) => {
    const { frontPart, rearPart, desc } = REQUIRE_PERMISSION_MODAL_TEXT;
    setPermissionRequired({
      visible: params.visible,
      title: `${params.serviceName} ${frontPart}${params.permissionName}${rearPart}`,
      desc: `${desc}${params.permissionName})`,
    });
  };

  const closePermissionModal = async (opensSettings: boolean) => {
    try {
      if (opensSettings) await links.openSettings();
    } finally {
      setPermissionRequired(PERMISSION_DENIED_MODAL_DEFAULT_VALUE);
    }
  };

  return {
    permissionRequired,
    setPermissionRequiredParams,
    closePermissionModal,
    requestInitPermissions,
    checkPermission,
    requestPermission,
    openSettings: links.openSettings,
    hasNotificationPermission,
    getFcmToken,
  };
}
