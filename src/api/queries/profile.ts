import { queryClient } from '../queryClient';
import { accountQuery } from './account';

/** The signed-in account's profile as the cache holds it now. */
export const cachedProfile = () => queryClient.getQueryData(accountQuery.getUserProfile().queryKey)?.data;

/** Waits for the profile while it is still on its way; rejects when it cannot be had. */
export const loadProfile = async () => (await queryClient.ensureQueryData(accountQuery.getUserProfile())).data;
