import { useQuery } from '@tanstack/react-query';
import { useUser } from '@/core/atoms';
import { settings } from '@/core/settings';
import { trackers } from '@/platform/trackers';
import { platformBaseUrl } from './clients';
import { accountQuery } from './queries/account';
import { getCachedProfile } from './queries/profile';

/** Marketing push exists in production only. Elsewhere neither its service nor our back end is called. */
export const IS_FLARELANE_ENABLED = settings.ENVIRONMENT === 'PRODUCTION';

/** The back end passes the signed-in user's data to the push service, or has it deleted there. */
const flarelaneApi = {
  updateUserData: async () => (await platformBaseUrl.post('/v1/marketing/flarelane/track')).data,
  deleteUserData: async () => (await platformBaseUrl.delete('/v1/marketing/flarelane/users')).data,
};

const ignore = () => {};

/** What the app can tell the push service. The two requests to the back end never reject. */
const operations = {
  /** Links the device to an account, or to none. */
  setUserId: (id: string | null) => trackers.marketingPush.setUserId(id),
  setTag: (tags: Record<string, string>) => trackers.marketingPush.setTags(tags),
  updateUserData: (): Promise<void> => flarelaneApi.updateUserData().then(ignore, ignore),
  deleteUserData: (): Promise<void> => flarelaneApi.deleteUserData().then(ignore, ignore),
};

/** For sign-in, sign-out and changes of the consent: these calls are allowed without the user's consent. */
export const flarelane = IS_FLARELANE_ENABLED ? operations : undefined;

/** Undefined while the user has not agreed to marketing, unless `force` is set. */
export function useFlarelane({ force = false } = {}) {
  const { isSignedIn } = useUser();
  const { data } = useQuery({ ...accountQuery.getUserProfile(), enabled: IS_FLARELANE_ENABLED && isSignedIn });
  const isAllowed = force || data?.data?.marketingNotificationYN;
  return isAllowed ? flarelane : undefined;
}

/** For writes: updates the user's data at the push service, if the user has agreed to marketing. */
export const updateMarketingData = () => {
  if (getCachedProfile()?.marketingNotificationYN) void flarelane?.updateUserData();
};
