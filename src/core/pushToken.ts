import { push } from '@/platform/push';

/** The device's address for push messages; null if the user does not allow notifications, or after a failure. */
export async function getFcmToken() {
  try {
    return (await push.requestPermission()) ? await push.token() : null;
  } catch (error) {
    console.error('푸시 토큰을 받지 못함:', error);
    return null;
  }
}
