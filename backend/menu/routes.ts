import type { AppBanner } from '@/api/rest/banner.types';
import type { AppVersions } from '@/api/rest/driver.types';
import { httpError } from '../httpError';
import { escapeHtml, webViewPage } from '../page';
import { get } from '../route';
import type { World } from '../world';
import { bridgePageRoutes } from './bridgePages';
import { faqs } from './faqs';
import { inboxRoutes } from './inbox';
import { partnerPageRoutes } from './partnerPages';
import { terms } from './terms';

type Banner = World['menu']['banners'][number];
/** Flat banners have the title in their picture. On the tall ones of the new-car tab the app writes the title. */
const pictureOf = ({ funnel, id, title }: Banner) =>
  funnel === 'BUYCAR_NEW_WEB' ? `/files/scenes/home/${id}.png` : `/files/banner/${encodeURIComponent(title)}.png`;

export const menuRoutes = [
  ...bridgePageRoutes,
  ...inboxRoutes,
  ...partnerPageRoutes,
  get('/api/cms/app-banners', ({ world, query, request }): AppBanner[] => {
    // Times are compared as texts. Without them every banner fits: "9" comes after all dates, "0" before.
    const { funnel, visible_from_lte: from = '9', visible_to_gt: to = '0' } = query;
    return world.menu.banners
      .filter((banner) => banner.funnel === funnel && banner.visible_from <= from && banner.visible_to > to)
      .sort((first, second) => second.weight - first.weight)
      .map((banner) => {
        const { funnel: _, url, ...publicFields } = banner;
        const absoluteUrl = (path: string) => new URL(path, request.url).href;
        return { ...publicFields, url: url && absoluteUrl(url), preview: { url: absoluteUrl(pictureOf(banner)) } };
      });
  }),
  /** The version of a development build. */
  get('/api/driver/app-config', (): AppVersions => ({ minVersion: '1.0.0', latestVersion: '1.0.0' })),
  get('/api/driver/notices', ({ world }) => ({ data: world.menu.notices })),
  get('/api/driver/faqs', () => ({ data: faqs })),

  get('/pages/terms/:name', ({ params }) => {
    const policy = terms[params.name];
    if (!policy) throw httpError(501, `no terms "${params.name}"`);
    const sections = policy.sections.map(
      ([heading, text]) => `<h2>${escapeHtml(heading)}</h2><p>${escapeHtml(text)}</p>`,
    );
    return webViewPage(policy.title, sections.join(''));
  }),
  get('/pages/chat', () =>
    webViewPage(
      '문의하기',
      `<h1>무엇을 도와드릴까요?</h1>
<p class="quiet">평일 오전 10시부터 오후 6시까지 상담원이 답해 드려요.</p>
<ol class="rows" id="talk" aria-live="polite"></ol>
<form id="ask"><p style="margin-top:20px"><label>메시지<br><textarea name="text" rows="3" required style="width:100%;font:inherit"></textarea></label></p>
<button class="main-button">보내기</button></form>
<script>
document.getElementById('ask').onsubmit = (event) => {
  event.preventDefault();
  const { text } = event.target.elements;
  for (const line of [text.value, '문의를 받았어요. 확인하고 답해 드릴게요.']) {
    const row = document.createElement('li');
    row.textContent = line;
    row.style.padding = '12px 4px';
    document.getElementById('talk').append(row);
  }
  text.value = '';
};
</script>`,
    ),
  ),
  get('/pages/event/new-car', () =>
    webViewPage(
      '이번 달 신차 혜택',
      `<h1>이번 달,<br>이 차가 좋은 조건이에요</h1>
<p>제조사 할인과 카브린 혜택을 더한 값을 상담원이 정리해 드려요.</p>
<h2>받는 방법</h2><p>마음에 드는 차의 상세 화면에서 ‘상담 신청’을 눌러 주세요.</p>
<h2>알아두세요</h2><p>재고와 출고 시기에 따라 조건이 달라질 수 있어요.</p>`,
    ),
  ),
  get('/pages/event/winter-tire', () =>
    webViewPage(
      '겨울철 타이어 점검',
      `<h1>눈길이 오기 전에<br>타이어부터 확인하세요</h1>
<p>제휴 정비소에서 마모와 공기압을 무료로 점검해 드려요.</p>
<h2>기간</h2><p>다음 달 말일까지</p>
<h2>참여 방법</h2><p>정비소에서 앱의 내 차 화면을 보여 주세요.</p>`,
    ),
  ),
];
