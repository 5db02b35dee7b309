import { useEffect, useRef, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { KVLoadingModal } from '@/design-system/KVLoadingModal';
import { SubScreenView } from '@/design-system/SubScreenView';
import type { PageHandle } from '@/platform/webView.types';
import { KVWebView } from '../web/KVWebView';
import { usePageHistory } from '../web/usePageHistory';

/** A partner's booking page, which may close the screen by itself. */
export default function SponsoredBookingScreen({ navigation, route }: ScreenProps<'SponsoredBooking'>) {
  const page = useRef<PageHandle>(null);
  const { onCanGoBackStateChanged } = usePageHistory(page, { hasBackSwipe: false });
  const [hasSlidIn, setSlidIn] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  useEffect(() => navigation.addListener('transitionEnd', () => setSlidIn(true)), [navigation]);
  return (
    <SubScreenView>
      <KVWebView
        ref={page}
        uri={route.params.bookingUrl}
        title="예약"
        // Must be passed, though undefined: by default a script hides the page's own header.
        scriptAfterLoad={undefined}
        onCanGoBackStateChanged={onCanGoBackStateChanged}
        onLoadEnd={() => setLoaded(true)}
        onMessageData={(text) => text === 'goBack' && navigation.goBack()}
      />
      {/* It covers the whole window: shown earlier, it would also dim the screen over which this one slides in. */}
      <KVLoadingModal visible={hasSlidIn && !isLoaded} />
    </SubScreenView>
  );
}
