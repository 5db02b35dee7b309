import { useQuery } from '@tanstack/react-query';
import { accountQuery } from '@/api/queries/account';

/** The signed-in person's profile as far as the session has fetched it. */
export const useProfile = () => useQuery({ ...accountQuery.getUserProfile(), enabled: false }).data?.data;
