import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type FilmViewProps = {
  uri: string;
  isPlaying: boolean;
  style?: StyleProp<ViewStyle>;
};
/** A film as a moving background: silent, in a loop, without controls, cropped to fill its place. */
export type FilmViewComponent = ComponentType<FilmViewProps>;
