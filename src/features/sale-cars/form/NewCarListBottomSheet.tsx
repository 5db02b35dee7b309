import { useRef } from 'react';
import type { BottomSheetHandle } from '@/design-system/KVBottomSheet';
import { NextButton } from '@/design-system/NextButton';
import { RadioBottomSheet } from '@/design-system/ui-kit/RadioBottomSheet';

type Props = {
  isVisible: boolean;
  headerTitle: string;
  list: readonly { id: string; text: string }[];
  /** The chosen item's id, or an empty text. */
  selectedList: string;
  onPressListItem: (id: string) => unknown;
  buttonDisabled: boolean;
  onClose: () => unknown;
};

/** A sheet to choose from a list. A tap chooses at once; the button only closes the sheet. */
export function NewCarListBottomSheet(props: Props) {
  const { isVisible, headerTitle, list, selectedList, onPressListItem, buttonDisabled, onClose } = props;
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <RadioBottomSheet
      containerRef={sheet}
      visible={isVisible}
      headerTitle={headerTitle}
      canCloseBackdropPress={false}
      hasBottomInsets="exact"
      buttonList={list}
      selectedId={selectedList}
      onPressSelectButton={({ id }) => onPressListItem(String(id))}
      onClose={onClose}
      footer={<NextButton text="선택" disabled={buttonDisabled} onPress={() => sheet.current?.close()} />}
    />
  );
}
