import { useImperativeHandle, useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { WebView } from 'react-native-webview';
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes';
import { isWebAddress, originOf, schemeOf, withoutHash } from './address';
import { createDragWatch } from './dragWatch';
import { REPORT_FULL_SCREEN, useFullScreenBack } from './fullScreenBack';
import { links } from './links';
import type { PageLocation, PageViewComponent } from './webView.types';

/** Schemes of content that a page loads into itself. */
const IN_PAGE_SCHEMES = ['about', 'data', 'blob'];
/**
 * Milliseconds after the user's last touch in which a page may open another app. A payment page, for example, goes
 * through several servers first.
 */
const TOUCH_VALIDITY = 30_000;
/** The systems need a script that ends with a value. */
const endWithValue = (script?: string) => script && `${script}\n;true;`;

export const PageView: PageViewComponent = ({
  ref,
  source,
  scriptBeforeLoad,
  scriptAfterLoad,
  shouldLoad,
  onLink,
  canLocate = false,
  title,
  style,
  canScroll = true,
  hasHardwareLayer,
  canSwipeBack,
  onMessage,
  onDragEnd,
  onProgress,
  onLoad,
  onNavigate,
}) => {
  const webViewRef = useRef<WebView>(null);
  /**
   * The status of the running load. Android reports a refusal before the load's start, so there it is reset at the end.
   * iPhones reset it at the start: they report each change of the page's history as one more end.
   */
  const status = useRef(200);
  /** The page that has loaded; empty while a first one still has to. */
  const loadedUrl = useRef('');
  /** When the user last touched the page. The tap that has opened the page counts as the first touch. */
  const lastTouch = useRef(Date.now());
  const hasNewTouch = useRef(false);
  const latestOnDragEnd = useRef(onDragEnd);
  latestOnDragEnd.current = onDragEnd;
  const [dragWatch] = useState(() => createDragWatch(() => latestOnDragEnd.current?.()));
  const [viewKey, setViewKey] = useState(1);
  // After its process has died, a page stays white: a new view takes its place.
  const replaceView = () => {
    loadedUrl.current = '';
    setViewKey(viewKey + 1);
  };
  const readFullScreenReport = useFullScreenBack(() =>
    webViewRef.current?.injectJavaScript('document.exitFullscreen();true;'),
  );

  useImperativeHandle(ref, () => ({
    post: (text) => webViewRef.current?.postMessage(text),
    run: (script) => webViewRef.current?.injectJavaScript(`${endWithValue(script)}`),
    back: () => webViewRef.current?.goBack(),
    reload: () => {
      loadedUrl.current = '';
      webViewRef.current?.reload();
    },
  }));

  const isTouchRecent = () => Date.now() - lastTouch.current < TOUCH_VALIDITY;
  /** The system gets the address only after the view has its answer: Android waits 250 ms for that, then loads it. */
  const openOutside = (url: string) =>
    Promise.resolve()
      .then(() => links.open(url))
      .catch(() => {});

  const consumeTouch = () => {
    const isValid = hasNewTouch.current && isTouchRecent();
    hasNewTouch.current = false;
    return isValid;
  };

  const canLoad = (request: ShouldStartLoadRequest) => {
    const { url, isTopFrame, navigationType } = request;
    // For web addresses, Android asks only about the page itself, never about its frames. `isTopFrame` is then undefined.
    if (isWebAddress(url) || IN_PAGE_SCHEMES.includes(schemeOf(url))) {
      if (isTopFrame === false) return true;
      // iPhones also ask about links to another part of the same page.
      const isOtherPage = loadedUrl.current !== '' && withoutHash(url) !== withoutHash(loadedUrl.current);
      if (!onLink || !isOtherPage) return shouldLoad?.(url) !== false;
      onLink(url);
      return false;
    }
    // A frame must not open another app by itself. Only iPhones tell whether a frame wants to, and whether by a tap; but
    // payment pages open card apps from a frame by a script. So a recent touch counts too.
    if (isTopFrame || navigationType === 'click' || isTouchRecent()) openOutside(url);
    return false;
  };
  const handleLoadEnd = ({ url, canGoBack }: PageLocation) => {
    const ok = status.current > 0 && status.current < 400;
    loadedUrl.current = ok ? url : '';
    onLoad?.({ url, canGoBack, status: status.current, ok });
    if (Platform.OS === 'android') status.current = 200;
  };

  return (
    <View
      style={style}
      onTouchStart={({ nativeEvent: { pageX, pageY, touches } }) => {
        lastTouch.current = Date.now();
        hasNewTouch.current = true;
        dragWatch.touch(pageX, pageY, touches.length === 1);
      }}
      onTouchEnd={({ nativeEvent: { pageX, pageY } }) => dragWatch.leave(pageX, pageY)}
    >
      <WebView
        key={viewKey}
        ref={webViewRef}
        source={source}
        accessibilityLabel={title}
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={canLoad}
        injectedJavaScriptBeforeContentLoaded={endWithValue(scriptBeforeLoad)}
        injectedJavaScript={endWithValue(
          Platform.OS === 'android' ? `${REPORT_FULL_SCREEN}\n${scriptAfterLoad ?? ''}` : scriptAfterLoad,
        )}
        onMessage={({ nativeEvent: { data, url } }) =>
          readFullScreenReport(data) || onMessage?.(data, originOf(url), consumeTouch)
        }
        onLoadStart={() => {
          if (Platform.OS === 'ios') status.current = 200;
        }}
        onError={() => {
          status.current = 0;
        }}
        onHttpError={({ nativeEvent }) => {
          status.current = nativeEvent.statusCode;
        }}
        onLoadProgress={() => onProgress?.()}
        onLoadEnd={({ nativeEvent }) => handleLoadEnd(nativeEvent)}
        onNavigationStateChange={({ url, canGoBack }) => onNavigate?.({ url, canGoBack })}
        onContentProcessDidTerminate={replaceView}
        onRenderProcessGone={replaceView}
        renderError={() => <View />}
        scrollEnabled={canScroll}
        // True makes Android leave each drag to the page. If the page does not scroll, the screen around it needs the drag.
        nestedScrollEnabled={canScroll}
        androidLayerType={hasHardwareLayer ? 'hardware' : undefined}
        allowsBackForwardNavigationGestures={canSwipeBack}
        // iPhones: a file that the page only offers, or that no page can show.
        onFileDownload={({ nativeEvent }) => isTouchRecent() && openOutside(nativeEvent.downloadUrl)}
        geolocationEnabled={canLocate}
        // Otherwise Android asks the user when a page has a film, also one inside an article: nothing is seen of the question,
        // but it pauses the app, and the film with it.
        allowsProtectedMedia
        // Otherwise each keyboard would bring back the status bar's style from when the view was made.
        autoManageStatusBarEnabled={false}
        allowsInlineMediaPlayback
        allowsFullscreenVideo
        sharedCookiesEnabled
        setSupportMultipleWindows={false}
        mixedContentMode="compatibility"
        textZoom={100}
        // Android shows these when a page offers a file. By default they are English.
        downloadingMessage="파일을 다운로드하고 있어요"
        lackPermissionToDownloadMessage="파일을 저장하려면 저장공간 권한을 허용해 주세요"
      />
    </View>
  );
};
