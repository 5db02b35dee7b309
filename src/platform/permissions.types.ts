export type PermissionKey = 'CAMERA' | 'LOCATION' | 'ALBUM' | 'NOTIFICATIONS' | 'READ_SMS' | 'RECEIVE_SMS' | 'TRACKING';
/**
 * "limited": only some photos, or on Android a rough position. "blocked": the system does not ask again, and only its
 * settings help. "unavailable": the system has no such permission.
 */
export type PermissionAnswer = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export type Permissions = {
  /** Reads the permission without asking the user. */
  check(key: PermissionKey): Promise<PermissionAnswer>;
  /** Shows the system's question, if it may still be asked. */
  request(key: PermissionKey): Promise<PermissionAnswer>;
  /** Whether a question of `request` is open. On Android it pauses the app, as if the user had left. */
  isAsking(): boolean;
};
