import { type ReactNode, type Ref, useState } from 'react';
import { ScrollView } from 'react-native';
import { type BottomSheetHandle, KVBottomSheet, type KVBottomSheetProps } from '../KVBottomSheet';
import { KVButton } from '../KVButton';
import { KVRadioButton } from '../KVRadioButton';
import type { RadioEntry } from '../RadioButton';
import { useKVStyles } from '../scaling';

type RadioBottomSheetProps = Omit<KVBottomSheetProps, 'children'> & {
  buttonList: readonly RadioEntry[];
  selectedId?: RadioEntry['id'];
  /** Without it there is no select button. */
  selectButtonText?: string;
  /** Called with the entry when the user taps it, and again by the select button. */
  onPressSelectButton?: (entry: RadioEntry) => unknown;
  /** Content in place of the select button. */
  footer?: ReactNode;
  /** The same as `ref`. */
  containerRef?: Ref<BottomSheetHandle>;
};

/** The closed state, for a screen with one radio sheet for several fields. */
export const INITIAL_RADIO_BOTTOM_SHEET_INFO: RadioBottomSheetProps = {
  buttonList: [],
  headerTitle: '',
  visible: false,
  onClose: () => {},
  onPressSelectButton: () => {},
};

/** A sheet with entries of which the user selects one. The owner closes it. */
export function RadioBottomSheet(props: RadioBottomSheetProps) {
  const {
    buttonList,
    selectedId,
    selectButtonText,
    onPressSelectButton,
    footer,
    ref,
    containerRef = ref,
    ...sheet
  } = props;
  // `checkedId`: the entry that the user has tapped last, until the owner passes another `selectedId`.
  const [selection, setSelection] = useState({ selectedId, checkedId: selectedId });
  if (selection.selectedId !== selectedId) setSelection({ selectedId, checkedId: selectedId });
  const { adjustScale, basePadding } = useKVStyles();
  const reportEntry = (id: RadioEntry['id'] | undefined) => {
    const entry = buttonList.find((entry) => entry.id === id);
    return entry && onPressSelectButton?.(entry);
  };
  return (
    <KVBottomSheet canCloseBackdropPress hasHeader type="base" {...sheet} ref={containerRef}>
      <ScrollView
        style={{ flexGrow: 0 }}
        contentContainerStyle={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(16) }}
      >
        <KVRadioButton
          direction="column"
          gap={32}
          // As wide as the sheet, so that a tap beside the text selects too.
          itemContainerStyle={{ alignSelf: 'stretch' }}
          buttonList={buttonList}
          selectedId={selection.checkedId}
          onPress={(id) => {
            setSelection({ selectedId, checkedId: id });
            return reportEntry(id);
          }}
        />
      </ScrollView>
      {!!selectButtonText && (
        <KVButton
          text={selectButtonText}
          disabled={selection.checkedId === undefined}
          onPress={() => reportEntry(selection.checkedId)}
          containerStyle={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(12) }}
          buttonStyle={{ borderRadius: adjustScale(8) }}
        />
      )}
      {footer}
    </KVBottomSheet>
  );
}
