import type { ViewProps } from 'react-native';

/** `place`: the knob's distance from the track's left end, in points, to which it moves; `from`: where it starts. */
export type ToggleKnobProps = ViewProps & { place: number; from: number };
