import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { messageEvent, SYSTEMS, type System, webViewEvents } from '../../test/webViewEvents';
import { back } from './back';
import { links } from './links';
import { PageView } from './webView';
import type { PageViewProps } from './webView.types';

/** Everything that leaves the app's scripts, in its order. */
const mockCalls: unknown[] = [];
// The library's own scripts, which differ from system to system, above a native side that only takes notes.
jest.mock('react-native-webview', () => {
  const { TurboModuleRegistry, Platform } = require('react-native');
  const { getEnforcing } = TurboModuleRegistry;
  const shouldStartLoadWithLockIdentifier = (loads: boolean) => mockCalls.push(loads ? 'loads' : 'stays');
  TurboModuleRegistry.getEnforcing = (name: string) =>
    name === 'RNCWebViewModule' ? { shouldStartLoadWithLockIdentifier } : getEnforcing(name);
  const sides = {
    ios: require('react-native-webview/lib/WebView.ios').default,
    android: require('react-native-webview/lib/WebView.android').default,
  };
  const { createElement } = require('react');
  return { WebView: (props: object) => createElement(sides[Platform.OS as System], props) };
});

const [PAGE, OTHER_PAGE, APP] = ['https://shop.example/pay', 'https://shop.example/terms', 'cardapp://pay'];

const nativeView = () => screen.UNSAFE_getByType('RNCWebView' as never).props;
const send = (name: string, fields: object) =>
  act(() => nativeView()[name]({ nativeEvent: fields, persist: () => {}, isDefaultPrevented: () => false }));
const happens = (system: System, what: string, url = PAGE) => {
  for (const [name, fields] of webViewEvents[system][what]?.(url) ?? []) send(name, fields);
};
const touch = (name: 'touchStart' | 'touchEnd', pageX = 0, fingers = 1) =>
  fireEvent(screen.UNSAFE_getByType('RNCWebView' as never), name, {
    nativeEvent: { pageX, pageY: 0, touches: Array(fingers).fill({}) },
  });
function open(system: System, props: Partial<PageViewProps> = {}) {
  jest.replaceProperty(Platform, 'OS', system);
  render(<PageView title="결제" source={{ uri: PAGE }} {...props} />, { createNodeMock: () => ({}) });
}

