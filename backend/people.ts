import { ridePanel } from './chauffeur/ridePanel';
import { featureAccounts } from './featureAccounts';
import { findableCars } from './my-car/registry';
import { escapeHtml, htmlPage, textResponse } from './page';
import { REFUSED_CARDS } from './payment/cards';
import { COUPON_CODE } from './payment/coupons';
import { get } from './route';
import { tokenOf } from './session';
import type { World } from './world';
import { mailOf, worlds } from './worlds';

const toScriptLiteral = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');

const row = (link: string, title: string, ...details: string[]) =>
  `<li><a href="${escapeHtml(link)}"><b>${escapeHtml(title)}</b>${details.map((text) => `<small>${escapeHtml(text)}</small>`).join('')}</a></li>`;

/** The text of an SMS or a mail as HTML. Its links open in a new tab, so that the app keeps running. */
const messageHtml = (text: string) =>
  escapeHtml(text).replace(/https?:\/\/\S+/g, '<a href="$&" target="_blank">$&</a>');

function peoplePage(world: World) {
  const accountRows = (feature?: string) =>
    world.account.people
      .filter((account) => account.feature === feature)
      .map(({ description, password, profile: { accountNm, mail } }) =>
        row(
          `/__world/enter?${new URLSearchParams({ as: mail })}`,
          accountNm,
          description,
          [mail, password].filter(Boolean).join(' · '),
        ),
      )
      .join('\n');
  const groups = Object.keys(featureAccounts).map(
    (feature) => `<h2>${escapeHtml(feature)}</h2><ul class="rows">${accountRows(feature)}</ul>`,
  );
  const worldButtons = Object.entries(worlds).map(
    ([name, { description }]) =>
      `<li><button name="${name}"${name === world.name ? ' aria-current="true"' : ''}>
        <b>${name}</b><small>${escapeHtml(description)}</small></button></li>`,
  );
  const cars = findableCars.map(
    ({ plate, owner }) => `<li><p><b>${escapeHtml(plate)}</b>${escapeHtml(owner)}</p></li>`,
  );
  const payments = [
    ['그 밖의 번호', '유효기간이 남았으면 등록돼요'],
    ...Object.entries(REFUSED_CARDS).map(([lastGroup, { description }]) => [
      `0000-0000-0000-${lastGroup}`,
      description,
    ]),
    [COUPON_CODE, '쿠폰함에서 한 번 등록할 수 있는 쿠폰번호'],
  ].map(([code = '', description = '']) => `<li><p><b>${escapeHtml(code)}</b>${escapeHtml(description)}</p></li>`);
  const messages = [
    ...world.sms.map(({ phone, text }) => `<li><p><b>${escapeHtml(phone)}</b>${messageHtml(text)}</p></li>`),
    ...world.mails.map(
      ({ to, subject, text }) =>
        `<li><p><b>${escapeHtml(to)} · ${escapeHtml(subject)}</b>${messageHtml(text)}</p></li>`,
    ),
  ];
  return htmlPage(
    '누구로 볼까요?',
    `<main>
<h1>누구로 볼까요?</h1>
<p class="quiet">이름을 누르면 바로 로그인한 채로 앱이 열려요.</p>
<ul class="rows">
${accountRows()}
${row('/__world/enter', '로그인하지 않고 보기', '저장된 내용을 지우고 처음 온 사람처럼 시작해요')}
</ul>
${groups.join('\n')}
${messages.length ? `<h2>받은 문자와 메일</h2><ul class="rows">${messages.join('\n')}</ul>` : ''}
${ridePanel(world)}
<h2>상황 바꾸기</h2>
<p class="quiet">고르면 서버의 데이터가 그 상황으로 새로 시작돼요.</p>
<ul class="rows" id="worlds">${worldButtons.join('\n')}</ul>
<p class="quiet">데이터는 그대로 두고 응답 속도만 바꿀 수도 있어요.</p>
<ul class="rows"><li><button id="slow" aria-pressed="${world.isSlow}"><b>느린 응답 ${world.isSlow ? '끄기' : '켜기'}</b>
  <small>응답마다 0.8~3초가 걸려요</small></button></li></ul>
<h2>등록해 볼 수 있는 차</h2>
<p class="quiet">차량번호와 소유자 이름을 앱에 그대로 넣어 보세요.</p>
<ul class="rows">${cars.join('\n')}</ul>
<h2>카드와 쿠폰</h2>
<p class="quiet">카드번호 끝 네 자리가 등록 결과를 정해요.</p>
<ul class="rows">${payments.join('\n')}</ul>
</main>
<script>
const control = async (path, input) => {
  const headers = { 'content-type': 'application/json' };
  await fetch('/__world' + path, { method: 'POST', headers, body: JSON.stringify(input) });
  location.reload();
};
document.getElementById('worlds').onclick = ({ target }) => {
  const name = target.closest('button')?.name;
  if (name) control('', { name });
};
document.getElementById('slow').onclick = () => control('/slow', { on: ${!world.isSlow} });
</script>`,
  );
}

export const peopleRoutes = [
  get('/__world/people', ({ world }) => peoplePage(world)),
  /**
   * Clears the app's stored data and opens the app: signed in `as` an account (its name or mail address), at a link
   * (`to`) or a screen (`open` with `params`), with other `settings`, or as on another `platform`.
   */
  get('/__world/enter', ({ world, query: { as, to, open, params = '{}', settings, platform } }) => {
    const account = as ? world.account.people.find(({ profile: { mail } }) => mail === mailOf(as)) : undefined;
    if (as && !account)
      return htmlPage('없는 계정', `<main><p>${escapeHtml(as)}: 이 상황에는 없는 계정이에요.</p></main>`, {
        status: 404,
      });
    const storedData = {
      ...(account && { accessToken: JSON.stringify(tokenOf(account)) }),
      ...(settings && { settings }),
      ...(platform && { platform }),
    };
    const start = new URLSearchParams({ ...(to && { link: to }), ...(open && { open, params }) });
    return textResponse(
      'text/html',
      `<!doctype html><script>
        localStorage.clear();
        sessionStorage.clear();
        Object.assign(localStorage, ${toScriptLiteral(storedData)});
        location.replace(${toScriptLiteral(`/?${start}`)});
      </script>`,
    );
  }),
];
