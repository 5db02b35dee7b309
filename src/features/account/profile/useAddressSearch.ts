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
  const [searched, setSearched] = useState('');
  const { data: rows, isLoading, isLoadingError: hasFailed, refetch } = useQuery(addressesQuery(searched));
  return {
    keyword,
    rows,
    isLoading,
    hasFailed,
    search: () => keyword && (keyword === searched ? refetch() : setSearched(keyword)),
    retry: refetch,
    type: (text: string) => {
      setKeyword(text);
      setSearched('');
    },
    /** The found addresses stay until another keyword is typed. */
    clear: () => setKeyword(''),
    /** Shows the tips again, after a search that has failed or found nothing. */
    startAnew: () => (rows?.length === 0 || hasFailed) && setSearched(''),
  };
}
