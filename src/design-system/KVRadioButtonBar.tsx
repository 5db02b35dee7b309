import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVPressable } from './KVPressable';
import { KVText, type KVTextProps } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type KVRadioButtonBarProps<Id extends string | number> = {
  buttonList: readonly { id: Id; text: string }[];
  selectedId?: Id;
  /** Also called for a press on the selected button. */
  onSelect: (id: Id) => unknown;
  /** The selected button is dark in place of white. */
  isDark?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** The properties of every label. */
  fontStyle?: Omit<KVTextProps, 'children'>;
};

const createStyles = ({ adjustScale, gray100, gray50, gray200 }: StyleValues) =>
  ({
    bar: {
      flexDirection: 'row',
      borderWidth: 1,
      borderRadius: adjustScale(8),
      padding: 1,
      overflow: 'hidden',
      borderColor: gray100,
      backgroundColor: gray50,
    },
    line: {
      position: 'absolute',
      left: 0,
      top: adjustScale(16),
      bottom: adjustScale(16),
      width: 1,
      backgroundColor: gray200,
    },
    button: { flex: 1, alignItems: 'center', paddingVertical: adjustScale(12), borderRadius: adjustScale(6) },
  }) as const;

export function KVRadioButtonBar<Id extends string | number>(props: KVRadioButtonBarProps<Id>) {
  const { buttonList, selectedId, onSelect, isDark = false, containerStyle, fontStyle } = props;
  const { styles, gray300, gray500, gray700, gray900, white } = useResponsiveStyle(createStyles);
  const [selectedBackground, selectedColor, selectedWeight] = isDark
    ? ([gray700, white, '700'] as const)
    : ([white, gray900, '600'] as const);
  const otherColor = isDark ? gray500 : gray300;
  return (
    <View accessibilityRole="radiogroup" style={[styles.bar, containerStyle]}>
      {buttonList.map(({ id, text }, index) => {
        const isSelected = id === selectedId;
        const hasLine = index > 0 && !isSelected && buttonList[index - 1]?.id !== selectedId;
        return (
          <KVPressable
            key={id}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onSelect(id)}
            style={[styles.button, isSelected && { backgroundColor: selectedBackground }]}
          >
            {hasLine && <View style={styles.line} />}
            <KVText
              weight={isSelected ? selectedWeight : '400'}
              color={isSelected ? selectedColor : otherColor}
              {...fontStyle}
            >
              {text}
            </KVText>
          </KVPressable>
        );
      })}
    </View>
  );
}
