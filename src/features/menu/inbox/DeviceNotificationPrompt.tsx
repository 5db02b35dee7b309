import { useEffect, useState } from 'react';
import { appStorage } from '@/core/appStorage';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { useKVPermissions } from '@/design-system/useKVPermissions';

/** Storage key of the time when the user has chosen not to be asked again. */
const SILENCED_AT_KEY = 'notificationShutdownDate';
const SILENT_DAYS = 30;

async function isSilenced() {
  const silencedAt = await appStorage.getLocalStorageItem<string>(SILENCED_AT_KEY);
  if (!silencedAt) return false;
  if (dayjs(now()).isBefore(dayjs(silencedAt).add(SILENT_DAYS, 'day'))) return true;
  await appStorage.removeLocalStorageItem(SILENCED_AT_KEY);
  return false;
}

/** Asks the user, each time the inbox opens, to allow notifications on the phone. */
export function DeviceNotificationPrompt() {
  const { hasNotificationPermission, openSettings } = useKVPermissions();
  const [isOpen, setOpen] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: decided once, when the inbox opens
  useEffect(() => {
    let isMounted = true;
    const askIfNeeded = async () => {
      if (await isSilenced()) return;
      // This also shows the system's question, if that may still be asked.
      const isAllowed = await hasNotificationPermission();
      if (isMounted && !isAllowed) setOpen(true);
    };
    askIfNeeded().catch(() => {});
    return () => {
      isMounted = false;
    };
  }, []);
  const close = () => setOpen(false);
  return (
    <KVBaseModal
      visible={isOpen}
      title={'알림을 받기 위해서\n기기 알림을 켜주세요!'}
      desc="기기 알림이 꺼져있어요. 카브린의 할인, 이벤트, 혜택 마케팅 정보 알림 수신을 위해 기기 알림을 켜주세요."
      confirmTitle="기기 알림 켜기"
      onConfirmPress={() => openSettings().finally(close)}
      onClosePermanent={() => {
        close();
        appStorage.setLocalStorageItem(SILENCED_AT_KEY, now()).catch(() => {});
      }}
    />
  );
}
