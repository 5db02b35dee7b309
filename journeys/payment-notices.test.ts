import { expect, test } from './test';

test('a payment notice is in the log at once, and its push opens the entry', async ({ page, world }) => {
  await world.start({ name: 'owner', now: '2026-12-23T09:00:00+09:00' });
  await world.enter({ as: 'sejin', to: 'expenditure-log', phone: { noticeAccess: true } });
  await expect(page.getByText('지출 기록이 없어요')).toBeVisible();
  await page.evaluate(() => localStorage.setItem('isNotificationAutoWriteON', 'true'));

  const text = '[Web발신]\n신한카드(1234)승인 윤*진\n47,300원(일시불)12/23 08:55\n새롬에너지 누적812,300원';
  // The card's own app tells of it too.
  await page.evaluate((notice) => Promise.all([1, 2].map(() => window.__platform?.notice({ text: notice }))), text);
  await expect(page.getByText('새롬에너지')).toHaveCount(1);

  const [push, ...more] = await world.pushes();
  expect(more).toEqual([]);
  await page.evaluate((url) => window.__platform?.push({ data: { url } }), push?.url);
  await expect(page.getByText('자동 입력')).toBeVisible();
  await expect(page.getByText('26. 12. 23 (오늘)')).toBeVisible();
});
