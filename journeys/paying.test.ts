import type { Page } from '@playwright/test';
import { expect, test } from './test';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().tap();
const shown = (page: Page, text: string) => expect(page.getByText(text, { exact: true }).last()).toBeVisible();
const useCoupon = async (page: Page, name: string) => {
  await press(page, /^쿠폰/);
  await page.getByRole('radio', { name }).tap();
  await press(page, '적용하기');
};

test('points pay what a coupon leaves of the price, and a coupon that covers it turns them off', async ({
  page,
  world,
}) => {
  await world.enter({ as: 'sujin', to: 'gallery/결제' });
  await press(page, '10,000원 결제 수단 고르기');
  const points = page.getByRole('switch');
  await points.tap();
  await shown(page, '10,000P');
  await useCoupon(page, '연말 모임 대리호출 15,000원 할인');
  await expect(points).not.toBeChecked();
  await shown(page, '15,000원 사용');
  await points.tap();
  await shown(page, '사용가능 2장');
  await useCoupon(page, '대리호출 3,000원 할인');
  await expect(points).toBeChecked();
  await shown(page, '7,000P');

  // The last page of the cards offers to add one: there is nothing to pay with.
  await page.getByRole('button', { name: '3개 중 3번째 보기' }).tap();
  await expect(page.getByRole('button', { name: '0원 결제하기' })).toBeDisabled();
  await page.getByRole('button', { name: '3개 중 2번째 보기' }).tap();
  await press(page, '0원 결제하기');
  await shown(page, 'KB국민카드');
  await shown(page, '쿠폰 3,000원 사용');
  await shown(page, '포인트 7,000P 사용');
});
