import { queryOptions } from '@tanstack/react-query';
import { queryKeyRegistry } from '../queryKeys';
import { account } from '../rest/account';

const accountApi = { getUserProfile: account.getUserProfile };

/** The reply is cached whole; readers take its `data`. */
export const accountQuery = {
  getUserProfile: () =>
    queryOptions({ queryKey: [queryKeyRegistry.USER_PROFILE], queryFn: () => accountApi.getUserProfile() }),
};
