export type System = {
  readonly os: 'android' | 'ios';
  /** Android's API level; 0 elsewhere. */
  readonly apiLevel: number;
  readonly appVersion: string;
  readonly buildNumber: string;
  /** Identifier of the installed package, as notifications name their sender. */
  readonly packageName: string;
};
