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
    /** The light beside the camera; dark while the camera rests. */
    torch?: boolean;
    /** Runs as a worklet on the camera's own thread: only the texts that it accepts are told. */
    accepts: (text: string) => boolean;
    /** The whole text of a frame, line breaks included; at most twice a second. */
    onText: (text: string) => void;
  }
>;
