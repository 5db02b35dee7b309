import { expect, needs, test } from './test';

test('a tap on a person on /__world/people opens the app, signed in as that person', async ({ page, world }) => {
  needs('a browser', 'the list of people is a web page');
  await world.enter();
  const peoplePage = new URL('/__world/people', page.url()).href;
  const sentAuthorization = async () => {
    await expect(page.getByRole('tab', { name: '대리호출' })).toBeVisible();
    const profile = (await world.calls()).findLast(({ path }) => path.endsWith('/auth/profile'));
    return profile?.headers.authorization;
  };
  expect(await sentAuthorization()).toBeUndefined();

  await page.goto(peoplePage);
  await page.getByRole('link', { name: '김민준' }).tap();
  expect(await sentAuthorization()).toBe('Bearer token-1001');

  await page.goto(peoplePage);
  // The button starts the world afresh, with data in which 김민준 has no account.
  await page.getByRole('button', { name: 'newaccount' }).tap();
  await expect(page.getByRole('link', { name: '김민준' })).toBeHidden();
  await page.getByRole('link', { name: '이서연' }).tap();
  expect(await sentAuthorization()).toBe('Bearer token-1002');
});
