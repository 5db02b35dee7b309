import { render } from '@testing-library/react-native';
import { BackgroundVideo } from './backgroundVideo';
import { lifecycle } from './lifecycle';

const mockPlayer = { play: jest.fn(), pause: jest.fn() };
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: 'VideoView' }));

/** Both systems stop the player in the background and leave it so. What the app hears until the user is back: */
test.each([
  ['android', ['background', 'active']],
  ['ios', ['inactive', 'background', 'inactive', 'active']],
] as const)('on %s a video goes on when the user comes back', (_system, states) => {
  const subscribe = jest.spyOn(lifecycle, 'on');
  render(<BackgroundVideo uri="film.mp4" isPlaying />);
  const [reportState] = subscribe.mock.lastCall ?? [];
  mockPlayer.play.mockClear();
  for (const state of states) {
    expect(mockPlayer.play).not.toHaveBeenCalled();
    reportState?.(state);
  }
  expect(mockPlayer.play).toHaveBeenCalledTimes(1);
});

test('the video stops when `isPlaying` becomes false', () => {
  const { rerender } = render(<BackgroundVideo uri="film.mp4" isPlaying />);
  expect(mockPlayer.pause).not.toHaveBeenCalled();
  rerender(<BackgroundVideo uri="film.mp4" isPlaying={false} />);
  expect(mockPlayer.pause).toHaveBeenCalledTimes(1);
});
