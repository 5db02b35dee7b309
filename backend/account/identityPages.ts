import { httpError } from '../httpError';
import { BRIDGE_SCRIPT, escapeHtml, htmlPage } from '../page';
import { get } from '../route';
import type { PostedResult } from './seed';

/** The people whose identity can be verified here. */
const PEOPLE: PostedResult[] = [
  { utf8_name: '한도윤', mobile_no: '01034567890', birthdate: '19910314', gender: '1' },
  { utf8_name: '정지호', mobile_no: '01045678901', birthdate: '19851102' },
  { utf8_name: '이서연', mobile_no: '01056789012', birthdate: '19960625', gender: '0' },
  { utf8_name: '오하늘', mobile_no: 1_067_890_123, birthdate: 20_010_409, gender: 0 },
];

const redirect = (to: string) => new Response(null, { status: 302, headers: { location: to } });

/** The link to the next step. The query passes on the `success-url`, to which the last step returns. */
const link = (path: string, query: Record<string, string>) => `/pages/identity/${path}?${new URLSearchParams(query)}`;

const maskedPhone = ({ mobile_no }: PostedResult) => String(mobile_no).replace(/^0?(..)....(....)$/, '0$1-****-$2');

/** Stands in for the verification service, from its start menu to the page that sends the result to the app. */
export const identityRoutes = [
  // The app opens this address. It knows the start menu by the menu's own address: there, going back closes the screen.
  get('/pages/identity/nice', ({ query }) => redirect(link('cert/main/menu', query))),
  get('/pages/identity/cert/main/menu', ({ query }) =>
    htmlPage(
      '본인인증',
      `<main><h1>본인인증 방법을<br>선택해 주세요</h1>
<ul class="rows">
<li><a href="${escapeHtml(link('cert/person', query))}"><b>문자로 인증하기</b><small>휴대폰으로 받은 번호를 입력해요</small></a></li>
<li><a href="${escapeHtml(link('cert/person', query))}"><b>앱으로 인증하기</b><small>인증 앱에서 확인해요</small></a></li>
</ul></main>`,
      { head: BRIDGE_SCRIPT },
    ),
  ),
  get('/pages/identity/cert/person', ({ query }) => {
    const rows = PEOPLE.map((person, index) => {
      const to = link('cert/done', { ...query, who: String(index) });
      const { utf8_name, birthdate } = person;
      return `<li><a href="${escapeHtml(to)}"><b>${utf8_name}</b><small>${String(birthdate).slice(0, 4)}년생 · ${maskedPhone(person)}</small></a></li>`;
    });
    return htmlPage(
      '본인인증',
      `<main><h1>누구로 인증할까요?</h1>
<p class="quiet">개발용 화면이에요. 고른 사람으로 인증돼요.</p>
<ul class="rows">${rows.join('')}</ul></main>`,
      { head: BRIDGE_SCRIPT },
    );
  }),
  get('/pages/identity/cert/done', ({ world, query, request }) => {
    const person = PEOPLE[Number(query.who)];
    const successUrl = new URL(query['success-url'] ?? '', request.url);
    if (!person || successUrl.origin !== new URL(request.url).origin) throw httpError(400);
    const ticket = String(Object.keys(world.account.verifiedPeople).length + 1);
    world.account.verifiedPeople[ticket] = person;
    successUrl.searchParams.set('ticket', ticket);
    return redirect(successUrl.href);
  }),

  /** The app's own page. The app believes only the message of this page about who the user is. */
  get('/pages/api/auth/pass', ({ world, query: { ticket = '' } }) => {
    const person = world.account.verifiedPeople[ticket];
    if (!person) throw httpError(404);
    delete world.account.verifiedPeople[ticket];
    const text = JSON.stringify(JSON.stringify(person)).replaceAll('<', '\\u003c');
    return htmlPage(
      '본인인증',
      `<main><h1>본인인증이 끝났어요</h1><p>잠시만 기다려 주세요.</p></main>
<script>window.ReactNativeWebView?.postMessage(${text});</script>`,
      { head: BRIDGE_SCRIPT },
    );
  }),
];
