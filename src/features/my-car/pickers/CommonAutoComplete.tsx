import { useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { fieldTouchProps } from '@/design-system/fieldTouch';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVPressable } from '@/design-system/KVPressable';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  autoCompleteList: readonly string[];
  /** The text of the field above. */
  inputValue: string;
  onAutoCompletePress: (text: string) => void;
  onScroll: () => void;
  onScrollEnd: () => void;
};

const VISIBLE_ROWS = 5;
const BORDER = 1.5;
/** Rows that are drawn ahead, below the visible ones. */
const EXTRA_ROWS = 15;

const createStyles = ({ adjustScale, green500, white }: StyleValues) => {
  const rowHeight = adjustScale(48);
  return {
    rowHeight,
    box: {
      height: VISIBLE_ROWS * rowHeight + 2 * BORDER,
      borderWidth: BORDER,
      borderRadius: adjustScale(8),
      borderColor: green500,
      backgroundColor: white,
    },
    row: { height: rowHeight, justifyContent: 'center', paddingHorizontal: adjustScale(16) },
  } as const;
};

/** Suggestions under a text field, in a box of five rows. It stays, empty, when nothing fits the typed text. */
export function CommonAutoComplete(props: Props) {
  const { autoCompleteList, inputValue } = props;
  if (autoCompleteList.length === 0 && inputValue === '') return null;
  // With a new key the list starts again at its top.
  return <Suggestions key={inputValue} {...props} />;
}

function Suggestions({ autoCompleteList, inputValue, onAutoCompletePress, onScroll, onScrollEnd }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  // One letter finds hundreds of names, and a FlatList does not work inside another scroll view.
  const [rowCount, setRowCount] = useState(VISIBLE_ROWS + EXTRA_ROWS);
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const lastVisibleRow = Math.ceil(nativeEvent.contentOffset.y / styles.rowHeight) + VISIBLE_ROWS;
    if (lastVisibleRow + VISIBLE_ROWS > rowCount) setRowCount(lastVisibleRow + EXTRA_ROWS);
    onScroll();
  };
  const rows = autoCompleteList.slice(0, rowCount);
  return (
    // In a browser a tap would take the focus from the field, which hides these rows before the tap has ended.
    <View {...fieldTouchProps}>
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={handleScroll}
        onScrollEndDrag={onScrollEnd}
        onMomentumScrollEnd={onScrollEnd}
        style={styles.box}
      >
        {rows.map((text) => (
          <KVPressable key={text} onPress={() => onAutoCompletePress(text)} style={styles.row}>
            <KVHighlightText b5 text={text} highlightText={inputValue} numberOfLines={1} />
          </KVPressable>
        ))}
        {/* Room for the rows that are not drawn yet. */}
        <View style={{ height: (autoCompleteList.length - rows.length) * styles.rowHeight }} />
      </ScrollView>
    </View>
  );
}
