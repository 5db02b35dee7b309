import { useRef, useState } from 'react';
import type { PhoneAuthResult } from '@/core/deviceEvents';
import { settings } from '@/core/settings';
import { SubScreenView } from '@/design-system/SubScreenView';
import { KVWebView, usePageHistory } from '@/features/menu/shared';
import type { PageHandle, PageLocation } from '@/platform/webView.types';
import { isServicePage, readPhoneAuthResult, SUCCESS_PAGE } from './readPhoneAuthResult';

/** The service takes the address as it is, without further encoding. */
const FIRST_PAGE = `${settings.NICE_AUTH_API}/nice?success-url=${SUCCESS_PAGE}`;

/** In the address of the service's start menu. From there, going back closes the screen. */
const START_MENU = '/cert/main/menu';

type Props = { onPostAuthData: (person: PhoneAuthResult) => unknown };

/** The pages of the verification service, on which the user proves who they are. */
export function CommonPhoneAuth({ onPostAuthData }: Props) {
  const page = useRef<PageHandle>(null);
  const { onCanGoBackStateChanged } = usePageHistory(page);
  const [canGoBack, setCanGoBack] = useState(false);
  /** Whether the result has been passed on: the success page may post it twice. */
  const isPassedOn = useRef(false);

  const updateCanGoBack = ({ url, canGoBack: hasEarlierPage }: PageLocation) => {
    if (isServicePage(url)) isPassedOn.current = false;
    const canStepBack = hasEarlierPage && !url.includes(START_MENU);
    setCanGoBack(canStepBack);
    onCanGoBackStateChanged(canStepBack);
  };

  const passOnResult = (text: string, origin: string) => {
    const person = isPassedOn.current ? undefined : readPhoneAuthResult(text, origin);
    if (!person) return;
    isPassedOn.current = true;
    onPostAuthData(person);
  };

  return (
    <SubScreenView>
      <KVWebView
        ref={page}
        uri={FIRST_PAGE}
        title="본인인증"
        allowsBackForwardNavigationGestures={canGoBack}
        onNavigate={updateCanGoBack}
        onMessageData={passOnResult}
      />
    </SubScreenView>
  );
}
