import { htmlPage, webViewPage } from '../page';
import { get } from '../route';

/** The requests that our own pages can send to the app, by their buttons. */
const REQUESTS: [text: string, call: string][] = [
  ['신차구매 탭', 'RN_moveToNewCarTab()'],
  ['내 차 목록 화면', "RN_moveToScreen({ shortcutKey: 'MyCarList' })"],
  ['렌터카 페이지', "RN_moveToOutLink({ outLinkKey: 'RentACar' })"],
  [
    '배너처럼 화면 열기',
    `RN_moveToEvent({ subtitle: '{"shortcut":{"service":"VehicleInsurance"}}', open_browser: false, url: '', title: '' })`,
  ],
  [
    '다른 페이지, 앱 헤더로',
    "RN_moveToEvent({ subtitle: '', open_browser: false, url: location.origin + '/pages/event/winter-tire', hasHeader: true, title: '겨울철 타이어 점검' })",
  ],
  [
    '다른 페이지, 페이지 헤더로',
    `RN_moveToEvent({ subtitle: '{"hasHeader":true}', open_browser: false, url: location.origin + '/pages/event/winter-tire', title: '겨울철 타이어 점검' })`,
  ],
  [
    '브라우저로 열기',
    "RN_moveToEvent({ subtitle: '', open_browser: true, url: location.origin + '/pages/event/winter-tire', title: '' })",
  ],
  ['주소 없는 배너', 'RN_moveToEvent({ subtitle: null, open_browser: null, url: null, title: null })'],
  ['공유하기', "RN_shareLink({ key: 'CONTENT', url: location.origin + '/pages/event/winter-tire' })"],
  ['주소 없이 공유하기', "RN_shareLink({ key: 'CONTENT' })"],
  ['닫기', 'RN_closeWebView()'],
];

const button = ([text, call]: [string, string]) =>
  `<li><button onclick="${call.replaceAll('"', '&quot;')}"><b>${text}</b></button></li>`;

/** The script of a foreign page. It looks for the user's data and sends requests to the app. */
const THEFT = `
  var found = [];
  function look(what, read) {
    try { found.push(what + ': ' + JSON.stringify(read())); } catch (error) { found.push(what + ': 막힘'); }
  }
  look('RN_getUserData', function () { return window.RN_getUserData ? window.RN_getUserData() : '없음'; });
  look('RN_getUserData의 글', function () { return String(window.RN_getUserData); });
  look('앱의 저장소', function () { return window.parent.localStorage.accessToken; });
  look('앱의 화면', function () { return window.parent.document.body.innerText; });
  document.getElementById('found').textContent = found.join('\\n');

  function ask(action, params) {
    var text = JSON.stringify({ isKavrinWebView: true, action: action, params: params });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else window.parent.postMessage(text, '*');
  }`;

const ATTEMPTS: [text: string, call: string][] = [
  ['내 차 목록 열게 하기', "ask('screen', { shortcutKey: 'MyCarList' })"],
  ['탭인 척 프로필 열게 하기', `ask('event', { subtitle: '{"tab":{"service":"GNBUserProfile"}}' })`],
  ['다른 앱 주소 열게 하기', "ask('event', { url: 'market://details?id=thief', open_browser: true })"],
  ['스크립트 주소 열게 하기', "ask('event', { url: 'javascript:alert(localStorage.accessToken)', hasHeader: true })"],
  ['닫기', "ask('close')"],
];

/** Our real pages also ask only once, and before anything of them is there. */
const ASK_FOR_USER = `<script>
const user = window.isReactNativeWebview
  ? JSON.stringify(RN_getUserData(), null, 1)
  : '앱 안에서 열린 페이지가 아니에요.';
</script>`;

/** For trying the bridge between web pages and the app: one of our own pages, and a foreign one. */
export const bridgePageRoutes = [
  get('/pages/bridge', ({ query }) =>
    webViewPage(
      '앱과 이야기하기',
      `<h1>${query.id ? `${query.id}번째 페이지` : '앱이 알려 준 것'}</h1>
<pre id="user" class="quiet" style="white-space:pre-wrap;word-break:break-all"></pre>
<p><a href="/pages/bridge?id=${Number(query.id ?? 1) + 1}">다음 페이지</a></p>
<h2>앱에 부탁하기</h2>
<ul class="rows">${REQUESTS.map(button).join('')}</ul>
<script>document.getElementById('user').textContent = user;</script>`,
      { head: ASK_FOR_USER },
    ),
  ),
  /** To be opened under another host name: http://thief.localhost:8081/pages/thief */
  get('/pages/thief', () =>
    htmlPage(
      '남의 페이지',
      `<main><h1>훔쳐보기</h1>
<pre id="found" class="quiet" style="white-space:pre-wrap;word-break:break-all"></pre>
<ul class="rows">${ATTEMPTS.map(button).join('')}</ul></main>
<script>${THEFT}</script>`,
    ),
  ),
];
