import type { ViewProps } from 'react-native';

/** `place`: how far from the track's left end it stands or moves to, in points; it starts from `from`. */
export type ToggleKnobProps = ViewProps & { place: number; from: number };
