import { expect, test } from './test';

test('an app left open over the turn of the year shows the new day and the new month', async ({ page, world }) => {
  await world.start({ name: 'owner', now: '2026-12-31T23:58:00+09:00' });
  await world.open('MainBottomTab', { screen: 'CarManageTab' }, { as: 'minjun' });
  await expect(page.getByText('157,500원')).toBeVisible();
  // The days until the car's policy ends.
  await expect(page.getByText('D-21', { exact: true })).toBeVisible();
  const price = { success: true, payload: { price: 1812 } };
  await world.next({ path: '/api/platform/v2/driver/opinet-price/average', body: price, times: 2 });
  // The banners of the old year have ended.
  const banners = page.getByText(/^\d \/ \d$/);
  await expect(banners).toBeVisible();
  await world.next({ path: '/api/cms/app-banners', body: [], times: 9 });
  await world.clock({ advanceSeconds: 180 });
  await expect(banners).toHaveCount(0);
  await expect(page.getByText('이번 달 지출을 기록해 보세요')).toBeVisible();
  await expect(page.getByText('12월', { exact: true })).toBeVisible();
  await expect(page.getByText('157,500원')).toHaveCount(0);
  await expect(page.getByText('D-20', { exact: true })).toBeVisible();
  await expect(page.getByLabel('전국 평균가 1,812원')).toBeVisible();
});

test('a user who returns to the app after some hours sees the data of now', async ({ page, world }) => {
  await world.start({ name: 'owner', now: '2026-12-10T09:00:00+09:00' });
  await world.open('MainBottomTab', { screen: 'CarManageTab' }, { as: 'minjun' });
  await expect(page.getByLabel(/^전국 평균가/)).toBeVisible();
  const price = { success: true, payload: { price: 1812 } };
  await world.next({ path: '/api/platform/v2/driver/opinet-price/average', body: price, times: 2 });
  await page.evaluate(() => window.__platform?.background());
  await world.clock({ advanceSeconds: 3 * 3600 });
  await page.evaluate(() => window.__platform?.foreground());
  await expect(page.getByLabel('전국 평균가 1,812원')).toBeVisible();
});
