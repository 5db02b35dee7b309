import type { StyleProp, ViewStyle } from 'react-native';
import { KVPressable, type KVPressableProps } from './KVPressable';
import { KVText, type TextWeight } from './KVText';
import { KVStyles } from './scaling';
import { useKVTheme } from './theme';
import { useResponsiveStyle } from './useResponsiveStyle';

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

const createStyles = () => {
  const { adjustScale, fullBorderRadius } = KVStyles();
  return {
    chip: {
      borderWidth: 1,
      borderRadius: fullBorderRadius,
      paddingVertical: adjustScale(5),
      paddingHorizontal: adjustScale(15),
    },
    border: { marginRight: adjustScale(4) },
    borderless: { marginRight: adjustScale(8) },
  };
};

export function FilterItem<Option extends FilterOption>(props: FilterItemProps<Option>) {
  const { item, type, selected, selectedItemWeight = '700', itemStyle, selectedItemStyle, onPress, onLayout } = props;
  const { styles } = useResponsiveStyle(createStyles);
  const theme = useKVTheme();
  const fill = selected ? theme.green500 : type === 'border' ? theme.white : theme.gray100;
  const borderColor = selected ? theme.green500 : theme.gray100;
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
      <KVText b5 weight={selected ? selectedItemWeight : '400'} color={selected ? theme.white : theme.gray900}>
        {item.title}
      </KVText>
    </KVPressable>
  );
}
