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
import type { PermissionAnswer, PermissionKey, Permissions } from './permissions.types';
import { system } from './system';

type PermissionCalls = Record<keyof Permissions, () => Promise<PermissionAnswer>>;
type ExpoAnswer = { granted: boolean; canAskAgain: boolean };

function fromExpo({ granted, canAskAgain }: ExpoAnswer): PermissionAnswer {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

const unavailable: PermissionCalls = { check: async () => 'unavailable', request: async () => 'unavailable' };
const granted: PermissionCalls = { check: async () => 'granted', request: async () => 'granted' };

const android = (permission: Permission): PermissionCalls => ({
  check: async () => ((await PermissionsAndroid.check(permission)) ? 'granted' : 'denied'),
  async request() {
    const answer = await PermissionsAndroid.request(permission);
    return answer === 'never_ask_again' ? 'blocked' : answer;
  },
});

const { PERMISSIONS } = PermissionsAndroid;

const location = async (answer: Promise<LocationPermissionResponse>) => {
  const reply = await answer;
  return reply.granted && reply.android?.accuracy === 'coarse' ? 'limited' : fromExpo(reply);
};

const forBoth: Pick<Record<PermissionKey, PermissionCalls>, 'CAMERA' | 'LOCATION'> = {
  CAMERA: {
    check: async () => fromExpo(await getCameraPermissionsAsync()),
    request: async () => fromExpo(await requestCameraPermissionsAsync()),
  },
  LOCATION: {
    check: () => location(getForegroundPermissionsAsync()),
    request: () => location(requestForegroundPermissionsAsync()),
  },
};

const forAndroid = (): Record<PermissionKey, PermissionCalls> => ({
  ...forBoth,
  ALBUM: android(system.apiLevel < 33 ? PERMISSIONS.READ_EXTERNAL_STORAGE : PERMISSIONS.READ_MEDIA_IMAGES),
  NOTIFICATIONS: system.apiLevel < 33 ? granted : android(PERMISSIONS.POST_NOTIFICATIONS),
  READ_SMS: android(PERMISSIONS.READ_SMS),
  RECEIVE_SMS: android(PERMISSIONS.RECEIVE_SMS),
  TRACKING: unavailable,
});

const album = async (answer: Promise<MediaLibraryPermissionResponse>) => {
  const reply = await answer;
  return reply.accessPrivileges === 'limited' ? 'limited' : fromExpo(reply);
};

const notifications = async (answer: Promise<number>): Promise<PermissionAnswer> => {
  const status = await answer;
  if (status === AuthorizationStatus.DENIED) return 'blocked';
  return status === AuthorizationStatus.NOT_DETERMINED ? 'denied' : 'granted';
};

const forIos = (): Record<PermissionKey, PermissionCalls> => ({
  ...forBoth,
  ALBUM: {
    check: () => album(getMediaLibraryPermissionsAsync()),
    request: () => album(requestMediaLibraryPermissionsAsync()),
  },
  NOTIFICATIONS: {
    check: () => notifications(hasPermission(getMessaging())),
    request: () => notifications(requestPermission(getMessaging())),
  },
  READ_SMS: unavailable,
  RECEIVE_SMS: unavailable,
  TRACKING: {
    check: async () => fromExpo(await getTrackingPermissionsAsync()),
    request: async () => fromExpo(await requestTrackingPermissionsAsync()),
  },
});

const calls = Platform.OS === 'ios' ? forIos() : forAndroid();

export const permissions: Permissions = {
  check: (key) => calls[key].check(),
  request: (key) => calls[key].request(),
};
