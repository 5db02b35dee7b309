import type { RemoteControl } from './audio.types';
import type { PostedNotice } from './autoEntry.types';
import type { PermissionAnswer, PermissionKey } from './permissions.types';
import type { Place } from './position.types';
import type { PushMessage } from './push.types';
import type { System } from './system.types';

/** What the update service in the browser answers. */
type UpdateScript = {
  /** Id of the published package. */
  id: string;
  fails?: 'check' | 'download' | 'restart';
  /** Offers the package again after the restart, as a broken installation does. */
  alwaysPending?: boolean;
  /** Milliseconds that the download takes; 1000 unless told otherwise. */
  takes?: number;
};

/** The phone that the browser poses as. */
export type PosedPhone = {
  system: System;
  /** Answers to give without asking anybody. A key without one: the browser is asked for camera and position. */
  permissions: Partial<Record<PermissionKey, PermissionAnswer>>;
  /** Null: it cannot be had. Absent: the browser's own. */
  position?: Place | null;
  /** Schemes of other apps that take an address. */
  installed: string[];
  hasCamera: boolean;
  update: UpdateScript | null;
  launchMessage: PushMessage | null;
  pushToken: string | null;
  /** Whether the app may read other apps' notifications. */
  noticeAccess: boolean;
};

export type TrackedCall = {
  tracker: 'attribution' | 'product' | 'usage' | 'marketingPush';
  call: string;
  /** An event's name or token, an id. */
  name?: string | null;
  values?: Record<string, string | number | boolean | null>;
};

/** What the app has asked of the phone, oldest first. */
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
 * `window.__platform`: steers the posed phone from a test or the browser's console. What `set` is given is kept in
 * `localStorage.platform`, from where the next start reads it before its first script.
 */
export type PlatformDoor = {
  set(changes: Partial<Omit<PosedPhone, 'system'>> & { system?: Partial<System> }): void;
  readonly phone: Readonly<PosedPhone>;
  readonly record: PhoneRecord;
  /** A link from outside reaches the running app; written without a scheme it gets the app's. */
  link(address: string): void;
  /** The person opens a notification while the app runs. */
  push(message: Partial<PushMessage>): void;
  /** Another app posts a notification; resolves when the task has handled it. */
  notice(notice: Partial<PostedNotice>): Promise<void>;
  /** Text in front of the camera. */
  text(text: string): void;
  /** A control of the lock screen. */
  remote(control: RemoteControl): void;
  background(): void;
  foreground(): void;
  back(): void;
};

declare global {
  interface Window {
    __platform?: PlatformDoor;
  }
}
