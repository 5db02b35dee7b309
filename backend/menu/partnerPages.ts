import { escapeHtml, webViewPage } from '../page';
import { get } from '../route';

const NAMES: Record<string, string> = {
  'test-drive': '시승 예약',
  finance: '금융상담 신청',
  brochure: '브로셔',
  survey: '만족도 조사',
  insurance: '자동차보험',
  extinguisher: '차량용 소화기',
  partnership: '사업제휴 문의',
  wash: '방문세차 신청',
  loan: '자동차 대출 비교',
  sell: '내 차 팔기',
  scrap: '폐차 신청',
};

/** One plain page in place of all partners' pages. It lists the data that the app has passed on. */
const partnerPage = (name: string, receivedData: Record<string, string>, extraHtml = '') => {
  const rows = Object.entries(receivedData).map(
    ([key, value]) => `<li><p><b>${escapeHtml(key)}</b>${escapeHtml(value)}</p></li>`,
  );
  return webViewPage(
    name,
    `<h1>${escapeHtml(name)}</h1>
<p class="quiet">제휴사가 운영하는 페이지가 열리는 자리예요.</p>
${rows.length ? `<h2>앱이 전달한 정보</h2><ul class="rows">${rows.join('')}</ul>` : ''}
${extraHtml}`,
  );
};

/** For a page that the app shows without a header, and so without a way back. */
const CLOSE = '<button class="main-button" onclick="RN_closeWebView()">닫기</button>';

export const partnerPageRoutes = [
  get('/pages/outside/:name', ({ params, query }) => partnerPage(NAMES[params.name] ?? '제휴 서비스', query)),
  get('/pages/outside/direct-insurance/index.php', ({ query }) => partnerPage('다이렉트 보험', query)),
  get('/pages/wash', ({ query }) => partnerPage('방문세차', query)),
  get('/pages/chauffeur', ({ query }) => partnerPage('대리', query, CLOSE)),
  get('/api/driver/rental', ({ query }) => partnerPage('렌터카', query)),
];
