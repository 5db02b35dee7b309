import { queryOptions, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { retryUpTo } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { getAddressList } from '@/api/rest/roadAddress';

const addressesQuery = (keyword: string) =>
  queryOptions({
    queryKey: [queryKeyRegistry.ROAD_ADDRESS, keyword],
    queryFn: async () => (await getAddressList(keyword)).results?.juso ?? [],
    enabled: keyword !== '',
    // Each try may take half a minute.
    retry: retryUpTo(1),
  });

/** The typed keyword, and the addresses for the last keyword that was searched. */
export function useAddressSearch() {
  const [keyword, setKeyword] = useState('');
  const [searchedKeyword, setSearchedKeyword] = useState('');
  const { data: rows, isLoading, isLoadingError: hasFailed, refetch } = useQuery(addressesQuery(searchedKeyword));
  return {
    keyword,
    rows,
    isLoading,
    hasFailed,
    search: () => keyword && (keyword === searchedKeyword ? refetch() : setSearchedKeyword(keyword)),
    retry: refetch,
    changeKeyword: (text: string) => {
      setKeyword(text);
      setSearchedKeyword('');
    },
    /** Empties the field. The addresses stay until the user types another keyword. */
    clear: () => setKeyword(''),
    /** Forgets a search that has failed or found nothing: the screen shows its search tips again. */
    resetEmptySearch: () => (rows?.length === 0 || hasFailed) && setSearchedKeyword(''),
  };
}
