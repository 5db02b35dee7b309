import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { PhotoCamera, TextCamera } from './camera.native';
import type { PhotoCameraHandle } from './camera.types';
import { lifecycle } from './lifecycle';
import { system } from './system';

type Reading = { resultText: string; blocks: { blockText: string }[] };
const mockCamera: {
  device?: object;
  onFrame?: (frame: { dispose: () => void }) => void;
  scanText: () => Reading;
  photoPath: string;
} = {
  scanText: () => ({ resultText: '', blocks: [] }),
  photoPath: '',
};
// Text recognition is in a package of its own, but `jest.config.js` maps both packages to the same file.
jest.mock('react-native-vision-camera', () => ({
  Camera: 'CameraPreview',
  CommonResolutions: {},
  getDefaultCameraDevice: async () => ({}),
  usePhotoOutput: () => ({
    capturePhoto: async () => ({
      width: 2560,
      height: 1920,
      saveToTemporaryFileAsync: async () => mockCamera.photoPath,
      dispose: () => {},
    }),
  }),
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

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * What the native sides of react-native-vision-camera 5.2.3 and its text recognition hand over. A reading runs beside the
 * camera: both systems answer with the text of an earlier frame, again and again until the next one has been read.
 */
const cameras = {
  android: { framesForOneReading: 15, photoPath: '/data/user/0/com.kavrin.app/cache/VisionCamera_1.jpg' },
  ios: { framesForOneReading: 10, photoPath: '/private/var/mobile/Containers/Data/Application/1/tmp/2.jpeg' },
};

describe.each(['android', 'ios'] as const)('on %s', (os) => {
  const { framesForOneReading, photoPath } = cameras[os];
  beforeEach(() => void jest.replaceProperty(system, 'os', os));

  test('the text camera reads few frames, reports accepted texts at most twice a second, and frees all frames', () => {
    jest.useFakeTimers();
    const onText = jest.fn();
    const scanText = jest.spyOn(mockCamera, 'scanText');
    const dispose = jest.fn();
    const sendFrames = (count: number) => {
      for (let frame = 0; frame < count; frame += 1) mockCamera.onFrame?.({ dispose });
    };
    const createCamera = () => <TextCamera accepts={(text) => text.startsWith('카드')} onText={onText} />;
    const { rerender } = render(createCamera());

    sendFrames(framesForOneReading - 1);
    expect(scanText).not.toHaveBeenCalled();
    scanText.mockReturnValueOnce({ resultText: '영수증', blocks: [] });
    sendFrames(1);
    scanText.mockImplementationOnce(() => {
      throw new Error('unreadable');
    });
    sendFrames(framesForOneReading);
    scanText.mockReturnValue({
      resultText: '',
      blocks: [{ blockText: '카드' }, { blockText: ' ' }, { blockText: '12/25' }],
    });
    sendFrames(framesForOneReading);
    expect(onText.mock.calls).toEqual([['카드 12/25']]);

    // The count of frames and the time of the last report outlive a new render.
    rerender(createCamera());
    jest.advanceTimersByTime(499);
    sendFrames(framesForOneReading);
    expect(scanText).toHaveBeenCalledTimes(3);
    jest.advanceTimersByTime(1);
    sendFrames(framesForOneReading);
    expect(onText).toHaveBeenCalledTimes(2);
    expect(dispose).toHaveBeenCalledTimes(5 * framesForOneReading);
  });

  test('a photo has an address that pictures and uploads can read', async () => {
    mockCamera.photoPath = photoPath;
    const camera = createRef<PhotoCameraHandle>();
    render(<PhotoCamera ref={camera} />);
    await act(async () => {});
    expect(await camera.current?.takePhoto()).toMatchObject({ uri: `file://${photoPath}`, type: 'image/jpeg' });
  });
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
