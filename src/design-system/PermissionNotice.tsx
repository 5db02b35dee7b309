import { KVBaseModal } from './KVBaseModal';
import type { useKVPermissions } from './useKVPermissions';

export const PERMISSION_NOTICE_BUTTONS = { cancelTitle: '다음에', confirmTitle: '지금 설정하기' };

type Props = Pick<ReturnType<typeof useKVPermissions>, 'permissionRequired' | 'closePermissionModal'>;

/** Names the permission that a service needs, and leads to the system's settings. */
export const PermissionNotice = ({ permissionRequired, closePermissionModal }: Props) => (
  <KVBaseModal
    {...permissionRequired}
    {...PERMISSION_NOTICE_BUTTONS}
    onCancelPress={() => closePermissionModal(false)}
    onConfirmPress={() => closePermissionModal(true)}
  />
);
