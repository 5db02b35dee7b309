import { expect, needs, test } from './test';

test('a partner’s page gets only the user data that are meant for it', async ({ page, world }) => {
  needs('a browser', 'its pages are web pages');
  await world.open('OutLinkService', { linkItem: 'RentACar' }, { as: 'minjun' });
  const partner = page.frameLocator('iframe').last();
  await expect(partner.getByText('minjun@kavrin.test')).toBeVisible();
  await expect(partner.getByRole('listitem')).toHaveText([/^email/, /^ymd1988-04-12/]);
});

test('the back key closes a partner’s page', async ({ page, world }) => {
  needs('a browser', 'its pages are web pages');
  await world.open('OutLinkService', { linkItem: 'RentACar' }, { as: 'minjun' });
  await expect(page.frameLocator('iframe').last().getByText('minjun@kavrin.test')).toBeVisible();
  await page.evaluate(() => window.__platform?.back());
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('the user can close a partner’s page that has no header, also if it fails to load', async ({ page, world }) => {
  needs('a browser', 'its pages are web pages');
  await page.route('**/pages/chauffeur*', (call) => call.abort('connectionrefused'), { times: 1 });
  await world.open('OutLinkService', { linkItem: 'Chauffeur' }, { as: 'minjun' });
  await expect(page.getByText('페이지를 열지 못했어요')).toBeVisible();
  await page.getByRole('button', { name: '뒤로 가기' }).last().tap();
  await expect(page.locator('iframe')).toHaveCount(0);

  await world.open('OutLinkService', { linkItem: 'Chauffeur' }, { as: 'minjun' });
  const closeButton = page.frameLocator('iframe').last().getByRole('button', { name: '닫기' });
  await expect(closeButton).toBeVisible();
  await expect(page.getByRole('button', { name: '뒤로 가기' })).toHaveCount(0);
  await closeButton.tap();
  await expect(page.locator('iframe')).toHaveCount(0);
});
