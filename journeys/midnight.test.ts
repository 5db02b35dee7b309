import { expect, test } from './test';

/** More calls than the app makes in a test: each of them gets the same answer. */
const MANY = 9;
const newFuelPrice = {
  path: '/api/platform/v2/driver/opinet-price/average',
  body: { success: true, payload: { price: 1812 } },
  times: MANY,
};

test('an app left open over the turn of the year shows the new day and the new month', async ({ page, world }) => {
  await world.start({ name: 'owner', now: '2026-12-31T23:58:00+09:00' });
  await world.open('MainBottomTab', { screen: 'CarManageTab' }, { as: 'minjun' });
  const costsOfDecember = page.getByText('157,500원');
  await expect(costsOfDecember).toBeVisible();
  // The days until the car's policy ends.
  await expect(page.getByText('D-21', { exact: true })).toBeVisible();
  await world.next(newFuelPrice);
  // The banners of the old year end with it.
  const banners = page.getByText(/^\d \/ \d$/);
  await expect(banners).toBeVisible();
  await world.next({ path: '/api/cms/app-banners', body: [], times: MANY });
  await world.clock({ advanceSeconds: 180 });
  await expect(banners).toHaveCount(0);
  await expect(page.getByText('이번 달 지출을 기록해 보세요')).toBeVisible();
  // The bar of December was called "이번달" before.
  await expect(page.getByText('12월', { exact: true })).toBeVisible();
  await expect(costsOfDecember).toHaveCount(0);
  await expect(page.getByText('D-20', { exact: true })).toBeVisible();
  await expect(page.getByLabel('전국 평균가 1,812원')).toBeVisible();
});

test('a user who returns to the app after some hours sees the data of now', async ({ page, world }) => {
  await world.start({ name: 'owner', now: '2026-12-10T09:00:00+09:00' });
  await world.open('MainBottomTab', { screen: 'CarManageTab' }, { as: 'minjun' });
  await expect(page.getByLabel(/^전국 평균가/)).toBeVisible();
  await world.next(newFuelPrice);
  await page.evaluate(() => window.__platform?.background());
  await world.clock({ advanceSeconds: 3 * 3600 });
  await page.evaluate(() => window.__platform?.foreground());
  await expect(page.getByLabel('전국 평균가 1,812원')).toBeVisible();
});

test('a day that the user has chosen for a reading is no longer called today after midnight', async ({
  page,
  world,
}) => {
  await world.start({ name: 'owner', now: '2026-12-23T23:58:00+09:00' });
  // The newest reading, of 22 December.
  await world.open('DrivingLogWrite', { isEditable: true, vehicleId: 2001, drivingLogId: 30_045 }, { as: 'minjun' });
  await page.getByRole('button', { name: '12. 22 화' }).tap();
  await page.getByRole('button', { name: '12월 23일 수요일, 오늘' }).tap();
  await page.getByRole('button', { name: '적용하기' }).tap();
  await expect(page.getByRole('button', { name: '12. 23 오늘' })).toBeVisible();
  await world.clock({ advanceSeconds: 180 });
  await expect(page.getByRole('button', { name: '12. 23 수' })).toBeVisible();
});

test('a policy begins on the day on which its insurer was chosen, also if it is sent after midnight', async ({
  page,
  world,
}) => {
  await world.start({ name: 'owner', now: '2026-12-31T23:58:00+09:00' });
  await world.open('GNBMyCarInsurance', undefined, { as: 'jiwon' });
  await page.getByRole('button', { name: /^보험사/ }).tap();
  await page.getByText('KB손해보험').tap();
  await expect(page.getByText('26. 12. 31. (목)')).toBeVisible();
  await world.clock({ advanceSeconds: 180 });
  await page.getByRole('button', { name: '보험 등록하기' }).tap();
  await expect(page.getByText('26. 12. 31')).toBeVisible();
  await expect(page.getByText(/완료되었습니다/)).toBeVisible();
});
