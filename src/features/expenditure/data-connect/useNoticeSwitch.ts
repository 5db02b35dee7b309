import { useEffect, useRef, useState } from 'react';
import { lifecycle } from '@/platform/lifecycle';
import { checkPermissions } from '../auto-entry/permissions';
import type { useAutoWrite } from '../auto-entry/useAutoWrite';

/**
 * The switch for payment notices needs two permissions. The system asks for the first. The second is given on a page of
 * its settings: when the user comes back with it, the switch turns on, else a dialog says what is missing.
 */
export function useNoticeSwitch(autoWrite: ReturnType<typeof useAutoWrite>) {
  const { autoWriteOnOffSetting, setAutoWriteOnOff } = autoWrite;
  /** The user was sent to the settings page for the second permission and has not come back yet. */
  const isAtAccessPage = useRef(false);
  const [missingPermission, setMissingPermission] = useState<'NOTIFICATION' | 'READ_NOTIFICATION'>();

  const toggle = async () => {
    // This call asks the user for the first permission.
    const { NOTIFICATION, READ_NOTIFICATION } = await autoWrite.getCurrentPermission();
    if (!NOTIFICATION) return setMissingPermission('NOTIFICATION');
    if (READ_NOTIFICATION) return setAutoWriteOnOff({ NOTIFICATION: !autoWriteOnOffSetting.NOTIFICATION });
    isAtAccessPage.current = true;
    return autoWrite.requestAutoWritePermission('READ_NOTIFICATION');
  };

  const checkAccess = useRef(async () => {});
  checkAccess.current = async () => {
    if (!isAtAccessPage.current) return;
    isAtAccessPage.current = false;
    // Only checks: to ask again would lead back to the settings page, and so on without end.
    if ((await checkPermissions()).READ_NOTIFICATION) await setAutoWriteOnOff({ NOTIFICATION: true });
    else setMissingPermission('READ_NOTIFICATION');
  };
  useEffect(() => {
    let previousState = lifecycle.state;
    return lifecycle.on((appState) => {
      if (appState === 'active' && previousState !== 'active') checkAccess.current().catch(() => {});
      previousState = appState;
    });
  }, []);

  const closeDialog = () => setMissingPermission(undefined);
  const openSetting = () => {
    closeDialog();
    isAtAccessPage.current = missingPermission === 'READ_NOTIFICATION';
    return missingPermission && autoWrite.openPermissionSetting(missingPermission);
  };
  return { toggle, missingPermission, closeDialog, openSetting };
}
