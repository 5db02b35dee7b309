export type PermissionKey = 'CAMERA' | 'LOCATION' | 'ALBUM' | 'NOTIFICATIONS' | 'READ_SMS' | 'RECEIVE_SMS' | 'TRACKING';
/**
 * "limited": some photos only, or a rough position. "blocked": the system does not ask again, only its settings help.
 * "unavailable": this system has no such permission.
 */
export type PermissionAnswer = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export type Permissions = {
  /** Never shows anything. */
  check(key: PermissionKey): Promise<PermissionAnswer>;
  /** Shows the system's question where it still may be asked. */
  request(key: PermissionKey): Promise<PermissionAnswer>;
};
