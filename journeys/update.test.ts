import { expect, test } from './test';

const APP_CONFIG = '/api/driver/app-config';
const PRODUCTION = { settings: { ENVIRONMENT: 'PRODUCTION' }, phone: { system: { appVersion: '3.9.0' } } };

test('a newer version is offered and can wait; one that must be installed leaves no other way', async ({
  page,
  world,
}) => {
  const dialog = page.getByRole('dialog', { name: '업데이트 안내' });
  const tabs = page.getByRole('tab', { name: '신차구매' });
  await world.next({ path: APP_CONFIG, body: { minVersion: '3.0.0', latestVersion: '3.10.0' } });
  await world.enter(PRODUCTION);
  await dialog.getByRole('button', { name: '나중에' }).tap();
  await expect(tabs).toBeVisible();

  await world.next({ path: APP_CONFIG, body: { minVersion: '3.10.0', latestVersion: '3.10.0' } });
  await world.enter(PRODUCTION);
  await expect(dialog.getByRole('button')).toHaveText(['지금 업데이트']);
  await page.evaluate(() => window.__platform?.back());
  await page.clock.fastForward(60_000);
  await expect(dialog).toBeVisible();
  await expect(tabs).toHaveCount(0);
});

test('new code arrives with the car on its way, restarts the app once and lets it open', async ({ page, world }) => {
  await world.enter({ phone: { update: { id: 'new', takes: 1_500, alwaysPending: true } } });
  const way = page.getByRole('progressbar');
  await expect(way).toBeVisible();
  const restarted = page.waitForEvent('load');
  await restarted;
  await expect(page.getByRole('tab', { name: '신차구매' })).toBeVisible();
});
