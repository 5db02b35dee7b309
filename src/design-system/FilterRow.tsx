import { useRef } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { FilterItem, type FilterItemProps, type FilterOption } from './FilterItem';
import { useKVStyles } from './scaling';
import { MIN_TOUCH_SIZE } from './TouchTarget';

type Props<Option extends FilterOption> = Pick<
  FilterItemProps<Option>,
  'type' | 'itemStyle' | 'selectedItemStyle' | 'selectedItemWeight'
> & {
  items: readonly Option[];
  selectedId?: FilterOption['id'];
  onItemPress: (item: Option) => unknown;
  /** A pressed chip moves to the middle of the row. */
  hasAutoScroll?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Chips side by side; they scroll only when they are wider than their place. */
export function FilterRow<Option extends FilterOption>(props: Props<Option>) {
  const { items, selectedId, onItemPress, hasAutoScroll = false, style, ...itemProps } = props;
  const { basePadding, adjustScale } = useKVStyles();
  const row = useRef<ScrollView>(null);
  const chipLayouts = useRef(new Map<FilterOption['id'], { x: number; width: number }>());
  const rowWidth = useRef(0);
  // A scroll view takes no touches beyond its edges. Padding makes the row as high as a finger, and a negative margin
  // takes that height out of the layout again. A chip is 32 design points high.
  const touchPadding = Math.max(0, (MIN_TOUCH_SIZE - adjustScale(32)) / 2);

  const pressChip = (item: Option) => {
    const chip = chipLayouts.current.get(item.id);
    if (hasAutoScroll && chip) {
      const middle = chip.x + chip.width / 2 - rowWidth.current / 2;
      row.current?.scrollTo({ x: Math.max(0, middle), animated: true });
    }
    return onItemPress(item);
  };

  return (
    <ScrollView
      ref={row}
      horizontal
      scrollsToTop={false}
      // Android: a swipe on the chips would turn the page of the tabs around them.
      nestedScrollEnabled
      alwaysBounceHorizontal={false}
      showsHorizontalScrollIndicator={false}
      accessibilityRole="radiogroup"
      keyboardShouldPersistTaps="handled"
      style={[{ marginVertical: -touchPadding }, style]}
      contentContainerStyle={{ paddingVertical: touchPadding, paddingLeft: basePadding, paddingRight: adjustScale(12) }}
      onLayout={({ nativeEvent }) => {
        rowWidth.current = nativeEvent.layout.width;
      }}
    >
      {items.map((item) => (
        <FilterItem
          key={item.id}
          {...itemProps}
          item={item}
          selected={item.id === selectedId}
          onLayout={({ nativeEvent }) => chipLayouts.current.set(item.id, nativeEvent.layout)}
          onPress={pressChip}
        />
      ))}
    </ScrollView>
  );
}
