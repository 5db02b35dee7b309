import { useEffect, useImperativeHandle, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import {
  Camera as CameraPreview,
  CommonResolutions,
  getDefaultCameraDevice,
  useCameraDevice,
  useFrameOutput,
  usePhotoOutput,
} from 'react-native-vision-camera';
import { type TextRecognitionOptions, useTextRecognition } from 'react-native-vision-camera-ocr-plus';
import { createSynchronizable, scheduleOnRN } from 'react-native-worklets';
import type { Camera, PhotoCameraComponent, TextCameraComponent } from './camera.types';
import { lifecycle } from './lifecycle';
import { system } from './system';

/** The least milliseconds between two reported texts. */
const PROCESS_COOLDOWN = 500;
/**
 * The same object for every render: a new object would create a new recogniser. The recogniser skips no frames, because
 * `onFrame` does.
 */
const RECOGNITION_OPTIONS: TextRecognitionOptions = { language: 'latin', frameSkipThreshold: 1 };

export const camera: Camera = {
  hasBackCamera: async () => (await getDefaultCameraDevice('back')) !== undefined,
};

/** Android would leave the camera and its light on while the app is in the background. */
const useIsInBackground = () => useSyncExternalStore(lifecycle.on, () => lifecycle.state === 'background');

export const PhotoCamera: PhotoCameraComponent = ({ ref, active = true, onFailure, style }) => {
  const isInBackground = useIsInBackground();
  const device = useCameraDevice('back');
  // Five megapixels show a scratch, and eight such photos still get through a poor network.
  const output = usePhotoOutput({ containerFormat: 'jpeg', targetResolution: CommonResolutions.QHD_4_3 });

  // `device` says too little: it is also undefined while the cameras are still being looked up.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a missing camera is reported once
  useEffect(() => {
    camera.hasBackCamera().then(
      (hasCamera) => !hasCamera && onFailure?.(new Error('This device has no camera')),
      (error) => onFailure?.(error),
    );
  }, []);

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const photo = await output.capturePhoto({ flashMode: 'off' }, {});
      const path = await photo.saveToTemporaryFileAsync();
      const { width, height } = photo;
      photo.dispose();
      const uri = path.startsWith('file:') ? path : `file://${path}`;
      return { uri, name: path.split('/').pop() ?? 'photo.jpg', type: 'image/jpeg', width, height };
    },
  }));

  if (!device) return <View style={style} />;
  return (
    <CameraPreview
      style={style}
      device={device}
      isActive={active && !isInBackground}
      outputs={[output]}
      onError={onFailure}
    />
  );
};

export const TextCamera: TextCameraComponent = (props) => {
  const { active = true, torch = false, accepts, onText, onFailure, style } = props;
  /** Reading a text takes longer than a frame lasts: only every 10th or 15th frame is read. */
  const frameSkipInterval = system.os === 'ios' ? 10 : 15;
  const isInBackground = useIsInBackground();
  const device = useCameraDevice('back');
  const { scanText } = useTextRecognition(RECOGNITION_OPTIONS);
  const [isRunning, setIsRunning] = useState(false);
  // Shared with the camera's own thread, which counts the frames.
  const [frameCount] = useState(() => createSynchronizable(0));
  const [lastReport] = useState(() => createSynchronizable(0));
  const output = useFrameOutput({
    // The only format that Android's recogniser reads.
    pixelFormat: 'rgb',
    onFrame(frame) {
      'worklet';
      try {
        const now = Date.now();
        const currentCount = frameCount.getDirty() + 1;
        frameCount.setBlocking(currentCount);
        if (currentCount % frameSkipInterval !== 0 || now - lastReport.getDirty() < PROCESS_COOLDOWN) return;
        const { resultText, blocks } = scanText(frame);
        const blockTexts = blocks.map(({ blockText }) => blockText).filter((text) => text.trim() !== '');
        const text = resultText || blockTexts.join(' ');
        if (!accepts(text)) return;
        lastReport.setBlocking(now);
        scheduleOnRN(onText, text);
      } catch {
        // A frame that cannot be read is skipped: another one follows at once.
      } finally {
        // The camera stops when its frames are not given back.
        frame.dispose();
      }
    },
    // Without a handler each dropped frame is a line in the phone's log.
    onFrameDropped() {},
  });

  if (!device) return <View style={style} />;
  return (
    <CameraPreview
      style={style}
      device={device}
      isActive={active && !isInBackground}
      outputs={[output]}
      // The light goes out with the camera, and only a running camera can light it again.
      torchMode={torch && isRunning ? 'on' : 'off'}
      onStarted={() => setIsRunning(true)}
      onStopped={() => setIsRunning(false)}
      onError={onFailure}
    />
  );
};
