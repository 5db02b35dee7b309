export type PermissionKey = 'CAMERA' | 'LOCATION' | 'ALBUM' | 'NOTIFICATIONS' | 'READ_SMS' | 'RECEIVE_SMS' | 'TRACKING';
/** "limited": some photos only. "blocked": the system does not ask again, only its settings help. */
export type PermissionAnswer = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export type Permissions = {
  check(key: PermissionKey): Promise<PermissionAnswer>;
  request(key: PermissionKey): Promise<PermissionAnswer>;
};
