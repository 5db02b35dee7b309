import { expect, test } from './test';

test('a person is chosen on /__world/people, and the app opens signed in as that person', async ({ page, world }) => {
  await world.enter();
  const people = new URL('/__world/people', page.url()).href;
  const askedAs = async () => {
    await expect(page.getByRole('tab', { name: '대리호출' })).toBeVisible();
    const profile = (await world.calls()).findLast(({ path }) => path.endsWith('/auth/profile'));
    return profile?.headers.authorization;
  };
  expect(await askedAs()).toBeUndefined();

  await page.goto(people);
  await page.getByRole('link', { name: '김민준' }).tap();
  expect(await askedAs()).toBe('Bearer token-1001');

  await page.goto(people);
  await page.getByRole('button', { name: 'newaccount' }).tap();
  await expect(page.getByRole('link', { name: '김민준' })).toBeHidden();
  await page.getByRole('link', { name: '이서연' }).tap();
  expect(await askedAs()).toBe('Bearer token-1002');
});
