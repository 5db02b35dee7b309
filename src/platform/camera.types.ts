import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PickedPhoto } from './photos.types';

export type Camera = { hasBackCamera(): Promise<boolean> };

type Preview = {
  /** Off, the picture stands still and the camera rests. */
  active?: boolean;
  /** No camera, no permission, or the system has taken it away. */
  onFailure?: (reason: Error) => void;
  style?: StyleProp<ViewStyle>;
};

export type PhotoCameraHandle = { takePhoto(): Promise<PickedPhoto> };
export type PhotoCameraComponent = ComponentType<Preview & { ref?: Ref<PhotoCameraHandle> }>;

/** Reads Latin script from the camera's frames, on the device. */
export type TextCameraComponent = ComponentType<
  Preview & {
    torch?: boolean;
    /** The whole text of a frame, line breaks included; at most twice a second, never blank. */
    onText: (text: string) => void;
  }
>;
