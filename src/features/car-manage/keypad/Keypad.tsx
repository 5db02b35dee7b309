import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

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

const sheet = () => {
  const { adjustScale } = KVStyles();
  return {
    key: {
      flex: 1,
      height: adjustScale(60),
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: adjustScale(12),
    },
  } as const;
};

export function Keypad({ onPressNumber, onPressDelete }: Props) {
  const { styles } = useResponsiveStyle(sheet);
  const { gray100 } = useKVTheme();
  return (
    <View>
      {ROWS.map((keys) => (
        <RowView key={keys.join()}>
          {keys.map((key) => (
            <KVPressable
              key={key}
              accessibilityLabel={key === DELETE ? '지우기' : key}
              pressedOpacity={1}
              onPress={() => (key === DELETE ? onPressDelete() : onPressNumber(key))}
              style={({ pressed }) => [styles.key, pressed && { backgroundColor: gray100 }]}
            >
              {key === DELETE ? (
                <KVIcon icon="icon-arrow-left-24" />
              ) : (
                <KVText b1 weight="400">
                  {key}
                </KVText>
              )}
            </KVPressable>
          ))}
        </RowView>
      ))}
    </View>
  );
}
