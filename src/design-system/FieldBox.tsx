import { fieldTouchProps } from './fieldTouch';
import { KVPressable, type KVPressableProps } from './KVPressable';

/**
 * The box around an input. A tap beside the text focuses the input, by the caller's `onPress`. Screen readers and
 * keyboards find only the input.
 */
export const FieldBox = (props: KVPressableProps) => (
  <KVPressable
    accessible={false}
    accessibilityRole="none"
    tabIndex={-1}
    pressedOpacity={1}
    {...fieldTouchProps}
    {...props}
  />
);
