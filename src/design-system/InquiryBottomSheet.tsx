import { useRef } from 'react';
import { View } from 'react-native';
import { createOverlayHost } from '@/core/overlayHost';
import { InquiryItem } from './InquiryItem';
import { type BottomSheetHandle, KVBottomSheet } from './KVBottomSheet';
import { useOverlayItem } from './overlay/useOverlayItem';
import { useKVStyles } from './scaling';

type Inquiry = {
  name: string;
  description: string;
  onPress?: () => unknown;
  /** Called when the sheet has closed, whichever way. */
  onBottomSheetClose?: () => void;
};
const host = createOverlayHost<Inquiry>();

/** A sheet with one contact of the customer centre. Mounted once; `InquiryBottomSheet.open` shows it. */
export function InquiryBottomSheet() {
  const { adjustScale } = useKVStyles();
  const { item, mountKey, hide } = useOverlayItem(host);
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <KVBottomSheet
      // If the close callback opens the sheet again, a new key makes it slide in again.
      key={mountKey}
      ref={sheet}
      label={item?.name}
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
