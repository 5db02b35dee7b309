import { queryOptions } from '@tanstack/react-query';
import { queryKeyRegistry } from '../queryKeys';
import { account as accountApi } from '../rest/account';

/** The reply is cached whole; readers take its `data`. */
export const accountQuery = {
  getUserProfile: () =>
    queryOptions({ queryKey: [queryKeyRegistry.USER_PROFILE], queryFn: () => accountApi.getUserProfile() }),
};
