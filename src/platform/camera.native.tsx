import { useImperativeHandle, useMemo } from 'react';
import { View } from 'react-native';
import {
  Camera as CameraPreview,
  getDefaultCameraDevice,
  useCameraDevice,
  useFrameOutput,
  usePhotoOutput,
} from 'react-native-vision-camera';
import { type TextRecognitionOptions, useTextRecognition } from 'react-native-vision-camera-ocr-plus';
import { createSynchronizable, scheduleOnRN } from 'react-native-worklets';
import type { Camera, PhotoCameraComponent, TextCameraComponent } from './camera.types';
import { system } from './system';

/** Recognition takes longer than a frame lasts. */
const FRAMES_BETWEEN = system.os === 'ios' ? 10 : 15;
/** One record for all draws: a new one would make a new recogniser. */
const READING: TextRecognitionOptions = { language: 'latin', frameSkipThreshold: FRAMES_BETWEEN };
const PAUSE = 500;

export const camera: Camera = {
  hasBackCamera: async () => (await getDefaultCameraDevice('back')) !== undefined,
};

export const PhotoCamera: PhotoCameraComponent = ({ ref, active = true, onFailure, style }) => {
  const device = useCameraDevice('back', { physicalDevices: ['ultra-wide-angle', 'wide-angle'] });
  const output = usePhotoOutput({ containerFormat: 'jpeg' });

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
  return <CameraPreview style={style} device={device} isActive={active} outputs={[output]} onError={onFailure} />;
};

export const TextCamera: TextCameraComponent = ({ active = true, torch = false, onText, onFailure, style }) => {
  const device = useCameraDevice('back', { physicalDevices: ['wide-angle'] });
  const { scanText } = useTextRecognition(READING);
  // Shared with the camera's own thread, where every frame finds it as the last one left it.
  const lastTold = useMemo(() => createSynchronizable(0), []);
  const output = useFrameOutput({
    // Android's recogniser reads no other format.
    pixelFormat: 'rgb',
    onFrame(frame) {
      'worklet';
      const { resultText } = scanText(frame);
      frame.dispose();
      const now = Date.now();
      if (resultText.trim() === '' || now - lastTold.getDirty() < PAUSE) return;
      lastTold.setBlocking(now);
      scheduleOnRN(onText, resultText);
    },
  });

  if (!device) return <View style={style} />;
  return (
    <CameraPreview
      style={style}
      device={device}
      isActive={active}
      outputs={[output]}
      torchMode={torch ? 'on' : 'off'}
      onError={onFailure}
    />
  );
};
