import { render } from '@testing-library/react-native';
import { TextCamera } from './camera.native';

type Reading = { resultText: string; blocks: { blockText: string }[] };
const mockFrames: { see?: (frame: { dispose: () => void }) => void; read: () => Reading } = {
  read: () => ({ resultText: '', blocks: [] }),
};
// One stand-in for both camera packages.
jest.mock('react-native-vision-camera', () => ({
  useCameraDevice: () => undefined,
  useTextRecognition: () => ({ scanText: () => mockFrames.read() }),
  useFrameOutput: ({ onFrame }: { onFrame: typeof mockFrames.see }) => {
    mockFrames.see = onFrame;
  },
}));
jest.mock('react-native-worklets', () => ({
  createSynchronizable: (value: number) => ({
    getDirty: () => value,
    setBlocking: (next: number) => {
      value = next;
    },
  }),
  scheduleOnRN: (tell: (text: string) => void, text: string) => tell(text),
}));

afterEach(() => jest.useRealTimers());

test('the text camera reads every tenth frame, reports accepted texts at most twice a second, frees all frames', () => {
  jest.useFakeTimers();
  const onText = jest.fn();
  const read = jest.spyOn(mockFrames, 'read');
  const dispose = jest.fn();
  const see = (frames: number) => {
    for (let frame = 0; frame < frames; frame += 1) mockFrames.see?.({ dispose });
  };
  const camera = <TextCamera accepts={(text) => text.startsWith('카드')} onText={onText} />;
  const { rerender } = render(camera);

  see(9);
  expect(read).not.toHaveBeenCalled();
  read.mockReturnValueOnce({ resultText: '영수증', blocks: [] });
  see(1);
  read.mockImplementationOnce(() => {
    throw new Error('unreadable');
  });
  see(10);
  read.mockReturnValue({ resultText: '', blocks: [{ blockText: '카드' }, { blockText: ' ' }, { blockText: '12/25' }] });
  see(10);
  expect(onText.mock.calls).toEqual([['카드 12/25']]);

  rerender(camera);
  jest.advanceTimersByTime(499);
  see(10);
  expect(read).toHaveBeenCalledTimes(3);
  jest.advanceTimersByTime(1);
  see(10);
  expect(onText).toHaveBeenCalledTimes(2);
  expect(dispose).toHaveBeenCalledTimes(50);
});
