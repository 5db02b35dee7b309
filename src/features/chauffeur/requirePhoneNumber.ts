import { getCachedProfile, loadProfile } from '@/api/queries/profile';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { push } from '@/core/navigation';
import { openWhenReady } from '@/core/openWhenReady';
import { withTimeout } from '@/core/withTimeout';

/** In milliseconds. The user may have changed the number on another phone since the app has loaded it. */
const MAX_AGE = 60_000;
/** Milliseconds after which the number that the app has must do. */
const TIMEOUT = 5000;

function loadPresentProfile() {
  const cachedProfile = getCachedProfile();
  const load = () => loadProfile(MAX_AGE);
  return cachedProfile ? withTimeout(load, TIMEOUT, cachedProfile) : load().catch(() => undefined);
}

/**
 * Loads the user's phone number, which the driver gets. If the profile has none, a dialog asks the user to add it.
 * Resolves to undefined without a number, and also if the user has left the screen meanwhile: then nothing is sent.
 */
export const requirePhoneNumber = () =>
  openWhenReady(async (isWanted) => {
    const profile = await loadPresentProfile();
    if (!isWanted()) return undefined;
    if (profile?.phone) return profile.phone;
    if (!profile) dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
    else
      dialogHost.open({
        title: '휴대폰 번호가 필요해요',
        desc: '기사님이 연락드릴 수 있도록\n프로필에 번호를 등록해 주세요.',
        cancelTitle: '다음에',
        confirmTitle: '등록하기',
        onConfirmPress: () => push('GNBUserProfile'),
      });
    return undefined;
  });
