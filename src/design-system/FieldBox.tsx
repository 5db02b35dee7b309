import { fieldTouch } from './fieldTouch';
import { KVPressable, type KVPressableProps } from './KVPressable';

/**
 * The box around an input: a tap beside the text focuses the input. Screen readers and keyboards find the input alone.
 */
export const FieldBox = (props: KVPressableProps) => (
  <KVPressable
    accessible={false}
    accessibilityRole="none"
    tabIndex={-1}
    pressedOpacity={1}
    {...fieldTouch}
    {...props}
  />
);
