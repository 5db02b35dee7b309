export type System = {
  readonly os: 'android' | 'ios';
  /** Android's API level; 0 elsewhere. */
  readonly apiLevel: number;
  readonly appVersion: string;
  readonly buildNumber: string;
  /** The app's identifier, which Android's notifications name as their sender. */
  readonly packageName: string;
};
