import { useRef } from 'react';
import type { RoadAddress } from '@/api/rest/roadAddress.types';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { type AddressListHandle, CommonAddressList } from './CommonAddressList';

type Props = { visible: boolean; onPress: (address: RoadAddress) => void; onClose: () => void };

/** The search for an address. Each opening begins with an empty field. */
export function AddressBottomSheet({ visible, onPress, onClose }: Props) {
  const list = useRef<AddressListHandle>(null);
  return (
    <KVBottomSheet
      visible={visible}
      fullSize
      hasHeader
      hasTextInput
      headerTitle="주소검색"
      canCloseBackdropPress
      // The field gets the focus only now: browsers scroll to a focused field, also while the sheet still slides.
      onOpened={() => list.current?.focusTextInput()}
      onClose={onClose}
    >
      <CommonAddressList ref={list} onPress={onPress} />
    </KVBottomSheet>
  );
}
