import type { Page } from '@playwright/test';
import { expect, needs, test } from './test';

const NOTICE = '[Web발신]\n신한카드(1234)승인 윤*진\n47,300원(일시불)12/23 08:55\n새롬에너지 누적812,300원';
/** Two apps report the same payment. */
const postNotices = (page: Page) =>
  page.evaluate((text) => Promise.all([1, 2].map(() => window.__platform?.notice({ text }))), NOTICE);
const store = (page: Page, values: Record<string, unknown>) =>
  page.evaluate((storedValues) => {
    for (const [key, value] of Object.entries(storedValues)) localStorage.setItem(key, JSON.stringify(value));
  }, values);
const openPush = (page: Page, url = '') =>
  page.evaluate((link) => window.__platform?.push({ data: { url: link } }), url);

test.beforeEach(async ({ page, world }) => {
  needs('Android', 'iPhones do not show apps the notices of others');
  await world.start({ name: 'owner', now: '2026-12-23T09:00:00+09:00' });
  await world.open('ExpenditureLogList', undefined, { as: 'sejin', phone: { hasNoticeAccess: true } });
  await expect(page.getByText('지출 기록이 없어요')).toBeVisible();
  await store(page, { isNotificationAutoWriteON: true });
});

test('a payment notice is recorded at once, and its push opens the entry', async ({ page, world }) => {
  await postNotices(page);
  await expect(page.getByText('새롬에너지')).toHaveCount(1);
  const [push, ...otherPushes] = await world.pushes();
  expect(otherPushes).toEqual([]);
  await openPush(page, push?.url);
  await expect(page.getByText('자동 입력')).toBeVisible();
  await expect(page.getByText('26. 12. 23 (오늘)')).toBeVisible();
});

test('with the setting to check first nothing is recorded, and the push opens a form that is filled in', async ({
  page,
  world,
}) => {
  await store(page, { autoWriteType: 'CHECK' });
  await postNotices(page);
  await expect(page.getByText('지출 기록이 없어요')).toBeVisible();
  const [push, ...otherPushes] = await world.pushes();
  expect(otherPushes).toEqual([]);
  await openPush(page, push?.url);
  await expect(page.getByText('새롬에너지')).toBeVisible();
  await page.getByRole('button', { name: '기록하기' }).tap();
  await expect(page.getByText('지출을 기록했어요')).toBeVisible();
  await expect(page.getByText('47,300원').last()).toBeVisible();
});
