import type { Page } from '@playwright/test';
import { expect, needs, test, type World } from './test';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().tap();
const expectText = (page: Page, text: string) => expect(page.getByText(text, { exact: true }).last()).toBeVisible();
const openChoice = async (page: Page, world: World) => {
  await world.enter({ as: 'sujin', to: 'gallery/결제' });
  await press(page, '10,000원 결제 수단 고르기');
};
const useCoupon = async (page: Page, name: string) => {
  await press(page, /^쿠폰/);
  await page.getByRole('radio', { name }).tap();
  await press(page, '적용하기');
};

test('points pay the rest of the price after a coupon; a coupon that covers the whole price turns points off', async ({
  page,
  world,
}) => {
  await openChoice(page, world);
  const pointSwitch = page.getByRole('switch');
  await pointSwitch.tap();
  await expectText(page, '10,000P');
  await useCoupon(page, '연말 모임 대리호출 15,000원 할인');
  await expect(pointSwitch).not.toBeChecked();
  await expectText(page, '15,000원 사용');
  // Points take the place of the coupon, which had covered the whole price.
  await pointSwitch.tap();
  await expectText(page, '사용가능 2장');
  await useCoupon(page, '대리호출 3,000원 할인');
  await expect(pointSwitch).toBeChecked();
  await expectText(page, '7,000P');
  await press(page, '0원 결제하기');
  await expectText(page, '신한카드');
  await expectText(page, '쿠폰 3,000원 사용');
  await expectText(page, '포인트 7,000P 사용');
});

test('the card in the middle of the carousel pays; its last page registers a new one, and nothing can be paid there', async ({
  page,
  world,
}) => {
  needs('a browser', 'the carousel of cards moves');
  await openChoice(page, world);
  await page.getByRole('button', { name: '3개 중 3번째 보기' }).tap();
  await expect(page.getByRole('button', { name: '10,000원 결제하기' })).toBeDisabled();
  await page.getByRole('button', { name: '3개 중 2번째 보기' }).tap();
  await press(page, '10,000원 결제하기');
  await expectText(page, 'KB국민카드');
});
