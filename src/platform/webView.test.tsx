import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { back } from './back';
import { links } from './links';
import { PageView } from './webView';

type Request = { url: string; isTopFrame?: boolean; navigationType?: string };

const [PAGE, APP] = ['https://shop.example/pay', 'cardapp://pay'];
/** What iOS tells about a request besides its address. Android tells nothing. */
const pageItself = { isTopFrame: true, navigationType: 'other' };
const frame = { isTopFrame: false, navigationType: 'other' };
const tappedFrame = { isTopFrame: false, navigationType: 'click' };

let shouldLoad: jest.Mock;
let openLink: jest.SpyInstance;

/** Whether the view loads an address, what it has asked `shouldLoad` about, and what the system has opened instead. */
function reactionTo(os: 'ios' | 'android', request: Request) {
  jest.replaceProperty(Platform, 'OS', os);
  render(<PageView title="결제" source={{ uri: PAGE }} shouldLoad={shouldLoad} />);
  const { onShouldStartLoadWithRequest } = screen.UNSAFE_getByType('WebView' as never).props;
  const loads: boolean = onShouldStartLoadWithRequest(request);
  return { loads, asked: shouldLoad.mock.calls.flat(), opened: openLink.mock.calls.flat() };
}

beforeEach(() => {
  shouldLoad = jest.fn(() => false);
  openLink = jest.spyOn(links, 'open').mockResolvedValue();
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['ios', 'the screen can refuse a page', { ...pageItself, url: PAGE }, { loads: false, asked: [PAGE], opened: [] }],
  ['android', 'the screen can refuse a page', { url: PAGE }, { loads: false, asked: [PAGE], opened: [] }],
  ['ios', 'a frame loads without asking the screen', { ...frame, url: PAGE }, { loads: true, asked: [], opened: [] }],
  ['ios', 'the page can open an app', { ...pageItself, url: APP }, { loads: false, asked: [], opened: [APP] }],
  ['ios', 'a tap in a frame can open an app', { ...tappedFrame, url: APP }, { loads: false, asked: [], opened: [APP] }],
  ['ios', 'a frame cannot open an app by itself', { ...frame, url: APP }, { loads: false, asked: [], opened: [] }],
  ['android', 'the page can open an app', { url: APP }, { loads: false, asked: [], opened: [APP] }],
] as const)('on %s, %s', (os, _, request, expected) => expect(reactionTo(os, request)).toEqual(expected));

test('on Android another app starts only within half a minute after a touch', () => {
  jest.useFakeTimers();
  // The touch that has opened the page itself counts too.
  reactionTo('android', { url: APP });
  expect(openLink).toHaveBeenCalledTimes(1);
  const view = screen.UNSAFE_getByType('WebView' as never);
  const request = () => view.props.onShouldStartLoadWithRequest({ url: APP });
  jest.advanceTimersByTime(60_000);
  request();
  expect(openLink).toHaveBeenCalledTimes(1);
  fireEvent(view, 'touchStart');
  request();
  expect(openLink).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

test('a page that its server refuses counts as failed, in whatever order the phone reports the events', () => {
  const onLoad = jest.fn();
  render(<PageView title="결제" source={{ uri: PAGE }} onLoad={onLoad} />);
  const { onLoadStart, onHttpError, onError, onLoadEnd } = screen.UNSAFE_getByType('WebView' as never).props;
  const event = (extraFields = {}) => ({ nativeEvent: { url: PAGE, canGoBack: false, ...extraFields } });
  const refusal = event({ statusCode: 502 });
  for (const reportEvents of [
    // Android reports a refusal first.
    () => [onHttpError(refusal), onLoadStart?.(event()), onLoadEnd(event())],
    () => [onLoadStart?.(event()), onHttpError(refusal), onLoadEnd(event())],
    () => [onLoadStart?.(event()), onError(event()), onLoadEnd(event())],
    () => [onLoadStart?.(event()), onLoadEnd(event())],
  ])
    reportEvents();
  expect(onLoad.mock.calls.map(([{ status, ok }]) => [status, ok])).toEqual([
    [502, false],
    [502, false],
    [0, false],
    [200, true],
  ]);
});

test('on Android the back key ends a video that fills the screen, and then works as before', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const handlers = new Set<() => boolean>();
  jest.spyOn(back, 'on').mockImplementation((handle) => {
    handlers.add(handle);
    return () => handlers.delete(handle);
  });
  const pressBack = () => {
    let isHandled = false;
    act(() => {
      isHandled = [...handlers].some((handle) => handle());
    });
    return isHandled;
  };
  const [onMessage, injectJavaScript] = [jest.fn(), jest.fn()];
  render(<PageView title="동영상" source={{ uri: PAGE }} onMessage={onMessage} />, {
    createNodeMock: () => ({ injectJavaScript }),
  });
  const webView = () => screen.UNSAFE_getByType('WebView' as never).props;

  // The page's side: runs the script that the view gives it.
  let report = () => {};
  const page = { fullscreenElement: {}, addEventListener: (_: string, listener: () => void) => (report = listener) };
  const postMessage = (data: string) => act(() => webView().onMessage({ nativeEvent: { data, url: PAGE } }));
  new Function('document', 'window', webView().injectedJavaScript)(page, { ReactNativeWebView: { postMessage } });

  expect(pressBack()).toBe(false);
  report();
  expect(pressBack()).toBe(true);
  expect(injectJavaScript.mock.calls).toEqual([[expect.stringContaining('document.exitFullscreen()')]]);
  expect(pressBack()).toBe(false);
  expect(onMessage).not.toHaveBeenCalled();
});
