import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { appStorage } from './appStorage';
import type { DrivingAgentCallData } from './drivingAgentCall.types';

/** For code outside components: `state.get(USER_ACCESS_TOKEN)`, `state.set(…)`. */
export const state = getDefaultStore();

/** The bearer token of the signed-in account; empty while signed out. The session operations alone write it. */
export const USER_ACCESS_TOKEN = atom('');
/** A sign-up has just succeeded and its follow-up steps are under way. */
export const IS_SIGN_UP_PROCESS = atom(false);
/** Id of the damage estimate that is being analysed. */
export const PROCEEDING_INSPECT_ID = atom('');
/** The bottom tabs have stood since the app started. */
export const IS_APP_BOOTED = atom(false);
/** The last link that came before the tabs stood. */
export const DEFERRED_DEEP_LINK_PATH_NO_BOOT = atom('');
/** A link that waits for the user to sign in. */
export const DEFERRED_DEEP_LINK_PATH_SIGN_REQUIRED = atom('');
/** Flips whenever the window's size changes; the value itself means nothing. */
export const DIMENSION_CHANGED_RENDERER = atom(false);

/** The running call and its event stream. Only the chauffeur feature writes them. */
export const DRIVING_AGENT_SSE = atom<{ eventSource?: { close(): void }; data?: DrivingAgentCallData }>({});

/** An atom that is kept under `key`, in the form that `appStorage` reads: the background task has no atoms. */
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
