import { useImperativeHandle, useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { WebView } from 'react-native-webview';
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes';
import { isPage, originOf, schemeOf } from './address';
import { links } from './links';
import type { PagePlace, PageViewComponent } from './webView.types';

/** Schemes of content that a page loads into itself. */
const INNER = ['about', 'data', 'blob'];
/**
 * Within so many milliseconds after the user's last touch, a page may open another app: a payment page, for example,
 * goes through several servers first.
 */
const AFTER_TOUCH = 30_000;
/** The systems need a script that ends in a value. */
const complete = (script?: string) => script && `${script}\n;true;`;

export const PageView: PageViewComponent = ({ ref, source, before, after, allow, title, style, ...props }) => {
  const { scrolls = true, isLayered, swipeBack, onMessage, onLoad, onMove } = props;
  const web = useRef<WebView>(null);
  /** The status of the running load. `loaded` resets it: Android reports a refusal before it reports a load's start. */
  const status = useRef(200);
  const lastTouch = useRef(Date.now());
  const isTouched = useRef(false);
  const [life, setLife] = useState(1);
  // A page whose process has died stays white: a new view takes its place.
  const revive = () => setLife(life + 1);

  useImperativeHandle(ref, () => ({
    post: (text) => web.current?.postMessage(text),
    run: (script) => web.current?.injectJavaScript(`${complete(script)}`),
    back: () => web.current?.goBack(),
    reload: () => web.current?.reload(),
  }));

  /**
   * Whether the user wants the other app: a frame inside the page must not open it by itself. Android does not tell
   * frames from pages, so a recent touch decides there.
   */
  const isWanted = ({ isTopFrame, navigationType }: ShouldStartLoadRequest) =>
    Platform.OS === 'ios' ? isTopFrame || navigationType === 'click' : Date.now() - lastTouch.current < AFTER_TOUCH;

  const takeTouch = () => {
    const isOn = isTouched.current && Date.now() - lastTouch.current < AFTER_TOUCH;
    isTouched.current = false;
    return isOn;
  };

  const mayLoad = (request: ShouldStartLoadRequest) => {
    const { url, isTopFrame } = request;
    // Android asks only about the page itself, never about frames inside it, and leaves `isTopFrame` undefined.
    if (isPage(url) || INNER.includes(schemeOf(url))) return isTopFrame === false || allow?.(url) !== false;
    if (isWanted(request)) links.open(url).catch(() => {});
    return false;
  };
  const loaded = ({ url, canGoBack }: PagePlace) => {
    onLoad?.({ url, canGoBack, status: status.current, ok: status.current > 0 && status.current < 400 });
    status.current = 200;
  };

  return (
    <View
      style={style}
      onTouchStart={() => {
        lastTouch.current = Date.now();
        isTouched.current = true;
      }}
    >
      <WebView
        key={life}
        ref={web}
        source={source}
        accessibilityLabel={title}
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={mayLoad}
        injectedJavaScriptBeforeContentLoaded={complete(before)}
        injectedJavaScript={complete(after)}
        onMessage={({ nativeEvent: { data, url } }) => onMessage?.(data, originOf(url), url, takeTouch)}
        onError={() => {
          status.current = 0;
        }}
        onHttpError={({ nativeEvent }) => {
          status.current = nativeEvent.statusCode;
        }}
        onLoadEnd={({ nativeEvent }) => loaded(nativeEvent)}
        onNavigationStateChange={({ url, canGoBack }) => onMove?.({ url, canGoBack })}
        onContentProcessDidTerminate={revive}
        onRenderProcessGone={revive}
        renderError={() => <View />}
        scrollEnabled={scrolls}
        // Android then leaves each touch to the page. The screen around a page that does not scroll needs it itself.
        nestedScrollEnabled={scrolls}
        androidLayerType={isLayered ? 'hardware' : undefined}
        allowsBackForwardNavigationGestures={swipeBack}
        allowsInlineMediaPlayback
        allowsFullscreenVideo
        sharedCookiesEnabled
        setSupportMultipleWindows={false}
        mixedContentMode="compatibility"
        textZoom={100}
      />
    </View>
  );
};
