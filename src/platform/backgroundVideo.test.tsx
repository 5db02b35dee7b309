import { render } from '@testing-library/react-native';
import { BackgroundVideo } from './backgroundVideo';
import { lifecycle } from './lifecycle';

const mockPlayer = { play: jest.fn(), pause: jest.fn() };
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: 'VideoView' }));

test('a video that the phone has stopped in the background goes on when the user comes back', () => {
  const subscribe = jest.spyOn(lifecycle, 'on');
  render(<BackgroundVideo uri="film.mp4" isPlaying />);
  const [reportState] = subscribe.mock.lastCall ?? [];
  reportState?.('background');
  expect(mockPlayer.play).toHaveBeenCalledTimes(1);
  reportState?.('active');
  expect(mockPlayer.play).toHaveBeenCalledTimes(2);
});

test('the video stops when `isPlaying` becomes false', () => {
  const { rerender } = render(<BackgroundVideo uri="film.mp4" isPlaying />);
  expect(mockPlayer.pause).not.toHaveBeenCalled();
  rerender(<BackgroundVideo uri="film.mp4" isPlaying={false} />);
  expect(mockPlayer.pause).toHaveBeenCalledTimes(1);
});
