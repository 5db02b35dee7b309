import type { Page } from '@playwright/test';
import { expect, test } from './test';

const TABS = ['신차구매', '내차관리', '대리호출', '더보기'];
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/** All screens take a while: each test walks through every fourth. */
const WALKS = [0, 1, 2, 3];
const NO_SCREENS = ['Gallery', 'Splash', 'MainBottomTab'];

for (const as of [undefined, 'minjun'] as const) {
  for (const walk of WALKS) {
    const who = as ? 'signed in' : 'signed out';
    test(`every screen opens ${who}, and back leads out again (${walk + 1})`, async ({ page, world }) => {
      const failures: string[] = [];
      page.on('console', (said) => said.type() === 'error' && failures.push(said.text()));
      await world.enter({ as, to: 'gallery/모든 화면' });
      const rows = page.getByRole('list').getByRole('button');
      await expect(rows.first()).toBeVisible();
      const names = (await rows.allInnerTexts()).filter((name) => !NO_SCREENS.includes(name));
      for (const name of names.filter((_, index) => index % WALKS.length === walk)) {
        await rows.getByText(name, { exact: true }).click();
        await expect(rows.first()).not.toBeInViewport();
        await page.evaluate(() => window.__platform?.back());
        await expect(rows.first()).toBeVisible();
        expect(failures, name).toEqual([]);
      }
    });
  }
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
