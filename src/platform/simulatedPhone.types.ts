import type { RemoteControl } from './audio.types';
import type { PostedNotice } from './autoEntry.types';
import type { PermissionAnswer, PermissionKey } from './permissions.types';
import type { PhonePlace } from './position.types';
import type { PushMessage } from './push.types';
import type { System } from './system.types';

/** What the simulated update service does. */
type UpdateScript = {
  /** Id of the published package. */
  id: string;
  fails?: 'check' | 'download' | 'restart';
  /** Offers the package again after the restart, as a broken installation does. */
  alwaysPending?: boolean;
  /** Milliseconds of the download; 1000 by default. */
  downloadMs?: number;
};

/** The phone that a browser simulates. */
export type SimulatedPhone = {
  system: System;
  /** Answers to permission questions. Without an answer the browser is asked for camera and position. */
  permissions: Partial<Record<PermissionKey, PermissionAnswer>>;
  /** Null: the position cannot be found. Absent: the browser's own. */
  position?: PhonePlace | null;
  /** Schemes of the other installed apps. */
  installed: string[];
  hasCamera: boolean;
  update: UpdateScript | null;
  launchMessage: PushMessage | null;
  pushToken: string | null;
  /** Whether the app may read other apps' notifications. */
  hasNoticeAccess: boolean;
};

export type TrackedCall = {
  tracker: 'attribution' | 'product' | 'usage' | 'marketingPush';
  call: string;
  /** An event's name or token, or an id. */
  name?: string | null;
  values?: Record<string, string | number | boolean | null>;
};

/** What the app has done with the phone: lists of calls, oldest first, and the present state of its parts. */
export type PhoneRecord = {
  opened: string[];
  shared: string[];
  saved: { address: string; name: string }[];
  tracked: TrackedCall[];
  statusBar: 'light' | 'dark';
  launchScreen: 'shown' | 'hidden';
  torch: 'on' | 'off';
};

/**
 * `window.__platform`: a test or the browser's console controls the simulated phone through it. `set` also keeps its
 * values in `localStorage.platform`: the app reads them when it starts again.
 */
export type PhoneControls = {
  set(changes: Partial<Omit<SimulatedPhone, 'system'>> & { system?: Partial<System> }): void;
  readonly phone: Readonly<SimulatedPhone>;
  readonly record: PhoneRecord;
  /** Sends a link to the running app; without a scheme it gets the app's. */
  link(address: string): void;
  /** Opens a notification while the app runs. */
  push(message: Partial<PushMessage>): void;
  /** Posts a notification of another app; resolves when the app's automatic entry has handled it. */
  notice(notice: Partial<PostedNotice>): Promise<void>;
  /** Holds a text in front of the camera. */
  text(text: string): void;
  /** Presses a control of the lock screen. */
  remote(control: RemoteControl): void;
  background(): void;
  foreground(): void;
  back(): void;
};

declare global {
  interface Window {
    __platform?: PhoneControls;
  }
}
