import { expo } from '../../app.json';
import { withScheme } from './address';
import type { RemoteControl } from './audio.types';
import type { PostedNotice } from './autoEntry.types';
import { createEmitter } from './emitter';
import type { AppState } from './lifecycle.types';
import type { PushMessage } from './push.types';
import type { PhoneControls, PhoneRecord, SimulatedPhone } from './simulatedPhone.types';

const isTesting = process.env.EXPO_PUBLIC_TESTING === '1';
const STORAGE_KEY = 'platform';

const storedPhone: Parameters<PhoneControls['set']>[0] = isTesting
  ? JSON.parse(localStorage.getItem(STORAGE_KEY) ?? '{}')
  : {};

/** The phone that the browser simulates. The `.web.ts` files in this folder read it at every call. */
export const phone: SimulatedPhone = {
  permissions: {},
  installed: ['tel', 'telprompt', 'sms', 'mailto', 'market', 'nmap', 'daummaps', 'tmap'],
  hasCamera: true,
  update: null,
  launchMessage: null,
  pushToken: null,
  hasNoticeAccess: false,
  ...storedPhone,
  system: {
    os: 'android',
    apiLevel: storedPhone.system?.os === 'ios' ? 0 : 35,
    appVersion: expo.version,
    buildNumber: '1',
    packageName: expo.android.package,
    ...storedPhone.system,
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

/** Events that come from the phone, not from the app's own screens. */
export const phoneEvents = {
  link: createEmitter<string>(),
  push: createEmitter<PushMessage>(),
  state: createEmitter<AppState>(),
  back: createEmitter(),
  cameraText: createEmitter<string>(),
  remote: createEmitter<RemoteControl>(),
  /** Replaced by the app's own task for notifications of other apps. */
  notice: async (_notice: PostedNotice) => {},
};

let messageCount = 0;

if (isTesting) {
  window.__platform = {
    phone,
    record,
    set({ system, ...changes }) {
      Object.assign(phone, changes);
      Object.assign(phone.system, system?.os === 'ios' && { apiLevel: 0 }, system);
      const previousValues = JSON.parse(localStorage.getItem(STORAGE_KEY) ?? '{}');
      localStorage.setItem(
        STORAGE_KEY,
        JSON.stringify({ ...previousValues, ...changes, system: { ...previousValues.system, ...system } }),
      );
    },
    link: (address) => phoneEvents.link.emit(withScheme(address)),
    push: (message) => {
      messageCount += 1;
      phoneEvents.push.emit({ id: `message-${messageCount}`, data: {}, ...message });
    },
    notice: (notice) => phoneEvents.notice({ app: 'com.card.example', text: '', time: Date.now(), ...notice }),
    text: phoneEvents.cameraText.emit,
    remote: phoneEvents.remote.emit,
    background: () => phoneEvents.state.emit('background'),
    foreground: () => phoneEvents.state.emit('active'),
    back: () => phoneEvents.back.emit(),
  };
}
