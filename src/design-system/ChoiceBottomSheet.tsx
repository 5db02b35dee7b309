import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { ChoiceRow } from './ChoiceRow';
import { type BottomSheetHandle, KVBottomSheet } from './KVBottomSheet';
import { KVText } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type Props<Item> = {
  visible: boolean;
  title?: string;
  /** The name for screen readers, for a sheet without a title. */
  label?: string;
  items: readonly Item[];
  textOf: (item: Item) => string;
  isSelected: (item: Item) => boolean;
  onPressItem: (item: Item) => unknown;
  /** The sheet has slid out: the owner hides it. */
  onClose: () => void;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    title: { paddingHorizontal: basePadding, paddingTop: adjustScale(16) },
    list: { flexGrow: 0 },
    rows: { paddingVertical: adjustScale(12) },
    row: { height: adjustScale(56) },
    text: { flex: 1 },
  }) as const;

/** A sheet with a few filters or orders; choosing one closes it. */
export function ChoiceBottomSheet<Item>(props: Props<Item>) {
  const { visible, title, label = title, items, textOf, isSelected, onPressItem, onClose } = props;
  const { styles } = useResponsiveStyle(createStyles);
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <KVBottomSheet ref={sheet} label={label} visible={visible} type="accordion" canCloseBackdropPress onClose={onClose}>
      {!!title && (
        <KVText b2 weight="700" accessibilityRole="header" containerStyle={styles.title}>
          {title}
        </KVText>
      )}
      <ScrollView accessibilityRole="radiogroup" style={styles.list} contentContainerStyle={styles.rows}>
        {items.map((item) => (
          <ChoiceRow
            key={textOf(item)}
            accessibilityRole="radio"
            isSelected={isSelected(item)}
            onPress={() => {
              onPressItem(item);
              sheet.current?.close();
            }}
            style={styles.row}
          >
            <KVText b3 containerStyle={styles.text}>
              {textOf(item)}
            </KVText>
          </ChoiceRow>
        ))}
      </ScrollView>
    </KVBottomSheet>
  );
}
