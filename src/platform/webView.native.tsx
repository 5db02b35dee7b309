import { useImperativeHandle, useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { WebView } from 'react-native-webview';
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes';
import { isWebAddress, originOf, schemeOf } from './address';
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
  title,
  style,
  canScroll = true,
  hasHardwareLayer,
  canSwipeBack,
  onMessage,
  onProgress,
  onLoad,
  onNavigate,
}) => {
  const webViewRef = useRef<WebView>(null);
  /** The status of the running load. Reset at its end, not at its start: Android reports a refusal before the start. */
  const status = useRef(200);
  /** When the user last touched the page. The tap that has opened the page counts as the first touch. */
  const lastTouch = useRef(Date.now());
  const hasNewTouch = useRef(false);
  const [viewKey, setViewKey] = useState(1);
  // After its process has died, a page stays white: a new view takes its place.
  const replaceView = () => setViewKey(viewKey + 1);
  const readFullScreenReport = useFullScreenBack(() =>
    webViewRef.current?.injectJavaScript('document.exitFullscreen();true;'),
  );

  useImperativeHandle(ref, () => ({
    post: (text) => webViewRef.current?.postMessage(text),
    run: (script) => webViewRef.current?.injectJavaScript(`${endWithValue(script)}`),
    back: () => webViewRef.current?.goBack(),
    reload: () => webViewRef.current?.reload(),
  }));

  /**
   * Whether the user has opened the other app: a frame inside the page must not do so by itself. For links to apps,
   * Android does not say whether they come from a frame, so there a recent touch decides.
   */
  const isOpenedByUser = ({ isTopFrame, navigationType }: ShouldStartLoadRequest) =>
    Platform.OS === 'ios' ? isTopFrame || navigationType === 'click' : Date.now() - lastTouch.current < TOUCH_VALIDITY;

  const consumeTouch = () => {
    const isValid = hasNewTouch.current && Date.now() - lastTouch.current < TOUCH_VALIDITY;
    hasNewTouch.current = false;
    return isValid;
  };

  const canLoad = (request: ShouldStartLoadRequest) => {
    const { url, isTopFrame } = request;
    // For web addresses, Android asks only about the page itself, never about its frames. `isTopFrame` is then undefined.
    if (isWebAddress(url) || IN_PAGE_SCHEMES.includes(schemeOf(url)))
      return isTopFrame === false || shouldLoad?.(url) !== false;
    if (isOpenedByUser(request)) links.open(url).catch(() => {});
    return false;
  };
  const handleLoadEnd = ({ url, canGoBack }: PageLocation) => {
    onLoad?.({ url, canGoBack, status: status.current, ok: status.current > 0 && status.current < 400 });
    status.current = 200;
  };

  return (
    <View
      style={style}
      onTouchStart={() => {
        lastTouch.current = Date.now();
        hasNewTouch.current = true;
      }}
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
          readFullScreenReport(data) || onMessage?.(data, originOf(url), url, consumeTouch)
        }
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
