import { useRef } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  /** "1" to "9", "0" or "00". */
  onPressNumber: (key: string) => void;
  onPressDelete: () => void;
};

const DELETE = 'delete';
const ROWS = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
  ['00', '0', DELETE],
];

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    key: {
      flex: 1,
      height: adjustScale(60),
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: adjustScale(12),
    },
  }) as const;

/** Points that a finger may move and still press a key. */
const MAX_MOVE = 16;

/**
 * The handlers of a key. `onPress` alone would lose digits when the user types with both thumbs: it ignores the second
 * finger until the first one is lifted. It is only for mice and screen readers, which send no touch events.
 */
function useKeyHandlers(onType: () => void) {
  const start = useRef({ x: 0, y: 0 });
  const isTouched = useRef(false);
  return {
    onTouchStart({ nativeEvent }: GestureResponderEvent) {
      const { pageX: x = 0, pageY: y = 0 } = nativeEvent.changedTouches[0] ?? {};
      start.current = { x, y };
      isTouched.current = true;
    },
    onTouchEnd({ nativeEvent }: GestureResponderEvent) {
      const { pageX = 0, pageY = 0 } = nativeEvent.changedTouches[0] ?? {};
      if (Math.hypot(pageX - start.current.x, pageY - start.current.y) < MAX_MOVE) onType();
    },
    onPress() {
      if (!isTouched.current) onType();
      isTouched.current = false;
    },
  };
}

function Key({ name, onPress }: { name: string; onPress: () => void }) {
  const { styles, gray100 } = useResponsiveStyle(createStyles);
  return (
    <KVPressable
      {...useKeyHandlers(onPress)}
      accessibilityLabel={name === DELETE ? '지우기' : name}
      pressedOpacity={1}
      style={({ pressed }) => [styles.key, pressed && { backgroundColor: gray100 }]}
    >
      {name === DELETE ? (
        <KVIcon icon="icon-arrow-left-24" />
      ) : (
        <KVText b1 weight="400">
          {name}
        </KVText>
      )}
    </KVPressable>
  );
}

export const Keypad = ({ onPressNumber, onPressDelete }: Props) => (
  <View>
    {ROWS.map((keys) => (
      <RowView key={keys.join()}>
        {keys.map((key) => (
          <Key key={key} name={key} onPress={() => (key === DELETE ? onPressDelete() : onPressNumber(key))} />
        ))}
      </RowView>
    ))}
  </View>
);
