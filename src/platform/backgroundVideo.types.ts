import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type BackgroundVideoProps = {
  uri: string;
  isPlaying: boolean;
  style?: StyleProp<ViewStyle>;
};
/** A video as a background: silent, in a loop, without controls, cropped to fill its place. */
export type BackgroundVideoComponent = ComponentType<BackgroundVideoProps>;
