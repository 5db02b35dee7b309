import { useEffect, useRef, useState } from 'react';
import { lifecycle } from '@/platform/lifecycle';
import { heldPermission } from '../auto-entry/permissions';
import type { useAutoWrite } from '../auto-entry/useAutoWrite';

type Asked = 'NOTIFICATION' | 'READ_NOTIFICATION';

/**
 * The switch needs two permissions, and one of them is given on a page of the system: whoever comes back from there with
 * it finds the switch on, whoever comes without it is told what is missing.
 */
export function useNoticeSwitch(auto: ReturnType<typeof useAutoWrite>) {
  const { autoWriteOnOffSetting, setAutoWriteOnOff } = auto;
  const pending = useRef<Asked>(undefined);
  const [missing, setMissing] = useState<Asked>();

  const ask = (kind: Asked) => {
    pending.current = kind;
    return auto.requestAutoWritePermission(kind);
  };

  const toggle = async () => {
    const { NOTIFICATION, READ_NOTIFICATION } = await auto.getCurrentPermission();
    if (!NOTIFICATION) return ask('NOTIFICATION');
    if (!READ_NOTIFICATION) return ask('READ_NOTIFICATION');
    return setAutoWriteOnOff({ NOTIFICATION: !autoWriteOnOffSetting.NOTIFICATION });
  };

  const look = useRef(async () => {});
  look.current = async () => {
    const kind = pending.current;
    pending.current = undefined;
    if (!kind) return;
    // Asking here would lead out of the app again, and back, without end.
    const isGiven = (await heldPermission())[kind];
    if (!isGiven) setMissing(kind);
    else if (kind === 'READ_NOTIFICATION') await setAutoWriteOnOff({ NOTIFICATION: true });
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
    if (missing === 'READ_NOTIFICATION') pending.current = missing;
    return missing && auto.openPermissionSetting(missing);
  };
  return { toggle, missing, closeMissing, openSetting };
}
