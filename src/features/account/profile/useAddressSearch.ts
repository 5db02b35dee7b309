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

/** The typed keyword, and the addresses for the last keyword that was searched. */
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
    /** The found addresses stay until another keyword is typed. */
    clear: () => setKeyword(''),
    /** After a search without a result the field shows the tips again. */
    startAnew: () => (rows?.length === 0 || hasFailed) && setAsked(''),
  };
}
