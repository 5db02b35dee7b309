import { useRef } from 'react';
import type { BottomSheetHandle } from '@/design-system/KVBottomSheet';
import { NextButton } from '@/design-system/NextButton';
import { RadioBottomSheet } from '@/design-system/ui-kit/RadioBottomSheet';

type Props = {
  isVisible: boolean;
  headerTitle: string;
  list: readonly { id: string; text: string }[];
  /** The chosen item's id; empty without one. */
  selectedList: string;
  onPressListItem: (id: string) => unknown;
  buttonDisabled: boolean;
  onClose: () => unknown;
};

/** A sheet to pick one of a list. A tap holds at once; the button only closes. */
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
