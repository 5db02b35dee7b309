import type { Page } from '@playwright/test';
import { closeSheet, expect, test } from './test';

const link = (page: Page, path: string) => page.evaluate((to) => window.__platform?.link(`kavrin://${to}`), path);
const tabs = (page: Page) => page.getByRole('tab', { name: '신차구매' });
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('of the links that arrive while the app starts, the last one opens once the tabs are there', async ({
  page,
  world,
}) => {
  await world.next({ path: '/api/driver/app-config', hang: true });
  await world.enter({ to: 'faq' });
  await expect(tabs(page)).toHaveCount(0);
  await link(page, 'customer-center/notice');
  await world.release();
  await expect(title(page, '공지사항')).toBeVisible();
  await page.evaluate(() => window.__platform?.back());
  await expect(tabs(page)).toBeVisible();
  await expect(title(page, '자주 묻는 질문')).toHaveCount(0);
});

test('the tabs show within ten seconds although the server does not answer', async ({ page, world }) => {
  for (const path of ['/api/cms/app-banners', '/api/driver/app-config', '/api/auth/auth/profile']) {
    await world.next({ path, hang: true, times: 20 });
  }
  await world.enter({ as: 'minjun' });
  // The splash has drawn its picture: the timeouts of the app's start run by now.
  await expect(page.locator('img').first()).toBeAttached();
  await page.clock.fastForward(10_000);
  await expect(tabs(page)).toBeVisible();
  await world.release();
});

test('links to a car’s pages lead a signed-out user to the sign-in', async ({ page, world }) => {
  for (const to of ['inspection/2001', 'expenditure-log/detail/1?type=UPDATE']) {
    await world.enter({ to });
    await expect(page.getByRole('dialog').getByText('로그인하고 내 차 관리 시작하세요')).toBeVisible();
  }
});

test('a link to the user’s own data asks for the sign-in first, and asks again after the user has gone back', async ({
  page,
  world,
}) => {
  await world.enter();
  await expect(tabs(page)).toBeVisible();
  await link(page, 'my-car-list');
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByText('로그인하고 내 차 관리 시작하세요')).toBeVisible();
  await expect(sheet.getByText('3초면 회원가입 할 수 있어요')).toBeVisible();
  await closeSheet(page);
  await link(page, 'my-car-list');
  await sheet.getByRole('button', { name: '로그인하기' }).tap();
  await expect(sheet).toHaveCount(0);
  await expect(tabs(page)).not.toBeInViewport();
});

test('a link with a word in place of an id says that the screen cannot be found', async ({ page, world }) => {
  await world.enter({ as: 'minjun' });
  await expect(tabs(page)).toBeVisible();
  for (const [index, to] of ['drivingLog/abc', 'drivingLog/%20', 'expenditure-log/detail/abc?type=UPDATE'].entries()) {
    await link(page, to);
    await expect(page.getByText('찾을 수 없는 화면이에요')).toHaveCount(index + 1);
  }
});

test('the push message that starts the app opens its screen above the tabs', async ({ page, world }) => {
  const launchMessage = { id: '1', data: { url: 'kavrin://my-car-list' } };
  await world.enter({ as: 'minjun', phone: { launchMessage } });
  await expect(title(page, '내 차 목록')).toBeVisible();
  await page.evaluate(() => window.__platform?.back());
  await expect(tabs(page)).toBeVisible();
});

test('a push message and a link of the earlier app open their screens in the running app', async ({ page, world }) => {
  await world.enter({ as: 'minjun' });
  await expect(tabs(page)).toBeVisible();
  await page.evaluate(() => window.__platform?.push({ id: '1', data: { url: 'kavrin://my-car-list' } }));
  await expect(title(page, '내 차 목록')).toBeVisible();
  await link(page, 'gotoscreen?to=guideFaqPage');
  await expect(title(page, '자주 묻는 질문')).toBeVisible();
});

test('a link to the open screen does not open it twice, but loads its data again', async ({ page, world }) => {
  await world.open('InspectionList', { vehicleId: 2001 }, { as: 'minjun' });
  await expect(page.getByText('엔진오일').first()).toBeVisible();
  const countLoads = async () => (await world.calls()).filter(({ path }) => path.includes('inspection-item')).length;
  const loadsBefore = await countLoads();
  const openScreens = () => page.evaluate(() => window.__app?.open());
  const screensBefore = await openScreens();
  await link(page, 'inspection/2001');
  await expect.poll(countLoads).toBeGreaterThan(loadsBefore);
  expect(await openScreens()).toEqual(screensBefore);
});

test('a link to the open screen shows its tab or category again after the user has chosen another one', async ({
  page,
  world,
}) => {
  await world.enter({ as: 'minjun', phone: { permissions: { LOCATION: 'granted' } } });
  await expect(tabs(page)).toBeVisible();
  const quotes = page.getByRole('tab', { name: '내 견적함' });
  await link(page, 'new-car/matching-history');
  await page.getByRole('tab', { name: '상담내역' }).tap();
  await expect(quotes).toHaveAttribute('aria-selected', 'false');
  await link(page, 'new-car/matching-history');
  await expect(quotes).toHaveAttribute('aria-selected', 'true');

  await link(page, 'nearby-service/home/전기차');
  // While the first list loads, an indicator may cover the screen at any moment.
  await expect(page.getByText(/^근처 전기차/)).toBeVisible();
  await page.getByRole('button', { name: '세차장', exact: true }).tap();
  await expect(page.getByText(/^근처 세차장/)).toBeVisible();
  await link(page, 'nearby-service/home/전기차');
  await expect(page.getByText(/^근처 전기차/)).toBeVisible();
});

test('a link opens its screen over an open sheet, which is there again after the way back', async ({ page, world }) => {
  await world.open('DrivingLogList', { vehicleId: 2001 }, { as: 'minjun' });
  await page.getByText('전체 기간').tap();
  await expect(page.getByRole('radiogroup')).toBeVisible();
  await link(page, 'my-car-list');
  await expect(title(page, '내 차 목록')).toBeVisible();
  await expect(page.getByRole('radiogroup')).toBeHidden();
  await page.evaluate(() => window.__platform?.back());
  await expect(page.getByRole('radiogroup')).toBeVisible();
});
