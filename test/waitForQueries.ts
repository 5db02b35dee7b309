import { act } from '@testing-library/react-native';
import { queryClient } from '@/api/queryClient';
import { arePressesResting } from '@/design-system/overlay/unread';

const runTimers = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 5)));

/**
 * Waits until all queries are loaded, the screen shows their data, and a press on what has changed by itself counts. It
 * does not wait for animations: while a sheet slides out, take `findBy…` for the screen below it.
 */
export async function waitForQueries() {
  do await runTimers();
  while (queryClient.isFetching() > 0);
  // The last reply may have come too late to be drawn already.
  do await runTimers();
  while (arePressesResting());
}
