import { useEffect, useRef, useState } from 'react';
import { lifecycle } from '@/platform/lifecycle';
import { heldPermission } from '../auto-entry/permissions';
import type { useAutoWrite } from '../auto-entry/useAutoWrite';

/**
 * The switch for payment notices needs two permissions. The system asks for the first. The second is given on a page of
 * its settings: when the user comes back with it, the switch turns on, else a dialog says what is missing.
 */
export function useNoticeSwitch(auto: ReturnType<typeof useAutoWrite>) {
  const { autoWriteOnOffSetting, setAutoWriteOnOff } = auto;
  const isAway = useRef(false);
  const [missing, setMissing] = useState<'NOTIFICATION' | 'READ_NOTIFICATION'>();

  const toggle = async () => {
    const { NOTIFICATION, READ_NOTIFICATION } = await auto.getCurrentPermission();
    if (!NOTIFICATION) return setMissing('NOTIFICATION');
    if (READ_NOTIFICATION) return setAutoWriteOnOff({ NOTIFICATION: !autoWriteOnOffSetting.NOTIFICATION });
    isAway.current = true;
    return auto.requestAutoWritePermission('READ_NOTIFICATION');
  };

  const look = useRef(async () => {});
  look.current = async () => {
    if (!isAway.current) return;
    isAway.current = false;
    // Only a check: a question would leave the app again, and so on without end.
    if ((await heldPermission()).READ_NOTIFICATION) await setAutoWriteOnOff({ NOTIFICATION: true });
    else setMissing('READ_NOTIFICATION');
  };
  useEffect(() => {
    let before = lifecycle.state;
    return lifecycle.on((now) => {
      if (now === 'active' && before !== 'active') look.current().catch(() => {});
      before = now;
    });
  }, []);

  const closeMissing = () => setMissing(undefined);
  const openSetting = () => {
    closeMissing();
    isAway.current = missing === 'READ_NOTIFICATION';
    return missing && auto.openPermissionSetting(missing);
  };
  return { toggle, missing, closeMissing, openSetting };
}
