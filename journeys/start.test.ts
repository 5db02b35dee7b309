import type { Page } from '@playwright/test';
import { expect, test } from './test';

const TABS = ['신차구매', '내차관리', '대리호출', '더보기'];
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

for (const as of [undefined, 'owner'] as const) {
  test(`every screen opens ${as ? 'signed in' : 'signed out'}, and back leads out again`, async ({ page, world }) => {
    const failures: string[] = [];
    page.on('pageerror', ({ message }) => failures.push(message));
    page.on('console', (said) => said.type() === 'error' && failures.push(said.text()));
    const { accounts } = await world.look();
    await world.enter({ as: as && accounts[0]?.mail, to: 'gallery/모든 화면' });
    const rows = page.getByRole('list').getByRole('button');
    await expect(rows.first()).toBeVisible();
    const names = await rows.allInnerTexts();
    expect(names.length).toBe(156);
    for (const name of names.filter((one) => !['Gallery', 'Splash', 'MainBottomTab'].includes(one))) {
      await rows.getByText(name, { exact: true }).click();
      await expect(rows.first()).not.toBeInViewport();
      await page.evaluate(() => window.__platform?.back());
      await expect(rows.first()).toBeVisible();
      expect(failures, name).toEqual([]);
    }
  });
}

test('the app opens on the tab it was left on, but never on the menu', async ({ page, world }) => {
  await world.enter();
  for (const name of TABS) await expect(tab(page, name)).toBeVisible();
  await expect(tab(page, '신차구매')).toHaveAttribute('aria-selected', 'true');
  for (const [left, opened] of [
    ['내차관리', '내차관리'],
    ['더보기', '신차구매'],
  ] as const) {
    await tab(page, left).tap();
    await page.evaluate(() => window.__platform?.background());
    await page.reload();
    await expect(tab(page, opened)).toHaveAttribute('aria-selected', 'true');
  }
});
