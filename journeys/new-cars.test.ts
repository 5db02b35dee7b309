import type { Page } from '@playwright/test';
import { closeSheet, expect, needs, test } from './test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string | RegExp) => button(page, name).last().tap();
const SIGN_IN = '서비스 이용을 위해 로그인해주세요';

test('a signed-out user sees the home, and a section that fails to load leaves the others as they are', async ({
  page,
  world,
}) => {
  // Once while the splash shows, once on the page.
  for (const path of ['curations', 'instant-delivery-cars']) {
    await world.next({ path: `/api/main/${path}`, status: 400, times: 2 });
  }
  await world.enter();
  await expect(page.getByText('이번 달 신차 혜택\n한눈에 비교하세요')).toBeVisible();
  // The server still sends this banner, whose time is over.
  await expect(page.getByText('지난달 특별 할인')).toHaveCount(0);
  await press(page, /^신차 구매/);
  await expect(page.getByText(SIGN_IN)).toBeVisible();
  await closeSheet(page);

  await expect(page.getByText('구매혜택', { exact: true })).toHaveCount(1);
  await expect(page.getByText(/^\d+,\d{3}건$/)).toBeVisible();
  await expect(page.getByText('7일 인도 특가')).toBeVisible();
  await page.getByRole('button', { name: /^특가 차량을/ }).tap();
  await expect(page.getByText('장기렌트').first()).toBeVisible();
  await page.getByRole('button', { name: /^추천 테마를/ }).tap();
  await press(page, '차박 캠핑');
  await expect(page.getByText('접으면 방이 되는 차')).toBeVisible();
});

test('the header of the home hides while the page scrolls', async ({ page, world }) => {
  needs('a browser', 'it looks for a picture’s file');
  await world.enter();
  const logo = page.locator('img[src*="kavrin-logo-white"]');
  await expect(logo).toBeVisible();
  // The tap scrolls down to the button.
  await press(page, /^신차 구매/);
  await closeSheet(page);
  await expect(logo).toBeHidden();
});

test('the way from a brand to a car leads on to the request for quotes', async ({ page, world }) => {
  await world.enter({ as: 'ara' });
  await press(page, 'BMW');
  await expect(page.getByText('모델 21')).toBeVisible();
  // The monthly best sellers above are buttons with a price too, but show the brand.
  const models = page.getByRole('button', { name: /원$/ }).filter({ hasNotText: 'BMW' });
  await press(page, '등급순');
  await page.getByRole('radio', { name: '낮은가격순' }).tap();
  await expect(models.first()).toContainText('1시리즈');
  await page.getByRole('radio', { name: '소형 SUV' }).last().tap();
  await expect(page.getByText('모델 2', { exact: true })).toBeVisible();
  await press(page, /^X1 \(U11\)/);

  await expect(page.getByText('세부모델 선택')).toBeVisible();
  await expect(page.getByRole('heading', { name: /^(휘발유|전기|경유)$/ })).toHaveText(['휘발유', '전기', '경유']);
  await press(page, /^2026년형\s*sDrive18d/);
  await expect(page.getByText('2개 더보기')).toBeVisible();
  await press(page, '견적 비교');
  await expect(page.getByText('색상 선택')).toBeVisible();
  await expect(page.getByText('57,700,000원')).toBeVisible();
  await page.evaluate(() => window.__platform?.back());
  await expect(page.getByText('sDrive18d').last()).toBeVisible();
  await press(page, '홈으로 가기');
  await expect(page.getByText('신차를 바로 상담하세요!')).toBeVisible();
});

test('a car can be shared', async ({ page, world }) => {
  needs('a browser', 'the system’s window for sharing opens');
  await world.enter({ to: 'brand/67/model/6711/grade/671101' });
  await press(page, '공유하기');
  // This browser has no share sheet, and says so.
  await press(page, '확인');
  const sharedTexts = await page.evaluate(() => window.__platform?.record.shared);
  expect(sharedTexts?.at(-1)).toMatch(/\n\nkavrin:\/\/brand\/67\/model\/6711\/grade\/671101$/);
});

test('a car that is bookmarked on its page shows on the home', async ({ page, world }) => {
  await world.enter({ as: 'ara', to: 'brand/5/model/506/grade/50601' });
  await expect(page.getByText('1개 더보기')).toBeVisible();
  await press(page, '북마크');
  await expect(page.getByLabel('북마크', { exact: true })).toHaveAttribute('aria-selected', 'true');
  await press(page, '홈으로 가기');
  await expect(page.getByText('북마크한 차량')).toBeVisible();
  await expect(page.getByRole('button', { name: /^투싼 \(NX4\)/ })).toBeVisible();
});

test('a late answer to a closed call-back form leaves the form that was opened after it as it is', async ({
  page,
  world,
}) => {
  const path = '/api/main/quick-consultings';
  const acceptedCalls = async () => (await world.calls()).filter((call) => call.path === path && call.status === 200);
  const fill = async (name: string) => {
    await press(page, '빠른 상담 신청');
    await page.getByPlaceholder('이름').fill(name);
    await page.getByPlaceholder('휴대폰 번호').fill('01012345678');
    await page.getByRole('radio', { name: '렌트 · 리스' }).tap();
  };
  await world.enter();
  await fill('김하나');
  await world.next({ path, delayMs: 1500 });
  await press(page, '무료 상담 신청');
  await press(page, '닫기');
  await fill('박두리');
  await expect.poll(acceptedCalls).toHaveLength(1);
  await press(page, '무료 상담 신청');
  await expect(page.getByText('상담 신청을 완료했어요')).toBeVisible();
  expect(await acceptedCalls()).toMatchObject([{ body: { name: '김하나' } }, { body: { name: '박두리' } }]);
});

test('a call-back is requested without an account, and only once', async ({ page, world }) => {
  const path = '/api/main/quick-consultings';
  await world.enter();
  await press(page, '빠른 상담 신청');
  await page.getByPlaceholder('이름').fill('김하나');
  await page.getByPlaceholder('휴대폰 번호').fill('0201234567');
  await expect(page.getByText('휴대폰번호 형식을 확인해주세요.')).toBeVisible();
  await page.getByPlaceholder('휴대폰 번호').fill('01012345678');
  await page.getByRole('radio', { name: '렌트 · 리스' }).tap();
  await press(page, '개인정보 처리 안내');
  await press(page, '뒤로 가기');
  await world.next({ path, status: 500 });
  await press(page, '무료 상담 신청');
  await press(page, '확인');
  await expect(page.getByPlaceholder('이름')).toHaveValue('김하나');
  await button(page, '무료 상담 신청').dblclick();
  await expect(page.getByText('상담 신청을 완료했어요')).toBeVisible();
  const calls = (await world.calls()).filter((call) => call.path === path);
  expect(calls.map(({ status, body }) => [status, body])).toEqual([
    [500, expect.anything()],
    [200, { name: '김하나', phone: '01012345678', purchaseMethod: 'RENTAL', requestPath: 'APP' }],
  ]);
});
