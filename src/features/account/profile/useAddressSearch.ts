import { queryOptions, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { queryKeyRegistry } from '@/api/queryKeys';
import { getAddressList } from '@/api/rest/roadAddress';

const addressesQuery = (keyword: string) =>
  queryOptions({
    queryKey: [queryKeyRegistry.ROAD_ADDRESS, keyword],
    queryFn: async () => (await getAddressList(keyword)).results?.juso ?? [],
    enabled: keyword !== '',
  });

/** What is typed, and what was found for the keyword that was last asked for: never for an earlier one. */
export function useAddressSearch() {
  const [keyword, setKeyword] = useState('');
  const [asked, setAsked] = useState('');
  const { data: rows, isLoading, isLoadingError: hasFailed, refetch } = useQuery(addressesQuery(asked));
  return {
    keyword,
    rows,
    isLoading,
    hasFailed,
    search: () => (keyword === asked ? keyword && refetch() : keyword && setAsked(keyword)),
    retry: refetch,
    type: (text: string) => {
      setKeyword(text);
      setAsked('');
    },
    /** What was found stays until something else is typed. */
    clear: () => setKeyword(''),
    /** Whoever comes back to the field after a vain search sees the tips again. */
    startAnew: () => (rows?.length === 0 || hasFailed) && setAsked(''),
  };
}
