import { useRef } from 'react';
import { View } from 'react-native';
import { overlayHost } from '@/core/overlayHost';
import { InquiryItem } from './InquiryItem';
import { type BottomSheetHandle, KVBottomSheet } from './KVBottomSheet';
import { useOpened } from './overlay/useOpened';
import { useKVStyles } from './scaling';

type Inquiry = {
  name: string;
  description: string;
  onPress?: () => unknown;
  /** The sheet has closed, whichever way. */
  onBottomSheetClose?: () => void;
};
const host = overlayHost<Inquiry>();

/** Offers one contact of the customer centre. Mounted once; `InquiryBottomSheet.open` reaches it from anywhere. */
export function InquiryBottomSheet() {
  const { adjustScale } = useKVStyles();
  const { item, showing, hide } = useOpened(host);
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <KVBottomSheet
      // Opened again by its own close callback, it must slide in anew.
      key={showing}
      ref={sheet}
      visible={!!item}
      type="base"
      canCloseBackdropPress
      onClose={() => {
        if (hide()) item?.onBottomSheetClose?.();
      }}
    >
      {item && (
        <View style={{ paddingTop: adjustScale(16) }}>
          <InquiryItem
            name={item.name}
            description={item.description}
            onPress={() => {
              item.onPress?.();
              sheet.current?.close();
            }}
          />
        </View>
      )}
    </KVBottomSheet>
  );
}

InquiryBottomSheet.open = host.open;
