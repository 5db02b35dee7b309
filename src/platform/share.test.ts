import { Share } from 'react-native';
import { share } from './share';

test.each([
  ['android, as soon as the sheet is open', async () => ({ action: 'sharedAction' as const })],
  ['ios, when the user closes the sheet', async () => ({ action: 'dismissedAction' as const })],
  ['ios, never, when the user has chosen an app and shares nothing there', () => new Promise<never>(() => {})],
])('the button for sharing can be pressed again, whenever the system answers: %s', async (_when, answer) => {
  jest.useFakeTimers();
  jest.spyOn(Share, 'share').mockImplementation(answer);
  const shared = share.share('text');
  jest.advanceTimersByTime(1000);
  await expect(shared).resolves.toBeUndefined();
  jest.useRealTimers();
});
