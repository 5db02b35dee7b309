import type { Page } from '@playwright/test';
import { expect, needs, test } from './test';

const DAY_IN_SECONDS = 86_400;
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().tap();
const returnToApp = (page: Page) =>
  page.evaluate(() => {
    window.__platform?.background();
    window.__platform?.foreground();
  });

test('a tap on a message opens its screen and marks it as read; the bell shows whether others are unread', async ({
  page,
  world,
}) => {
  await world.enter({ as: 'minjun', to: 'carManage', phone: { permissions: { NOTIFICATIONS: 'granted' } } });
  await press(page, '알림, 읽지 않은 알림 있음');
  await expect(page.getByText('최근 90일 동안의 알림만 확인할 수 있어요.')).toBeVisible();
  await page.getByRole('button', { name: /^이번 달 주행거리/ }).tap();
  await expect(page.getByText('주행 기록', { exact: true }).last()).toBeVisible();
  await page.evaluate(() => window.__platform?.back());
  await page.getByRole('button', { name: /^자동차보험이/ }).tap();
  await expect
    .poll(
      async () => (await world.calls()).filter(({ method, path }) => method === 'PATCH' && /read$/.test(path)).length,
    )
    .toBe(2);
  await page.evaluate(() => window.__platform?.link('carManage'));
  await expect(page.getByRole('button', { name: '알림', exact: true })).toBeVisible();

  // The server sends a new message to the signed-in user.
  await page.evaluate(() => {
    const headers = { authorization: 'Bearer token-1001', 'content-type': 'application/json' };
    const body = JSON.stringify({ title: '새 알림', body: '', linkPath: '', appStngSe: 'NTC' });
    return fetch('/api/vehicle/v2/driver/push', { method: 'POST', headers, body });
  });
  await returnToApp(page);
  await expect(page.getByRole('button', { name: '알림, 읽지 않은 알림 있음' })).toBeVisible();
  // On a slow connection the known messages show until the new ones are there.
  await world.next({ path: '/api/vehicle/v2/driver/notification', hang: true });
  await press(page, '알림, 읽지 않은 알림 있음');
  await expect(page.getByRole('button', { name: /^이번 달 주행거리/ })).toBeVisible();
  await world.release();
  await expect(page.getByRole('button', { name: /^새 알림/ })).toBeVisible();
});

test('the question about notifications can be silenced for 30 days', async ({ page, world }) => {
  const phone = { permissions: { NOTIFICATIONS: 'blocked' } } as const;
  const prompt = page.getByText('기기 알림이 꺼져있어요.');
  await world.enter({ as: 'minjun', to: 'carManage', phone });
  const openInbox = () => page.getByRole('button', { name: /^알림/ }).tap();
  await openInbox();
  await expect(prompt).toBeVisible();
  await press(page, '30일간 보지 않기');
  await page.evaluate(() => window.__platform?.back());
  await world.clock({ advanceSeconds: 29 * DAY_IN_SECONDS });
  await openInbox();
  await expect(page.getByText(/최근 90일/)).toBeVisible();
  await expect(prompt).toHaveCount(0);
  await page.evaluate(() => window.__platform?.back());
  await world.clock({ advanceSeconds: 2 * DAY_IN_SECONDS });
  await openInbox();
  await expect(prompt).toBeVisible();
});

test('the switch for payment notices turns on by itself once the phone allows the access', async ({ page, world }) => {
  needs('Android', 'iPhones do not show apps the notices of others');
  const phone = { permissions: { NOTIFICATIONS: 'granted' }, hasNoticeAccess: false } as const;
  await world.open('DataConnectSetting', undefined, { as: 'minjun', phone });
  const toggle = page.getByRole('switch', { name: '푸시 알림 결제 인식' });
  await toggle.tap();
  await returnToApp(page);
  await expect(page.getByText(/알림 접근 권한을 허용해 주세요/)).toBeVisible();
  await press(page, '설정');
  await page.evaluate(() => window.__platform?.set({ hasNoticeAccess: true }));
  await returnToApp(page);
  await expect(toggle).toBeChecked();
  await toggle.tap();
  await expect(toggle).not.toBeChecked();
});

test('the user chooses whether payment notices become expenses at once or after a look at them', async ({
  page,
  world,
}) => {
  needs('Android', 'iPhones do not show apps the notices of others');
  const phone = { permissions: { NOTIFICATIONS: 'granted' }, hasNoticeAccess: true } as const;
  await world.open('DataConnectSetting', undefined, { as: 'minjun', phone });
  await page.getByRole('switch', { name: '푸시 알림 결제 인식' }).tap();
  await press(page, '자동등록');
  await page.getByRole('radio', { name: /^확인 후 선택 등록/ }).tap();
  await page.evaluate(() => window.__platform?.back());
  await expect(page.getByRole('button', { name: '확인 후 선택 등록' })).toBeVisible();
});
