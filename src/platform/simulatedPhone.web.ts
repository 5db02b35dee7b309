import { expo } from '../../app.json';
import { withScheme } from './address';
import type { RemoteControl } from './audio.types';
import type { PostedNotice } from './autoEntry.types';
import { createEmitter } from './emitter';
import type { AppState } from './lifecycle.types';
import type { PushMessage } from './push.types';
import type { PhoneControls, PhoneRecord, SimulatedPhone } from './simulatedPhone.types';

const testing = process.env.EXPO_PUBLIC_TESTING === '1';
const KEY = 'platform';

const stored: Parameters<PhoneControls['set']>[0] = testing ? JSON.parse(localStorage.getItem(KEY) ?? '{}') : {};

/** The phone that the browser simulates. The browser sides of the modules beside this file read it at every call. */
export const phone: SimulatedPhone = {
  permissions: {},
  installed: ['tel', 'telprompt', 'sms', 'mailto', 'market', 'nmap', 'daummaps', 'tmap'],
  hasCamera: true,
  update: null,
  launchMessage: null,
  pushToken: null,
  noticeAccess: false,
  ...stored,
  system: {
    os: 'android',
    apiLevel: stored.system?.os === 'ios' ? 0 : 35,
    appVersion: expo.version,
    buildNumber: '1',
    packageName: expo.android.package,
    ...stored.system,
  },
};

export const record: PhoneRecord = {
  opened: [],
  shared: [],
  saved: [],
  tracked: [],
  statusBar: 'dark',
  launchScreen: 'hidden',
  torch: 'off',
};

/** Events from outside the app. */
export const outside = {
  link: createEmitter<string>(),
  push: createEmitter<PushMessage>(),
  state: createEmitter<AppState>(),
  back: createEmitter(),
  text: createEmitter<string>(),
  remote: createEmitter<RemoteControl>(),
  /** The app puts its task for other apps' notices in this place. */
  notice: async (_notice: PostedNotice) => {},
};

let messages = 0;

if (testing) {
  window.__platform = {
    phone,
    record,
    set({ system, ...changes }) {
      Object.assign(phone, changes);
      Object.assign(phone.system, system?.os === 'ios' && { apiLevel: 0 }, system);
      const before = JSON.parse(localStorage.getItem(KEY) ?? '{}');
      localStorage.setItem(KEY, JSON.stringify({ ...before, ...changes, system: { ...before.system, ...system } }));
    },
    link: (address) => outside.link.emit(withScheme(address)),
    push: (message) => {
      messages += 1;
      outside.push.emit({ id: `message-${messages}`, data: {}, ...message });
    },
    notice: (notice) => outside.notice({ app: 'com.card.example', text: '', time: Date.now(), ...notice }),
    text: outside.text.emit,
    remote: outside.remote.emit,
    background: () => outside.state.emit('background'),
    foreground: () => outside.state.emit('active'),
    back: () => outside.back.emit(),
  };
}
