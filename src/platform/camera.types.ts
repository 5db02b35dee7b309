import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PickedPhoto } from './photos.types';

export type CameraHandle = { takePhoto(): Promise<PickedPhoto> };
export type CameraViewProps = {
  ref?: Ref<CameraHandle>;
  torch?: boolean;
  /** Texts recognised in the camera's frames, read on the device. */
  onTexts?: (lines: string[]) => void;
  onReady?: () => void;
  onFailure?: (reason: Error) => void;
  style?: StyleProp<ViewStyle>;
};
export type CameraViewComponent = ComponentType<CameraViewProps>;
export type Camera = { hasBackCamera(): Promise<boolean> };
