import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { appStorage } from './appStorage';
import type { DrivingAgentCallData } from './drivingAgentCall.types';

/** The store of all atoms, for code outside components: `state.get(USER_ACCESS_TOKEN)`, `state.set(…)`. */
export const state = getDefaultStore();

/** The bearer token of the signed-in account; empty while signed out. Only `features/account/session` changes it. */
export const USER_ACCESS_TOKEN = atom('');
/** A sign-up has just succeeded and its follow-up steps are under way. */
export const IS_SIGN_UP_PROCESS = atom(false);
/** Id of the damage estimate that is being analysed. */
export const PROCEEDING_INSPECT_ID = atom('');
/** True once the bottom tabs have been shown. */
export const IS_APP_BOOTED = atom(false);
/** The last link that came before the tabs were shown. */
export const DEFERRED_DEEP_LINK_PATH_NO_BOOT = atom('');
/** A link that waits for the user to sign in. */
export const DEFERRED_DEEP_LINK_PATH_SIGN_REQUIRED = atom('');
/** Flips whenever the window's size changes; the value itself means nothing. */
export const DIMENSION_CHANGED_RENDERER = atom(false);

/** The running chauffeur call and its event stream. Only the chauffeur feature writes them. */
export const DRIVING_AGENT_SSE = atom<{ eventSource?: { close(): void }; data?: DrivingAgentCallData }>({});

/** An atom whose value is stored under `key`. The Android background task has no atoms: it reads `appStorage`. */
function persistedAtom<Value>(key: string, initial: Value) {
  const held = atom(initial);
  let settled = false;
  held.onMount = (set) => {
    if (settled) return;
    appStorage.getLocalStorageItem<Value>(key).then(
      (stored) => {
        if (!settled && stored !== null) set(stored);
        settled = true;
      },
      () => {},
    );
  };
  return atom(
    (get) => get(held),
    (_get, set, value: Value) => {
      settled = true;
      set(held, value);
      appStorage.setLocalStorageItem(key, value).catch(() => {});
    },
  );
}

export const IS_NOTIFICATION_AUTO_WRITE_ON = persistedAtom('isNotificationAutoWriteON', false);
export const IS_SMS_AUTO_WRITE_ON = persistedAtom('isSMSAutoWriteON', false);
/** "AUTO" stores entries at once, "CHECK" asks for each. */
export const AUTO_WRITE_TYPE = persistedAtom<'AUTO' | 'CHECK'>('autoWriteType', 'AUTO');

export const useUser = () => ({ isSignedIn: useAtomValue(USER_ACCESS_TOKEN) !== '' });
