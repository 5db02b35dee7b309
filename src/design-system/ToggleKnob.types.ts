import type { ViewProps } from 'react-native';

/** The knob slides to `x`, its distance from the track's left end in points; it is first drawn at `initialX`. */
export type ToggleKnobProps = ViewProps & { x: number; initialX: number };
