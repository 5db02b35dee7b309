import type { Page } from '@playwright/test';
import { expect, followLinks, needs, openMailLink, signInBy, test } from './test';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().tap();

/** Ticks the required consents only, one by one. */
async function agree(page: Page) {
  const startButton = page.getByRole('button', { name: '동의하고 시작하기' });
  const allConsents = page.getByRole('checkbox', { name: '전체 동의' });
  await expect(startButton).toBeDisabled();
  for (const box of await page.getByRole('checkbox', { name: '[필수]' }).all()) await box.tap();
  await expect(allConsents).not.toBeChecked();
  await startButton.tap();
  await expect(page.getByText(/수신거부 일시 : \d{4}년 \d{2}월 \d{2}일/)).toBeVisible();
  await press(page, '확인');
}

const verify = (page: Page, name: string) => followLinks(page, '문자로 인증하기', name);

test('sign-up by mail: consents, identity check, confirmed address, first car and further details', async ({
  page,
  world,
}) => {
  await world.open('LoginSelectType');
  await press(page, '회원가입');
  await agree(page);
  await verify(page, '오하늘');

  await page.getByLabel('이메일').fill('haneul@kavrin.test');
  await page.getByLabel('비밀번호', { exact: true }).fill('haneul1');
  await page.getByLabel('비밀번호 확인').fill('haneul12');
  await expect(page.getByText('비밀번호 8자 이상 16자 이하로 입력해주세요')).toBeVisible();
  await expect(page.getByText('비밀번호가 일치하지 않습니다')).toBeVisible();
  await page.getByLabel('비밀번호', { exact: true }).fill('haneul12');
  await press(page, '가입하기');
  await expect(page.getByText('haneul@kavrin.test')).toBeVisible();

  await press(page, '인증완료');
  await expect(page.getByText('아직 이메일이 인증되지 않았어요')).toBeVisible();
  await openMailLink(page, world);
  // When the user comes back from the mail, the app goes on by itself.
  await page.evaluate(() => {
    window.__platform?.background();
    window.__platform?.foreground();
  });
  await expect(page.getByText('차량번호를 등록해보세요')).toBeVisible();
  await press(page, '닫기');

  await expect(page.getByText('추가 정보를 입력해주세요!')).toBeVisible();
  await page.getByRole('button', { name: '직업, 직업 선택' }).tap();
  await page.getByText('전문직').tap();
  await page.getByLabel('운전경력').fill('12');
  await press(page, '입력하기');
  await page.getByRole('tab', { name: '더보기' }).tap();
  await expect(page.getByText('오하늘')).toBeVisible();

  const calls = await world.calls();
  const bodyOf = (path: string) => calls.find((call) => call.method === 'POST' && call.path.endsWith(path))?.body;
  expect(bodyOf('/sign-up')).toMatchObject({
    accountNm: '오하늘',
    phone: '010-6789-0123',
    birthday: '2001-04-09',
    gender: '02',
    marketingAgree: false,
  });
  // The password itself is never sent.
  expect(JSON.stringify(calls)).not.toContain('haneul12');
  expect(bodyOf('/profile')).toEqual({ jobId: '4', drivingPeriod: '12' });
});

test('going back in the identity check leads to its start, not out of it', async ({ page, world }) => {
  needs('a browser', 'the page has a history');
  await world.open('LoginPhoneAuth', { marketingAgree: false });
  await followLinks(page, '문자로 인증하기');
  const identityPage = page.frameLocator('iframe');
  await expect(identityPage.getByText('오하늘')).toBeVisible();
  // Only then does the app know that the page can go back.
  const pageState = () => identityPage.locator('html').evaluate(() => document.readyState);
  await expect.poll(pageState).toBe('complete');
  await page.evaluate(() => window.__platform?.back());
  await expect(identityPage.getByText('문자로 인증하기')).toBeVisible();
});

test('a sign-up by Apple can be repeated after going back, and after an answer that was lost; it ends on the tab where it began', async ({
  page,
  world,
}) => {
  needs('an iPhone', 'only iPhones offer the sign-in by Apple');
  await world.enter({ to: 'gnb', phone: { system: { os: 'ios' } } });
  await press(page, '로그인을 해주세요');
  await signInBy(page, 'Apple', '정지호');
  await agree(page);
  // The user goes back before the first answer comes.
  await world.next({ path: '/api/auth/auth/sign-up', hang: true });
  await verify(page, '정지호');
  await expect(page.getByRole('progressbar')).toBeVisible();
  await press(page, '뒤로 가기');
  await press(page, '동의하고 시작하기');
  await press(page, '확인');
  // The server makes the account, but its answer is lost: the next try finds the account.
  await world.next({ path: '/api/auth/auth/sign-up', drop: true, acts: true });
  await verify(page, '정지호');
  await press(page, '확인');
  await expect(page.getByText('가입을 마치지 못했어요')).toBeVisible();
  await press(page, '다시 시도');
  // A user who skips the registration of a car is still asked for the further details.
  await press(page, '차량 등록하기');
  await press(page, '닫기');
  await press(page, '그만하기');
  await expect(page.getByText('추가 정보를 입력해주세요!')).toBeVisible();
  await press(page, '닫기');
  await expect(page.getByRole('tab', { name: '더보기', selected: true })).toBeVisible();
  await expect(page.getByText('정지호님')).toBeVisible();
});