beforeEach(() => {
  mockCalls.length = 0;
  jest.spyOn(links, 'open').mockImplementation(async (address) => void mockCalls.push(address));
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** What the system asks before a page loads something. Android names the address only, and asks for no frame's pages. */
const asks = {
  android: { page: {} },
  ios: {
    page: { isTopFrame: true, navigationType: 'other' },
    frame: { isTopFrame: false, navigationType: 'other' },
    tappedFrame: { isTopFrame: false, navigationType: 'click' },
  },
};
test.each([
  ['the screen can refuse a page', 'android', asks.android.page, PAGE, [PAGE, 'stays']],
  ['the screen can refuse a page', 'ios', asks.ios.page, PAGE, [PAGE, 'stays']],
  ['a frame loads without asking the screen', 'ios', asks.ios.frame, PAGE, ['loads']],
  // The view must have its answer first: Android does not wait for the other app.
  ['the page can open an app', 'android', asks.android.page, APP, ['stays', APP]],
  ['the page can open an app', 'ios', asks.ios.page, APP, ['stays', APP]],
  ['a frame can open an app after a touch', 'ios', asks.ios.frame, APP, ['stays', APP]],
] as const)('%s, on %s', async (_, system, fields, url, expected) => {
  open(system, { shouldLoad: (address) => mockCalls.push(address) < 0 });
  send('onShouldStartLoadWithRequest', { ...fields, url, lockIdentifier: 1 });
  await act(async () => {});
  expect(mockCalls).toEqual(expected);
});

test.each([
  ['android', asks.android.page, false],
  ['ios', asks.ios.frame, false],
  ['ios', asks.ios.tappedFrame, true],
  ['ios', asks.ios.page, true],
] as const)(
  'more than half a minute after the last touch, another app opens on %s %j: %s',
  async (system, fields, opens) => {
    jest.useFakeTimers();
    open(system);
    jest.advanceTimersByTime(60_000);
    const ask = () => act(async () => send('onShouldStartLoadWithRequest', { ...fields, url: APP, lockIdentifier: 1 }));
    await ask();
    expect(mockCalls).toEqual(opens ? ['stays', APP] : ['stays']);
    touch('touchStart');
    await ask();
    expect(mockCalls.at(-1)).toBe(APP);
  },
);

test('the end of a drag is reported, but neither a tap nor the fingers that zoom', () => {
  const onDragEnd = jest.fn();
  open('android', { onDragEnd });
  touch('touchStart');
  touch('touchEnd', 5);
  touch('touchStart');
  touch('touchStart', 50, 2);
  touch('touchEnd', 90, 1);
  touch('touchEnd', -40, 0);
  expect(onDragEnd).not.toHaveBeenCalled();
  touch('touchStart');
  touch('touchEnd', 40, 0);
  expect(onDragEnd).toHaveBeenCalledTimes(1);
});

describe.each(SYSTEMS)('on %s', (system) => {
  test('a page counts as failed when its server refuses it or does not answer', () => {
    const onLoad = jest.fn();
    open(system, { onLoad });
    const statusAfter = (...events: string[]) => {
      for (const event of events) happens(system, event);
      const [{ status, ok }] = onLoad.mock.lastCall;
      return [status, ok];
    };
    expect(statusAfter('isRefused')).toEqual([502, false]);
    // The server's own error page may change its history.
    expect(statusAfter('changesHistory')).toEqual([502, false]);
    expect(statusAfter('isUnreachable')).toEqual([0, false]);
    expect(statusAfter('loads')).toEqual([200, true]);
    expect(statusAfter('changesHistory')).toEqual([200, true]);
  });

  test('a message comes with the origin of its page', () => {
    const onMessage = jest.fn();
    open(system, { onMessage });
    send('onMessage', messageEvent(system, `${PAGE}?id=1`, 'text').nativeEvent);
    expect(onMessage).toHaveBeenCalledWith('text', 'https://shop.example', expect.any(Function));
  });

  test('no other page takes the place of one that is a part of a screen', () => {
    const onLink = jest.fn();
    open(system, { onLink });
    const reactionTo = (url: string) => {
      mockCalls.length = 0;
      send('onShouldStartLoadWithRequest', { ...asks[system].page, url, lockIdentifier: 1 });
      return mockCalls[0];
    };
    // The server may lead on to another address before the page has loaded.
    expect(reactionTo(OTHER_PAGE)).toBe('loads');
    happens(system, 'loads', OTHER_PAGE);
    expect(reactionTo(`${OTHER_PAGE}#part-2`)).toBe('loads');
    expect(onLink).not.toHaveBeenCalled();
    expect(reactionTo(PAGE)).toBe('stays');
    expect(onLink).toHaveBeenCalledWith(PAGE);
  });
});

test('iPhones give a file that no page can show to the system’s browser', async () => {
  open('ios');
  await act(async () => send('onFileDownload', { downloadUrl: 'https://shop.example/receipt.zip' }));
  expect(mockCalls).toEqual(['https://shop.example/receipt.zip']);
});

test('on Android the back key ends a video that fills the screen, and then works as before', () => {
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
  const { Commands } = require('react-native-webview/lib/RNCWebViewNativeComponent');
  const runInPage = jest.spyOn(Commands, 'injectJavaScript').mockImplementation(() => {});
  const onMessage = jest.fn();
  open('android', { onMessage });

  // The page's side: runs the script that the view gives it.
  let report = () => {};
  const page = { fullscreenElement: {}, addEventListener: (_: string, listener: () => void) => (report = listener) };
  const postMessage = (data: string) => send('onMessage', messageEvent('android', PAGE, data).nativeEvent);
  new Function('document', 'window', nativeView().injectedJavaScript)(page, { ReactNativeWebView: { postMessage } });

  expect(pressBack()).toBe(false);
  report();
  expect(pressBack()).toBe(true);
  expect(runInPage.mock.calls).toEqual([[expect.anything(), expect.stringContaining('document.exitFullscreen()')]]);
  expect(pressBack()).toBe(false);
  expect(onMessage).not.toHaveBeenCalled();
});
