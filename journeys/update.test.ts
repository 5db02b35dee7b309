import { expect, test } from './test';

const APP_CONFIG = '/api/driver/app-config';
/** Only a release for the stores asks for updates. */
const PRODUCTION = { settings: { ENVIRONMENT: 'PRODUCTION' } };

test('an optional update can wait; a required one blocks the app', async ({ page, world }) => {
  const dialog = page.getByRole('dialog', { name: '업데이트 안내' });
  const firstTab = page.getByRole('tab', { name: '신차구매' });
  await world.next({ path: APP_CONFIG, body: { minVersion: '3.0.0', latestVersion: '99.0.0' } });
  await world.enter(PRODUCTION);
  await dialog.getByRole('button', { name: '나중에' }).tap();
  await expect(firstTab).toBeVisible();

  await world.next({ path: APP_CONFIG, body: { minVersion: '99.0.0', latestVersion: '99.0.0' } });
  await world.enter(PRODUCTION);
  await expect(dialog.getByRole('button')).toHaveText(['지금 업데이트']);
  await page.evaluate(() => window.__platform?.back());
  // The start has time limits, after which it goes on by itself. None of them may open the app here.
  await page.clock.fastForward(60_000);
  await expect(dialog).toBeVisible();
  await expect(firstTab).toHaveCount(0);
});

test('new code loads behind a progress bar; then the app restarts, only once, and opens', async ({ page, world }) => {
  // `alwaysPending`: after the restart the same code is offered again.
  await world.enter({ phone: { update: { id: 'new', downloadMs: 1_500, alwaysPending: true } } });
  // On a busy machine the app has restarted before a look at the bar returns.
  await Promise.all([page.waitForEvent('load'), expect(page.getByRole('progressbar')).toBeVisible()]);
  await expect(page.getByRole('tab', { name: '신차구매' })).toBeVisible();
});
