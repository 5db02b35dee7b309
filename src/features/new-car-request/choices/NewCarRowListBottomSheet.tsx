import { Fragment, type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { getFlexListItemWidth } from '@/design-system/flexListItemWidth';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { useKVStyles } from '@/design-system/scaling';
import { rowsOf } from '../step/rowsOf';
import { type ChoiceCell, DefaultRenderItem } from './ChoiceCells';

type ChoiceItem = {
  id: string;
  text: string;
  /** What only this choice does, after `onPressSelectButton`. */
  onPress?: () => unknown;
};

type Props = {
  isVisible: boolean;
  headerTitle: string;
  optionList: readonly ChoiceItem[];
  renderItem?: (cell: ChoiceCell) => ReactNode;
  selectedItem?: { id: string };
  numColumns?: number;
  onClose: () => unknown;
  onPressSelectButton: (item: { id: string; text: string }) => unknown;
};

const GAP = 8;

/** A sheet with a grid of short choices. A choice closes it. */
export function NewCarRowListBottomSheet(props: Props) {
  const { isVisible, headerTitle, optionList, renderItem = DefaultRenderItem, selectedItem, numColumns = 3 } = props;
  const sheet = useRef<BottomSheetHandle>(null);
  const scale = useKVStyles();
  const { adjustScale, basePadding } = scale;
  const width = getFlexListItemWidth({ itemCount: numColumns, gapSize: GAP }, scale);
  const choose = ({ id, text, onPress }: ChoiceItem) => {
    props.onPressSelectButton({ id, text });
    sheet.current?.close();
    onPress?.();
  };
  return (
    <KVBottomSheet
      ref={sheet}
      type="base"
      visible={isVisible}
      hasHeader
      headerTitle={headerTitle}
      hasBottomInsets="exact"
      onClose={props.onClose}
    >
      <View style={{ gap: adjustScale(GAP), paddingHorizontal: basePadding, paddingBottom: basePadding }}>
        {rowsOf(optionList, numColumns).map((row) => (
          <View key={row[0]?.id} accessibilityRole="radiogroup" style={{ flexDirection: 'row', gap: adjustScale(GAP) }}>
            {row.map((item) => (
              <Fragment key={item.id}>
                {renderItem({ ...item, width, isSelected: item.id === selectedItem?.id, onPress: () => choose(item) })}
              </Fragment>
            ))}
          </View>
        ))}
      </View>
    </KVBottomSheet>
  );
}
