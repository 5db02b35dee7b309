import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { RowView } from './RowView';
import { useResponsiveStyle } from './useResponsiveStyle';

/** `onAccordionPress` gets the state before the press, `onOpened` the place of the opened row on the page. */
export type AccordionState = {
  isExpanded: boolean;
  onAccordionPress: (isExpanded: boolean) => unknown;
  onOpened?: (y: number) => unknown;
};

type ListProps<Item> = Omit<ScrollViewProps, 'children'> & {
  items: readonly Item[];
  renderRow: (item: Item, state: AccordionState) => ReactNode;
};

/**
 * A page of rows, of which one at a time is open, none at first. An opened row begins at its head: when a long text above
 * it has closed, the page scrolls up to it. A new `key` closes the open row.
 */
export function AccordionList<Item>({ items, renderRow, ...page }: ListProps<Item>) {
  const [openIndex, setOpenIndex] = useState<number>();
  const scrollView = useRef<ScrollView>(null);
  const offset = useRef(0);
  /** An open row may grow later, when a picture in it has loaded: the reader then stays where they are. */
  const isOpening = useRef(false);
  const showHead = (y: number) => {
    if (isOpening.current && y < offset.current) scrollView.current?.scrollTo({ y, animated: false });
    isOpening.current = false;
  };
  const stateOf = (index: number): AccordionState => ({
    isExpanded: index === openIndex,
    onAccordionPress: (isExpanded) => {
      isOpening.current = !isExpanded;
      setOpenIndex(isExpanded ? undefined : index);
    },
    onOpened: showHead,
  });
  return (
    <ScrollView
      {...page}
      ref={scrollView}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
      }}
    >
      {items.map((item, index) => renderRow(item, stateOf(index)))}
    </ScrollView>
  );
}

type Props = AccordionState & {
  /** What stands before the caret. */
  header: ReactNode;
  children: ReactNode;
};

/** A row that unfolds its content. */
export function AccordionRow({ header, isExpanded, onAccordionPress, onOpened, children }: Props) {
  const { gray50, gray100, white, adjustScale, basePadding } = useResponsiveStyle();
  const rowStyle = { borderBottomWidth: 1, borderBottomColor: gray100, paddingHorizontal: basePadding };
  return (
    <View onLayout={({ nativeEvent }) => isExpanded && onOpened?.(nativeEvent.layout.y)}>
      <KVPressable aria-expanded={isExpanded} onPress={() => onAccordionPress(isExpanded)}>
        <RowView gap={12} style={[rowStyle, { backgroundColor: white, paddingVertical: adjustScale(18) }]}>
          <View style={{ flex: 1 }}>{header}</View>
          <KVIcon icon={isExpanded ? 'icon-caret-up-24' : 'icon-caret-down-24'} />
        </RowView>
      </KVPressable>
      {isExpanded && <View style={[rowStyle, { backgroundColor: gray50 }]}>{children}</View>}
    </View>
  );
}
