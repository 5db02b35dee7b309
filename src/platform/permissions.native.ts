import { AuthorizationStatus, getMessaging, hasPermission, requestPermission } from '@react-native-firebase/messaging';
import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  type MediaLibraryPermissionResponse,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import {
  getForegroundPermissionsAsync,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import { createSerialQueue } from '@/core/serialQueue';
import { lifecycle } from './lifecycle';
import type { PermissionAnswer, PermissionKey, Permissions } from './permissions.types';
import { system } from './system';

type PermissionCalls = Record<'check' | 'request', () => Promise<PermissionAnswer>>;
type ExpoAnswer = { granted: boolean; canAskAgain: boolean };

function fromExpo({ granted, canAskAgain }: ExpoAnswer): PermissionAnswer {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

const alwaysUnavailable: PermissionCalls = { check: async () => 'unavailable', request: async () => 'unavailable' };
const alwaysGranted: PermissionCalls = { check: async () => 'granted', request: async () => 'granted' };

const androidPermission = (permission: Permission): PermissionCalls => ({
  check: async () => ((await PermissionsAndroid.check(permission)) ? 'granted' : 'denied'),
  async request() {
    const answer = await PermissionsAndroid.request(permission);
    return answer === 'never_ask_again' ? 'blocked' : answer;
  },
});

const { PERMISSIONS } = PermissionsAndroid;

/**
 * A rough position is "limited" only on Android, where the next request asks for the exact one. iOS does not ask again:
 * there "limited" would lock the user out forever, although the settings show the permission as given.
 */
const toLocationAnswer = async (answer: Promise<LocationPermissionResponse>) => {
  const response = await answer;
  return response.granted && response.android?.accuracy === 'coarse' ? 'limited' : fromExpo(response);
};

const commonCalls: Pick<Record<PermissionKey, PermissionCalls>, 'CAMERA' | 'LOCATION'> = {
  CAMERA: {
    check: async () => fromExpo(await getCameraPermissionsAsync()),
    request: async () => fromExpo(await requestCameraPermissionsAsync()),
  },
  LOCATION: {
    check: () => toLocationAnswer(getForegroundPermissionsAsync()),
    request: () => toLocationAnswer(requestForegroundPermissionsAsync()),
  },
};

const createAndroidCalls = (): Record<PermissionKey, PermissionCalls> => ({
  ...commonCalls,
  // From Android 13 on, the system's photo picker hands over what the user chooses, without a permission.
  ALBUM: system.apiLevel < 33 ? androidPermission(PERMISSIONS.READ_EXTERNAL_STORAGE) : alwaysGranted,
  NOTIFICATIONS: system.apiLevel < 33 ? alwaysGranted : androidPermission(PERMISSIONS.POST_NOTIFICATIONS),
  READ_SMS: androidPermission(PERMISSIONS.READ_SMS),
  RECEIVE_SMS: androidPermission(PERMISSIONS.RECEIVE_SMS),
  TRACKING: alwaysUnavailable,
});

const toAlbumAnswer = async (answer: Promise<MediaLibraryPermissionResponse>) => {
  const response = await answer;
  return response.accessPrivileges === 'limited' ? 'limited' : fromExpo(response);
};

const toNotificationAnswer = async (answer: Promise<number>): Promise<PermissionAnswer> => {
  const status = await answer;
  if (status === AuthorizationStatus.DENIED) return 'blocked';
  return status === AuthorizationStatus.NOT_DETERMINED ? 'denied' : 'granted';
};

/**
 * iOS shows the question about tracking only in an active app. Just after another question the app is not active yet: a
 * request would be answered at once, without the user.
 */
const untilActive = () =>
  new Promise<void>((resolve) => {
    if (lifecycle.state === 'active') return resolve();
    const unsubscribe = lifecycle.on((state) => {
      if (state !== 'active') return;
      unsubscribe();
      resolve();
    });
  });

const createIosCalls = (): Record<PermissionKey, PermissionCalls> => ({
  ...commonCalls,
  ALBUM: {
    check: () => toAlbumAnswer(getMediaLibraryPermissionsAsync()),
    request: () => toAlbumAnswer(requestMediaLibraryPermissionsAsync()),
  },
  NOTIFICATIONS: {
    check: () => toNotificationAnswer(hasPermission(getMessaging())),
    request: () => toNotificationAnswer(requestPermission(getMessaging())),
  },
  READ_SMS: alwaysUnavailable,
  RECEIVE_SMS: alwaysUnavailable,
  TRACKING: {
    check: async () => fromExpo(await getTrackingPermissionsAsync()),
    async request() {
      await untilActive();
      return fromExpo(await requestTrackingPermissionsAsync());
    },
  },
});

/** Milliseconds after the return to the app in which Android delivers an answer. */
const ANSWER_TIME = 1000;

/**
 * Android loses the answer if it has built the app's window anew while the question was open. When the user is back in the
 * app, the question is over, and the permission is what the system says.
 */
async function untilReturn({ check, request }: PermissionCalls) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let unsubscribe = () => {};
  const hasReturned = new Promise<void>((resolve) => {
    unsubscribe = lifecycle.on((state) => {
      clearTimeout(timer);
      if (state === 'active') timer = setTimeout(resolve, ANSWER_TIME);
    });
  });
  try {
    return await Promise.race([request(), hasReturned.then(check)]);
  } finally {
    clearTimeout(timer);
    unsubscribe();
  }
}

const calls = Platform.OS === 'ios' ? createIosCalls() : createAndroidCalls();
const ask = (permission: PermissionCalls) => (Platform.OS === 'ios' ? permission.request() : untilReturn(permission));
const runInTurn = createSerialQueue();
/** The questions that still wait for the user's answer. */
const openQuestions = new Map<PermissionKey, Promise<PermissionAnswer>>();

export const permissions: Permissions = {
  check: (key) => calls[key].check(),
  // One question at a time. Android refuses a second one while the first is open, and React Native then loses both answers:
  // the callers would wait for ever. The start and the chauffeur's tab, for example, ask at the same moment.
  request(key) {
    // After a double tap both calls get the same answer: Android never asks again after two refusals.
    const question =
      openQuestions.get(key) ?? runInTurn(() => ask(calls[key])).finally(() => openQuestions.delete(key));
    openQuestions.set(key, question);
    return question;
  },
  isAsking: () => openQuestions.size > 0,
};
