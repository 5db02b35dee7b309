import { act } from '@testing-library/react-native';
import { queryClient } from '@/api/queryClient';

/** Waits until nothing is being fetched and what has come is drawn. */
export async function settled() {
  do await act(() => new Promise<void>((done) => setTimeout(done, 5)));
  while (queryClient.isFetching() > 0);
}
