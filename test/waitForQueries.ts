import { act } from '@testing-library/react-native';
import { queryClient } from '@/api/queryClient';

const turn = () => act(() => new Promise<void>((done) => setTimeout(done, 5)));

/** Waits until all queries have been answered and drawn, but for no movement: below a closing sheet, take `findBy…`. */
export async function waitForQueries() {
  do await turn();
  while (queryClient.isFetching() > 0);
  // The last answer may have come at the very end of that turn.
  await turn();
}
