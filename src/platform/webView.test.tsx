import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { links } from './links';
import { PageView } from './webView';

type Request = { url: string; isTopFrame?: boolean; navigationType?: string };

const [PAGE, APP] = ['https://shop.example/pay', 'cardapp://pay'];
const ios = { isTopFrame: true, navigationType: 'other' };

let shouldLoad: jest.Mock;
let openLink: jest.SpyInstance;

/** The view's reaction to an address: whether it loads, the calls of `shouldLoad`, and what the system has opened. */
function reactionTo(os: 'ios' | 'android', request: Request) {
  jest.replaceProperty(Platform, 'OS', os);
  render(<PageView title="결제" source={{ uri: PAGE }} shouldLoad={shouldLoad} />);
  const { onShouldStartLoadWithRequest } = screen.UNSAFE_getByType('WebView' as never).props;
  return [onShouldStartLoadWithRequest(request), shouldLoad.mock.calls.flat(), openLink.mock.calls.flat()];
}

beforeEach(() => {
  shouldLoad = jest.fn(() => false);
  openLink = jest.spyOn(links, 'open').mockResolvedValue();
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['ios', { ...ios, url: PAGE }, [false, [PAGE], []]],
  ['android', { url: PAGE }, [false, [PAGE], []]],
  ['ios', { ...ios, isTopFrame: false, url: PAGE }, [true, [], []]],
  ['ios', { ...ios, url: APP }, [false, [], [APP]]],
  ['ios', { isTopFrame: false, navigationType: 'click', url: APP }, [false, [], [APP]]],
  ['ios', { isTopFrame: false, navigationType: 'other', url: APP }, [false, [], []]],
  ['android', { url: APP }, [false, [], [APP]]],
] as const)(
  'on %s, the request %j gives %j: [loads in the view, calls of shouldLoad, opened by the system]',
  (os, request, expected) => expect(reactionTo(os, request)).toEqual(expected),
);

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
