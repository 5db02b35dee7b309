import { useEffect, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, Platform, ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { KVAnimatedTopTabItem, type KVAnimatedTopTabItemProps } from './KVAnimatedTopTabItem';
import { type TabPlace, type TabPosition, TopTabIndicator } from './TopTabIndicator';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

/** The bar's height in design points. */
export const ANIMATION_TOP_TAB_HEIGHT = 64;

type TopTab = { id: string | number; title: string };

type KVAnimatedTopTabProps<Item extends TopTab> = Pick<
  KVAnimatedTopTabItemProps,
  'itemStyle' | 'itemTextStyle' | 'isLightColor'
> & {
  items: readonly Item[];
  selectedIdx: number;
  /** Called by a press; the tab is selected when the owner passes the new `selectedIdx`. */
  onTabChange: (item: Item, index: number) => unknown;
  /** "flexStart": tabs as wide as their titles, in a row that scrolls. "fill": tabs that share the window's width. */
  type?: 'fill' | 'flexStart';
  /** The position of a pager that the indicator follows. */
  indicatorPosition?: TabPosition;
  /** The gap between tabs, in design points. */
  itemGap?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale, basePadding, windowWidth, white }: StyleValues) => {
  const height = adjustScale(ANIMATION_TOP_TAB_HEIGHT);
  return {
    bar: { height, maxHeight: height, flexGrow: 0, flexShrink: 0, backgroundColor: white },
    row: { paddingHorizontal: basePadding },
    filled: { width: windowWidth },
  };
};

export function KVAnimatedTopTab<Item extends TopTab>(props: KVAnimatedTopTabProps<Item>) {
  const { styles, adjustScale, windowWidth, white, gray900 } = useResponsiveStyle(createStyles);
  const {
    items,
    selectedIdx,
    onTabChange,
    type,
    indicatorPosition,
    itemGap = 16,
    containerStyle,
    ...itemProps
  } = props;
  const scroll = useRef<ScrollView>(null);
  const [position] = useState(() => new Animated.Value(selectedIdx));
  const [tabLayouts, setTabLayouts] = useState<Record<number, TabPlace>>({});
  const places = items.flatMap((_, index) => tabLayouts[index] ?? []);
  const isMeasured = places.length === items.length;
  const hasOwnWidths = type === 'flexStart';

  // biome-ignore lint/correctness/useExhaustiveDependencies: a tab that grows a little must not scroll the row
  useEffect(() => {
    const { x = 0, width = 0 } = tabLayouts[selectedIdx] ?? {};
    scroll.current?.scrollTo({ x: x + width / 2 - windowWidth / 2, animated: true });
  }, [selectedIdx, windowWidth, isMeasured]);
  useEffect(() => {
    Animated.timing(position, { toValue: selectedIdx, duration: 200, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [selectedIdx, position]);

  const saveLayout = (index: number) => (event: LayoutChangeEvent) => {
    const { x, width } = event.nativeEvent.layout;
    setTabLayouts((previous) => ({ ...previous, [index]: { x, width } }));
  };
  return (
    <ScrollView
      ref={scroll}
      horizontal
      scrollsToTop={false}
      bounces={false}
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      accessibilityRole="tablist"
      style={[styles.bar, containerStyle]}
      contentContainerStyle={[styles.row, { gap: adjustScale(itemGap) }, !hasOwnWidths && styles.filled]}
    >
      {items.map((item, index) => (
        <KVAnimatedTopTabItem
          key={`TAB_ITEM_${item.id}`}
          {...itemProps}
          title={item.title}
          isSelected={index === selectedIdx}
          onPress={() => onTabChange(item, index)}
          onLayout={saveLayout(index)}
          itemStyle={[!hasOwnWidths && { flex: 1 }, itemProps.itemStyle]}
        />
      ))}
      {isMeasured && (
        <TopTabIndicator
          places={places}
          position={indicatorPosition ?? position}
          color={itemProps.isLightColor ? white : gray900}
        />
      )}
    </ScrollView>
  );
}
