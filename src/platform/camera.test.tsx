import { act, render, screen } from '@testing-library/react-native';
import { TextCamera } from './camera.native';
import { lifecycle } from './lifecycle';

type Reading = { resultText: string; blocks: { blockText: string }[] };
const mockCamera: {
  device?: object;
  onFrame?: (frame: { dispose: () => void }) => void;
  scanText: () => Reading;
} = {
  scanText: () => ({ resultText: '', blocks: [] }),
};
// Text recognition is in a package of its own, but `jest.config.js` maps both packages to the same file.
jest.mock('react-native-vision-camera', () => ({
  Camera: 'CameraPreview',
  useCameraDevice: () => mockCamera.device,
  useTextRecognition: () => ({ scanText: () => mockCamera.scanText() }),
  useFrameOutput: ({ onFrame }: { onFrame: typeof mockCamera.onFrame }) => {
    mockCamera.onFrame = onFrame;
  },
}));
jest.mock('react-native-worklets', () => ({
  createSynchronizable: (value: number) => ({
    getDirty: () => value,
    setBlocking: (newValue: number) => {
      value = newValue;
    },
  }),
  scheduleOnRN: (callback: (text: string) => void, text: string) => callback(text),
}));

afterEach(() => jest.useRealTimers());

test('the text camera reads every tenth frame, reports accepted texts at most twice a second, and frees all frames', () => {
  jest.useFakeTimers();
  const onText = jest.fn();
  const scanText = jest.spyOn(mockCamera, 'scanText');
  const dispose = jest.fn();
  const sendFrames = (count: number) => {
    for (let frame = 0; frame < count; frame += 1) mockCamera.onFrame?.({ dispose });
  };
  const createCamera = () => <TextCamera accepts={(text) => text.startsWith('카드')} onText={onText} />;
  const { rerender } = render(createCamera());

  sendFrames(9);
  expect(scanText).not.toHaveBeenCalled();
  scanText.mockReturnValueOnce({ resultText: '영수증', blocks: [] });
  sendFrames(1);
  scanText.mockImplementationOnce(() => {
    throw new Error('unreadable');
  });
  sendFrames(10);
  scanText.mockReturnValue({
    resultText: '',
    blocks: [{ blockText: '카드' }, { blockText: ' ' }, { blockText: '12/25' }],
  });
  sendFrames(10);
  expect(onText.mock.calls).toEqual([['카드 12/25']]);

  // The count of frames and the time of the last report outlive a new render.
  rerender(createCamera());
  jest.advanceTimersByTime(499);
  sendFrames(10);
  expect(scanText).toHaveBeenCalledTimes(3);
  jest.advanceTimersByTime(1);
  sendFrames(10);
  expect(onText).toHaveBeenCalledTimes(2);
  expect(dispose).toHaveBeenCalledTimes(50);
});

test('the camera rests while the app is in the background', () => {
  mockCamera.device = {};
  const appState = jest.spyOn(lifecycle, 'state', 'get').mockReturnValue('active');
  const subscribe = jest.spyOn(lifecycle, 'on');
  render(<TextCamera accepts={() => true} onText={() => {}} />);
  const isActive = () => screen.UNSAFE_getByType('CameraPreview' as never).props.isActive;
  expect(isActive()).toBe(true);
  for (const newState of ['background', 'active'] as const) {
    appState.mockReturnValue(newState);
    act(() => subscribe.mock.lastCall?.[0](newState));
    expect(isActive()).toBe(newState === 'active');
  }
});
