import type { StyleProp, ViewStyle } from 'react-native';
import { KVPressable, type KVPressableProps } from './KVPressable';
import { KVText, type TextWeight } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

/** Ids are compared by type too: 1 is not "1". */
export type FilterOption = { id: string | number; title: string };

export type FilterItemProps<Option extends FilterOption> = Pick<KVPressableProps, 'onLayout'> & {
  item: Option;
  type: 'border' | 'borderless';
  selected: boolean;
  selectedItemWeight?: TextWeight;
  itemStyle?: StyleProp<ViewStyle>;
  selectedItemStyle?: StyleProp<ViewStyle>;
  onPress: (item: Option) => unknown;
};

const createStyles = ({ adjustScale, fullBorderRadius }: StyleValues) => ({
  chip: {
    borderWidth: 1,
    borderRadius: fullBorderRadius,
    paddingVertical: adjustScale(5),
    paddingHorizontal: adjustScale(15),
  },
  border: { marginRight: adjustScale(4) },
  borderless: { marginRight: adjustScale(8) },
});

export function FilterItem<Option extends FilterOption>(props: FilterItemProps<Option>) {
  const { item, type, selected, selectedItemWeight = '700', itemStyle, selectedItemStyle, onPress, onLayout } = props;
  const { styles, green500, white, gray100, gray900 } = useResponsiveStyle(createStyles);
  const fill = selected ? green500 : type === 'border' ? white : gray100;
  const borderColor = selected ? green500 : gray100;
  return (
    <KVPressable
      accessibilityRole="radio"
      aria-checked={selected}
      onLayout={onLayout}
      onPress={() => onPress(item)}
      style={[
        styles.chip,
        styles[type],
        { backgroundColor: fill, borderColor },
        selected ? selectedItemStyle : itemStyle,
      ]}
    >
      <KVText b5 weight={selected ? selectedItemWeight : '400'} color={selected ? white : gray900}>
        {item.title}
      </KVText>
    </KVPressable>
  );
}
