import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PickedPhoto } from './photos.types';

export type Camera = { hasBackCamera(): Promise<boolean> };

type PreviewProps = {
  /** While false, the camera rests and its last picture stays. */
  active?: boolean;
  /** Called when there is no camera or no permission, or when the system has taken the camera away. */
  onFailure?: (reason: Error) => void;
  style?: StyleProp<ViewStyle>;
};

export type PhotoCameraHandle = { takePhoto(): Promise<PickedPhoto> };
export type PhotoCameraComponent = ComponentType<PreviewProps & { ref?: Ref<PhotoCameraHandle> }>;

/** Reads Latin script from the camera's frames, on the device. */
export type TextCameraComponent = ComponentType<
  PreviewProps & {
    /** The camera's light; off while the camera rests. */
    torch?: boolean;
    /** Decides which texts are reported. It runs as a worklet on the camera's own thread. */
    accepts: (text: string) => boolean;
    /** Called with the whole text of a frame, line breaks included, at most twice a second. */
    onText: (text: string) => void;
  }
>;
