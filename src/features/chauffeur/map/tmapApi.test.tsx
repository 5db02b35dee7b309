import { renderHook, waitFor } from '@testing-library/react-native';
import { tmapBaseApi } from '@/api/clients';
import { queryClient } from '@/api/queryClient';
import { withQueryClient } from '../../../../test/withQueryClient';
import { useTmapSearchPoiAddress } from './tmapApi';

test('while the user types, only the search for the last text goes on', async () => {
  const get = jest.spyOn(tmapBaseApi, 'get').mockReturnValue(new Promise(() => {}));
  const search = renderHook(useTmapSearchPoiAddress, { ...withQueryClient, initialProps: { searchKeyword: '백' } });
  search.rerender({ searchKeyword: '백현' });
  await waitFor(() => expect(get).toHaveBeenCalledTimes(2));
  expect(get.mock.calls.map(([, config]) => config?.signal?.aborted)).toEqual([true, false]);
  search.unmount();
  queryClient.clear();
});
