import type { Page } from '@playwright/test';
import { expect, test, type World } from './test';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().tap();
const SETTING = '/api/newcar/v1/autoretail/account/:id';

const settingWrites = async (world: World) =>
  (await world.calls())
    .filter(({ method, path }) => method === 'PATCH' && path.includes('autoretail'))
    .map(({ body }) => body);
/** Opens the switches for notifications and returns the one for marketing, which is on. */
async function openMarketingSwitch(page: Page, world: World) {
  await world.enter({ as: 'minjun', to: 'gnb' });
  await press(page, '설정');
  await press(page, '알림 설정');
  const marketingSwitch = page.getByRole('switch', { name: /^혜택/ });
  await expect(marketingSwitch).toHaveAttribute('aria-checked', 'true');
  return marketingSwitch;
}

test('a switch shows each choice at once; of the choices during a write only the last counts', async ({
  page,
  world,
}) => {
  const marketingSwitch = await openMarketingSwitch(page, world);
  await world.next({ path: SETTING, method: 'PATCH', hang: true });
  for (const isChecked of ['false', 'true', 'false']) {
    await marketingSwitch.tap();
    await expect(marketingSwitch).toHaveAttribute('aria-checked', isChecked);
  }
  await world.release();
  await expect(page.getByText('마케팅 정보 수신 거부 안내')).toBeVisible();
  await press(page, '확인');
  await expect(marketingSwitch).toHaveAttribute('aria-checked', 'false');
  // The last choice agrees with the one that was being sent, so nothing more is sent.
  expect(await settingWrites(world)).toEqual([{ marketing_notification_yn: false }]);
});

test('a switch turns back if the server refuses the change', async ({ page, world }) => {
  const marketingSwitch = await openMarketingSwitch(page, world);
  await world.next({ path: SETTING, method: 'PATCH', status: 500 });
  await marketingSwitch.tap();
  await expect(page.getByText('오류가 발생했어요')).toBeVisible();
  await press(page, '확인');
  await expect(marketingSwitch).toHaveAttribute('aria-checked', 'true');
});

test('of two quick taps on a switch, the second one counts also if the server refuses the first', async ({
  page,
  world,
}) => {
  const marketingSwitch = await openMarketingSwitch(page, world);
  await world.next({ path: SETTING, method: 'PATCH', hang: true, status: 500 });
  for (const isChecked of ['false', 'true']) {
    await marketingSwitch.tap();
    await expect(marketingSwitch).toHaveAttribute('aria-checked', isChecked);
  }
  await world.release();
  await expect(page.getByText('마케팅 정보 수신 동의 안내')).toBeVisible();
  expect(await settingWrites(world)).toEqual([
    { marketing_notification_yn: false },
    { marketing_notification_yn: true },
  ]);
  await press(page, '확인');
  await expect(marketingSwitch).toHaveAttribute('aria-checked', 'true');
});

test('one change after the other is saved while the profile, which each of them needs, cannot be loaded again', async ({
  page,
  world,
}) => {
  const marketingSwitch = await openMarketingSwitch(page, world);
  await world.next({ path: '/api/auth/auth/profile', method: 'GET', status: 400, times: 99 });
  await marketingSwitch.tap();
  await expect(page.getByText('마케팅 정보 수신 거부 안내')).toBeVisible();
  await press(page, '확인');
  await marketingSwitch.tap();
  await expect.poll(() => settingWrites(world)).toHaveLength(2);
  await expect(marketingSwitch).toHaveAttribute('aria-checked', 'true');
});

test('a consent given on its own page turns the switch on, also when the setting cannot be loaded again', async ({
  page,
  world,
}) => {
  const marketingSwitch = await openMarketingSwitch(page, world);
  await marketingSwitch.tap();
  await expect(page.getByText('마케팅 정보 수신 거부 안내')).toBeVisible();
  await press(page, '확인');
  await press(page, '마케팅 정보 수신 동의');
  await press(page, '동의 하기');
  await expect(page.getByText('처리내용 : 수신동의 처리완료')).toBeVisible();
  await world.next({ path: SETTING, method: 'GET', status: 400 });
  await press(page, '확인');
  await expect(marketingSwitch).toHaveAttribute('aria-checked', 'true');
});

test('a tap below or beside the arrow does not go back', async ({ page, world }) => {
  await world.open('GNBTermsOfUseList');
  const { x = 0, y = 0 } = (await page.getByRole('button', { name: '뒤로 가기' }).last().boundingBox()) ?? {};
  await page.touchscreen.tap(x + 45, y + 10);
  await page.waitForTimeout(1000);
  await page.touchscreen.tap(x + 10, y + 60);
  await page.waitForTimeout(1000);
  expect(await page.evaluate(() => window.__app?.open())).toContain('GNBTermsOfUseList');
});
