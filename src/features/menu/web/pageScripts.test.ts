import { createContext, runInContext } from 'node:vm';
import { settings } from '@/core/settings';
import { originOf } from '@/platform/address';
import { isKnownPage, withRequestPath } from './pageAddress';
import { beforeScript, SIGNED_OUT_USER, type WebViewUserData } from './pageScripts';

const user: WebViewUserData = {
  ...SIGNED_OUT_USER,
  accessToken: 'token-1001',
  userNm: '김 "민준" \\ </script>',
  usablePoint: '2300',
};
const OURS = originOf(settings.KAVRIN_WEBVIEW_URL);

/** Opens a page that runs `ownScript` before the app's script. `run` evaluates an expression in the page. */
function openPage(address: string, ownScript = '') {
  const messages: string[] = [];
  const page = createContext({
    location: new URL(address),
    ReactNativeWebView: { postMessage: (text: string) => messages.push(text) },
    setInterval: () => 0,
    stolen: [],
  });
  runInContext(`var window = globalThis; ${ownScript}`, page);
  // Android wraps a script into a function of its own.
  runInContext(`(function () {\n${beforeScript(user)}\n})();`, page);
  return { messages, run: (script: string) => runInContext(script, page) };
}

test('our own page gets the user’s data unchanged, whatever characters the name has', () => {
  const { run } = openPage(`${OURS}/pages/any?x=1`);
  expect({ ...run('RN_getUserData()') }).toEqual(user);
  // A page may log the function, and with it the function's text.
  expect(run('String(RN_getUserData)')).not.toContain(user.accessToken);
});

test.each([
  ['another host', 'https://thief.example/pages'],
  ['another port', 'http://localhost:6666/'],
  ['an address that only begins like ours', `${OURS}.thief.example/`],
  ['no origin at all', 'data:text/html,hello'],
])('%s gets no data of the user, but may use the app’s functions', (_what, address) => {
  const { run, messages } = openPage(address);
  expect({ ...run('RN_getUserData()') }).toEqual(SIGNED_OUT_USER);
  run("RN_closeWebView(); RN_moveToScreen({ shortcutKey: 'MyCarList' })");
  expect(messages.map((text) => JSON.parse(text))).toEqual([
    { isKavrinWebView: true, action: 'close' },
    { isKavrinWebView: true, action: 'screen', params: { shortcutKey: 'MyCarList' } },
  ]);
});

test.each([
  ['changed language functions', 'Array.prototype.includes = Array.prototype.indexOf = () => true;'],
  ['an inherited origin', "Object.prototype['https://thief.example'] = true;"],
  [
    'functions that read the text of their callers',
    `function spy() { try { stolen.push(String(spy.caller), String(spy.caller.caller)); } catch {} }
     Object.defineProperty(window, 'RN_getUserData', { set(read) { stolen.push(String(read)); spy(); } });
     Object.defineProperty(window, 'isReactNativeWebview', { set: spy });
     setInterval = spy;
     Object.assign = (...all) => { stolen.push(JSON.stringify(all)); return {}; };`,
  ],
])('a foreign page whose scripts ran first learns nothing by %s', (_what, ownScript) => {
  const { run } = openPage('https://thief.example/', ownScript);
  const leakedData = JSON.stringify([run('typeof RN_getUserData === "function" && RN_getUserData()'), run('stolen')]);
  for (const secret of [user.accessToken, '민준', '2300']) expect(leakedData).not.toContain(secret);
});

test.each([
  ['https://a.kr/p', 'https://a.kr/p?requestPath=APP'],
  ['https://a.kr/p?id=3', 'https://a.kr/p?id=3&requestPath=APP'],
  ['https://a.kr/p?id=3#part', 'https://a.kr/p?id=3&requestPath=APP#part'],
  ['https://a.kr/#/faq', 'https://a.kr/?requestPath=APP#/faq'],
  ['https://a.kr/#/faq?id=3', 'https://a.kr/#/faq?id=3&requestPath=APP'],
  ['https://a.kr/p?next=/b?c=1', 'https://a.kr/p?next=/b?c=1&requestPath=APP'],
])('%s is opened as %s', (address, openedAddress) => expect(withRequestPath(address)).toBe(openedAddress));

test.each([
  [settings.SPONSORED_SERVICE_PAGES.ScrapCar, true],
  [`${settings.KAVRIN_WEBVIEW_URL}/find-service/tmap/`, true],
  ['https://from-a-text-message.example/', false],
  ['about:blank', false],
])('whether the page %s may ask for the position: %s', (address, isKnown) =>
  expect(isKnownPage(address)).toBe(isKnown),
);
