import { escapeHtml, htmlPage } from '../page';
import { get } from '../route';

const MAKERS: Record<string, string> = { hyundai: '현대 블루링크', kia: '기아 커넥트', genesis: '마이 제네시스' };

/** Stands in for the makers' sign-in pages, which lead back to a page of the service's own. */
export const makerPages = [
  get('/pages/connected/cardata', ({ query: { result } }) =>
    htmlPage(
      '커넥티드 서비스',
      `<main><h1>${result === 'success' ? '연동하고 있어요' : '연동하지 않았어요'}</h1><p>잠시만 기다려 주세요.</p></main>`,
    ),
  ),
  get('/pages/connected/:maker', ({ params, query: { state = '' } }) => {
    const resultAddress = (result: string) =>
      escapeHtml(`/pages/connected/cardata?${new URLSearchParams({ result, state })}`);
    return htmlPage(
      MAKERS[params.maker] ?? '커넥티드 서비스',
      `<main><h1>${escapeHtml(MAKERS[params.maker] ?? '커넥티드 서비스')}</h1>
<p>카브린에 차량 데이터를 제공하는 데 동의하시나요?</p>
<p><a class="main-button" href="${resultAddress('success')}">동의하고 계속하기</a></p>
<p><a href="${resultAddress('unsuccessful')}">동의하지 않음</a></p></main>`,
    );
  }),
];
