import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type FilmViewProps = {
  uri: string;
  isPlaying: boolean;
  style?: StyleProp<ViewStyle>;
};
/** A film as a moving ground: silent, in a loop, without controls, cropped to fill. */
export type FilmViewComponent = ComponentType<FilmViewProps>;
