import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { RowView } from './RowView';
import { useResponsiveStyle } from './useResponsiveStyle';

/** `onAccordionPress` gets the state before the press. */
export type AccordionState = { isExpanded: boolean; onAccordionPress: (isExpanded: boolean) => unknown };

/** Which row of a list is open: none at first, then one at a time. A new `key` on the list closes the open row. */
export function useAccordion() {
  const [openIndex, setOpenIndex] = useState<number>();
  return (index: number): AccordionState => ({
    isExpanded: index === openIndex,
    onAccordionPress: (isExpanded) => setOpenIndex(isExpanded ? undefined : index),
  });
}

type Props = AccordionState & {
  /** What stands before the caret. */
  header: ReactNode;
  children: ReactNode;
};

/** A row that unfolds its content. */
export function AccordionRow({ header, isExpanded, onAccordionPress, children }: Props) {
  const { gray50, gray100, white, adjustScale, basePadding } = useResponsiveStyle();
  const rowStyle = { borderBottomWidth: 1, borderBottomColor: gray100, paddingHorizontal: basePadding };
  return (
    <View>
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
