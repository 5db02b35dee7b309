import { LinearGradient } from 'expo-linear-gradient';
import { useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { FilterOption } from './FilterItem';
import { FilterRow } from './FilterRow';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { OverlayWindow } from './overlay/OverlayWindow';
import { SortingFilterDropDownItem } from './SortingFilterDropDownItem';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

export type ListSortingFilterProps<Option extends FilterOption, Sort extends FilterOption> = {
  items: readonly Option[];
  selectedId?: FilterOption['id'];
  onItemPress: (item: Option) => unknown;
  itemStyle?: StyleProp<ViewStyle>;
  selectedItemStyle?: StyleProp<ViewStyle>;
  /** A pressed chip moves to the middle of the row. */
  hasAutoScroll?: boolean;
  /** Title of the current order. */
  sort: string;
  /** Called by the sort button and by every way of closing the drop-down: the screen flips `isSortDropdownOpened`. */
  onSortPress: () => unknown;
  sortItems?: readonly Sort[];
  selectedSortId?: FilterOption['id'];
  onSortItemPress?: (item: Sort) => unknown;
  isSortDropdownOpened?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale, basePadding, gray50 }: StyleValues) =>
  ({
    bar: { flexDirection: 'row', alignItems: 'center', paddingRight: basePadding, backgroundColor: gray50 },
    chips: { flex: 1 },
    fade: {
      position: 'absolute',
      top: 0,
      right: 0,
      width: adjustScale(12),
      height: adjustScale(32),
      pointerEvents: 'none',
    },
    sort: { flexDirection: 'row', alignItems: 'center', marginLeft: adjustScale(12) },
    list: { flexGrow: 0 },
    dropDown: { position: 'absolute', left: 0, right: 0, bottom: 0 },
    dim: { flex: 1, backgroundColor: 'rgba(0,0,0,0.5)' },
  }) as const;

/** Chips that filter a list, and a drop-down for its order. */
export function ListSortingFilter<Option extends FilterOption, Sort extends FilterOption>(
  props: ListSortingFilterProps<Option, Sort>,
) {
  const {
    items,
    selectedId,
    onItemPress,
    itemStyle,
    selectedItemStyle,
    hasAutoScroll,
    sort,
    onSortPress,
    sortItems = [],
    selectedSortId,
    onSortItemPress,
    isSortDropdownOpened = false,
    containerStyle,
  } = props;
  const { styles, windowWidth, windowHeight, gray50, gray700 } = useResponsiveStyle(createStyles);
  const bar = useRef<View>(null);
  const [dropDownTop, setDropDownTop] = useState(0);
  const { top } = useSafeAreaInsets();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the bar moves with the window and the status bar
  useLayoutEffect(() => {
    if (!isSortDropdownOpened) return;
    bar.current?.measure((_x, _y, _width, height, _pageX, pageY) => setDropDownTop(pageY + height));
  }, [isSortDropdownOpened, windowWidth, windowHeight, top]);

  return (
    <View ref={bar} collapsable={false} style={[styles.bar, containerStyle]}>
      <View style={styles.chips}>
        <FilterRow type="border" {...{ items, selectedId, onItemPress, itemStyle, selectedItemStyle, hasAutoScroll }} />
        <LinearGradient
          // `gray50` from wholly transparent to solid.
          colors={['rgba(245, 246, 248, 0)', gray50]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.fade}
        />
      </View>
      <KVPressable aria-expanded={isSortDropdownOpened} onPress={onSortPress} style={styles.sort}>
        <KVText b4 color={gray700}>
          {sort}
        </KVText>
        <KVIcon icon="icon-drop-down-24" />
      </KVPressable>
      {isSortDropdownOpened && dropDownTop > 0 && (
        <OverlayWindow onBack={onSortPress} label="정렬">
          {/* A tap above the drop-down closes it too. */}
          <KVPressable
            accessible={false}
            accessibilityRole="none"
            tabIndex={-1}
            pressedOpacity={1}
            onPress={onSortPress}
            style={StyleSheet.absoluteFill}
          />
          <View style={[styles.dropDown, { top: dropDownTop }]}>
            <ScrollView bounces={false} style={styles.list}>
              {sortItems.map((item) => (
                <SortingFilterDropDownItem
                  key={item.id}
                  item={item}
                  selected={item.id === selectedSortId}
                  onPress={(pressedItem) => {
                    onSortItemPress?.(pressedItem);
                    onSortPress();
                  }}
                />
              ))}
            </ScrollView>
            <KVPressable accessibilityLabel="닫기" pressedOpacity={1} onPress={onSortPress} style={styles.dim} />
          </View>
        </OverlayWindow>
      )}
    </View>
  );
}
