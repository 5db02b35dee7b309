import { setAuthorization } from '@/api/clients';
import { accountQuery } from '@/api/queries/account';
import { queryClient } from '@/api/queryClient';
import { appStorage } from '@/core/appStorage';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';

/** Takes up the stored session; false when there is none. */
async function signWithBootUp(_pushToken?: string) {
  const token = await appStorage.getLocalStorageItem<string>('accessToken');
  if (!token) return false;
  setAuthorization(token);
  state.set(USER_ACCESS_TOKEN, token);
  await queryClient.fetchQuery(accountQuery.getUserProfile()).catch(() => {});
  return true;
}

export const useUserSignStatus = () => ({ signWithBootUp });
