import { expect, test } from './test';

test('opens the app as somebody from the list of people', async ({ page, world }) => {
  await world.enter();
  await page.goto(new URL('/__world/people', page.url()).href);
  await page.getByRole('link', { name: '김민준' }).click();
  await expect(page.getByText('대리호출')).toBeVisible();
});
