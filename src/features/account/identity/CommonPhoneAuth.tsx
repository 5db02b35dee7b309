import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PhoneAuthResult } from '@/core/deviceEvents';
import { settings } from '@/core/settings';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { Loading } from '@/design-system/Loading';
import { SubScreenView } from '@/design-system/SubScreenView';
import { back } from '@/platform/back';
import { PageView } from '@/platform/webView';
import type { PageHandle, PageLoaded } from '@/platform/webView.types';
import { isSuccessPage, readPhoneAuthResult, SUCCESS_PAGE } from './readPhoneAuthResult';

/** The service takes the address as it is, without further encoding. */
const FIRST_PAGE = { uri: `${settings.NICE_AUTH_API}/nice?success-url=${SUCCESS_PAGE}` };

/** Going back from the service's start menu leaves the screen. */
const START_MENU = '/cert/main/menu';

/** The screen has a header already. */
const HIDE_HEADER = "document.querySelector('header')?.style.setProperty('display', 'none')";

type Props = {
  onPostAuthData: (person: PhoneAuthResult) => unknown;
  /** Whether a step back stays within the page: the screen's own swipe has to rest meanwhile. */
  onCanGoBackStateChanged?: (canGoBack: boolean) => void;
};

/** Lets people prove who they are, on the pages of the verification service. */
export function CommonPhoneAuth({ onPostAuthData, onCanGoBackStateChanged }: Props) {
  const page = useRef<PageHandle>(null);
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [canGoBack, setCanGoBack] = useState(false);
  /** A success page may post twice; only another verification counts anew. */
  const isTaken = useRef(false);

  const follow = ({ url, canGoBack: hasPast }: PageLoaded) => {
    if (!isSuccessPage(url)) isTaken.current = false;
    const next = hasPast && !url.includes(START_MENU);
    setCanGoBack(next);
    onCanGoBackStateChanged?.(next);
  };

  const take = (text: string, url: string) => {
    const person = isTaken.current ? undefined : readPhoneAuthResult(text, url);
    if (!person) return;
    isTaken.current = true;
    onPostAuthData(person);
  };

  useEffect(() => {
    if (!canGoBack) return undefined;
    return back.on(() => {
      page.current?.back();
      return true;
    });
  }, [canGoBack]);

  return (
    <SubScreenView>
      <PageView
        ref={page}
        source={FIRST_PAGE}
        title="본인인증"
        after={HIDE_HEADER}
        swipeBack={canGoBack}
        onMove={follow}
        onLoad={({ ok }) => setState(ok ? 'shown' : 'failed')}
        onMessage={(text, _origin, url) => take(text, url)}
        style={{ flex: 1, opacity: state === 'shown' ? 1 : 0 }}
      />
      {state === 'loading' && (
        <View style={StyleSheet.absoluteFill}>
          <Loading />
        </View>
      )}
      {state === 'failed' && (
        <View style={[StyleSheet.absoluteFill, { justifyContent: 'center' }]}>
          <KVEmptyContents
            emptyTitle="본인인증 페이지를 열지 못했어요"
            emptyDescription="잠시 후 다시 시도해 주세요."
            buttonTitle="다시 시도"
            onButtonPress={() => {
              setState('loading');
              page.current?.reload();
            }}
          />
        </View>
      )}
    </SubScreenView>
  );
}
