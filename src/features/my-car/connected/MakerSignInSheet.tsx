import { useRef } from 'react';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { Toast } from '@/design-system/Toast';
import { KVWebView } from '@/features/menu/shared';
import { outcomeOf } from './makerSignIn';

type Props = { uri: string; isVisible: boolean; onLinked: () => unknown; onClose: () => void };

/** The maker's sign-in pages. The web view may report the last page several times; only the first report counts. */
export function MakerSignInSheet({ uri, isVisible, onLinked, onClose }: Props) {
  const sheet = useRef<BottomSheetHandle>(null);
  const hasEnded = useRef(false);
  const handlePageChange = ({ url }: { url: string }) => {
    const outcome = outcomeOf(url);
    if (!outcome || hasEnded.current) return;
    hasEnded.current = true;
    sheet.current?.close();
    if (outcome === 'linked') onLinked();
    else Toast.info('manage', { text: '연동하지 못했어요', hasIcon: false });
  };
  return (
    <KVBottomSheet
      ref={sheet}
      visible={isVisible}
      fullSize
      hasHeader
      hasHeaderLeftCloseButton
      headerTitle="커넥티드 서비스"
      hasBottomInsets="exact"
      canCloseBackdropPress
      onClose={() => {
        hasEnded.current = false;
        onClose();
      }}
    >
      <KVWebView uri={uri} title="커넥티드 서비스" onNavigate={handlePageChange} />
    </KVBottomSheet>
  );
}
