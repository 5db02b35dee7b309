import { httpError } from '../httpError';
import { htmlPage } from '../page';
import { get, post } from '../route';
import { now, type World } from '../world';
import type { Account } from './seed';

const sendMail = (world: World, { profile: { mail } }: Account, subject: string, text: string) =>
  world.mails.push({ to: mail, subject, text, at: now(world).toISOString() });

/** The address of a page for a link in a mail, at the host that the app talks to. */
const pageUrl = (request: Request, path: string) => new URL(path, request.url).href;

export const sendConfirmation = (world: World, account: Account, request: Request) =>
  sendMail(
    world,
    account,
    '이메일 주소를 인증해 주세요',
    `아래 주소를 누르면 인증이 끝나요. ${pageUrl(request, `/pages/mail/confirm/${account.id}`)}`,
  );

function accountOf(world: World, id: string) {
  const account = world.account.people.find((person) => person.id === Number(id));
  if (!account) throw httpError(404);
  return account;
}

const noticePage = (title: string, text: string) => htmlPage(title, `<main><h1>${title}</h1><p>${text}</p></main>`);

export const mailRoutes = [
  post('/api/auth/auth/send-auth-mail', ({ world, requireAccount, request }) => {
    sendConfirmation(world, requireAccount(), request);
    return { data: null };
  }),
  post('/api/auth/auth/send-reset-pass', ({ world, body, request }) => {
    const { email } = body as { email: string };
    const account = world.account.people.find(
      ({ profile }) => profile.mail === email && profile.providerNm === 'kavrin',
    );
    if (!account) throw httpError(404, '일치하는 이메일이 없습니다.');
    const link = pageUrl(request, `/pages/mail/password/${account.id}`);
    sendMail(world, account, '비밀번호를 다시 정해 주세요', `아래 주소에서 새 비밀번호를 정할 수 있어요. ${link}`);
    return { data: null };
  }),

  get('/pages/mail/confirm/:id', ({ world, params }) => {
    accountOf(world, params.id).isValidated = true;
    return noticePage('이메일 인증이 끝났어요', '카브린 앱으로 돌아가면 바로 이어서 시작할 수 있어요.');
  }),
  get('/pages/mail/password/:id', ({ world, params }) => {
    const { profile } = accountOf(world, params.id);
    return htmlPage(
      '새 비밀번호',
      `<main><h1>새 비밀번호를 정해 주세요</h1><p class="quiet">${profile.mail}</p>
<form method="post"><p><label>비밀번호 (8자 이상 16자 이하)<br>
<input name="password" type="password" minlength="8" maxlength="16" required autofocus
  style="width:100%;padding:12px;font:inherit"></label></p>
<button class="main-button">저장하기</button></form></main>`,
    );
  }),
  post('/pages/mail/password/:id', ({ world, params, body }) => {
    const { password } = body as { password: string };
    // The sign-in looks at `digest` before `password`: the old password's digest must go.
    Object.assign(accountOf(world, params.id), { password, digest: undefined });
    return noticePage('비밀번호를 바꿨어요', '카브린 앱에서 새 비밀번호로 로그인해 주세요.');
  }),
];
