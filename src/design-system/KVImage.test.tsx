import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { pendingRetries } from '@/core/retryAfterOutage';
import { KVImage } from './KVImage';

test('a picture that fails to load is tried again after an outage, at most ten times and every ten seconds', () => {
  render(<KVImage uri="https://kavrin.test/car.png" testID="picture" />);
  const delays: number[] = [];
  for (;;) {
    fireEvent(screen.getByTestId('picture'), 'error', { nativeEvent: {} });
    const [pendingRetry] = pendingRetries;
    if (!pendingRetry) break;
    // A retry with a minimum delay has its `failedAt` that much in the future.
    delays.push(Math.round((pendingRetry.failedAt - Date.now()) / 1000));
    pendingRetries.clear();
    act(() => void pendingRetry.retry());
  }
  expect(delays).toEqual([0, ...Array(9).fill(10)]);
});
