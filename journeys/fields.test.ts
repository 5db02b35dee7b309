import type { CDPSession, Locator, Page } from '@playwright/test';
import { expect, needs, test } from './test';

const open = (page: Page, title: string) => page.goto(`/gallery#${title}`);

/** Types as a Korean keyboard does: each step replaces the syllable that is being composed. */
async function compose(devTools: CDPSession, ...syllables: string[][]) {
  for (const steps of syllables) {
    for (const text of steps) {
      await devTools.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
    }
    await devTools.send('Input.insertText', { text: steps.at(-1) ?? '' });
  }
}

test('Hangul does not split into letters when it is typed, corrected in the middle or pasted', async ({ page }) => {
  needs('a browser', 'it types in the middle of a text');
  await open(page, '입력');
  const devTools = await page.context().newCDPSession(page);
  const field = page.getByLabel('차량번호');
  await field.tap();
  await compose(devTools, ['ㅅ', '서'], ['ㅇ', '우', '울']);
  await expect(field).toHaveValue('서울');
  await page.keyboard.press('ArrowLeft');
  await compose(devTools, ['ㄱ', '가', '강'], ['ㄴ', '나', '남']);
  await expect(field).toHaveValue('서강남울');
  await devTools.send('Input.insertText', { text: ' 12가 3456' });
  await expect(field).toHaveValue('서강남 12가 3456울');
});

test('a tap beside the text focuses a field, and the clear button keeps the focus there', async ({ page }) => {
  await open(page, '입력');
  const field = page.getByLabel('주행거리');
  await page.getByText('km').first().tap();
  await expect(field).toBeFocused();

  const plate = page.getByLabel('차량번호');
  await plate.fill('12가');
  await page.getByLabel('지우기').tap();
  await expect(plate).toHaveValue('');
  await expect(plate).toBeFocused();
  await expect(page.getByLabel('지우기')).toHaveCount(0);
});

test('a letter in a card number is dropped', async ({ page }) => {
  needs('a browser', 'a phone’s keyboard for numbers has no letters');
  await open(page, '입력');
  const field = page.getByLabel('카드 번호 1');
  await field.tap();
  await compose(await page.context().newCDPSession(page), ['ㅎ', '하']);
  await expect(field).toHaveValue('');
  await page.keyboard.type('1');
  await expect(field).toHaveValue('1');
});

test('the digits of a card number move on from group to group', async ({ page }) => {
  await open(page, '입력');
  const group = (index: number): Locator => page.getByLabel(`카드 번호 ${index}`);
  await group(1).tap();
  await page.keyboard.type('1234567890123456');
  for (const [index, digits] of ['1234', '5678', '9012', '3456'].entries()) {
    await expect(group(index + 1)).toHaveValue(digits);
  }
  await expect(group(4)).toBeFocused();
  await page.keyboard.press('Backspace');
  await expect(group(4)).toBeFocused();
});

test('a tapped chip moves to the middle of its row', async ({ page }) => {
  await open(page, '필터 · 선택');
  const chip = page.getByRole('radio', { name: '매거진' }).nth(1);
  const middle = async () => {
    const box = await chip.boundingBox();
    return box ? Math.round(box.x + box.width / 2) : 0;
  };
  const middleBefore = await middle();
  await chip.tap();
  // The row ends where the button for the order begins.
  const rowEnd = (await page.getByRole('button', { name: '최신순' }).first().boundingBox())?.x ?? 0;
  await expect.poll(async () => Math.abs((await middle()) - rowEnd / 2)).toBeLessThan(10);
  expect(middleBefore - (await middle())).toBeGreaterThan(50);
});

test('the list of sort orders opens under its bar; a choice, a tap outside and the back key close it', async ({
  page,
}) => {
  await open(page, '필터 · 선택');
  const order = page.getByRole('button', { name: '최신순', exact: true }).first();
  const choices = page.getByRole('dialog', { name: '정렬' });
  const orderBox = await order.boundingBox();

  await order.tap();
  const firstChoice = choices.getByRole('button', { name: '최신순' });
  const gap = ((await firstChoice.boundingBox())?.y ?? 0) - (orderBox ? orderBox.y + orderBox.height : 0);
  expect(gap).toBeGreaterThanOrEqual(0);
  expect(gap).toBeLessThan(24);
  await choices.getByText('인기순').tap();
  await expect(choices).toHaveCount(0);

  const selectedOrder = page.getByRole('button', { name: '인기순', exact: true }).first();
  const waysToClose = [
    // The area below the list, then the bar above it.
    () => choices.getByLabel('닫기').tap(),
    async () => {
      const { x, y } = (await selectedOrder.boundingBox()) ?? { x: 0, y: 0 };
      await page.touchscreen.tap(x + 5, y + 5);
    },
    () => page.keyboard.press('Escape'),
  ];
  for (const close of waysToClose) {
    await selectedOrder.tap();
    await expect(choices).toHaveCount(1);
    // Later than the second tap of a double tap, which would be caught.
    await page.clock.fastForward(300);
    await close();
    await expect(choices).toHaveCount(0);
  }
});

test('after a change of the window size the typed text is still there, and everything has new sizes', async ({
  page,
  world,
}) => {
  await world.open('LoginWithEmail');
  const password = page.getByLabel('비밀번호', { exact: true });
  await password.fill('secret');
  const button = page.getByRole('button', { name: '로그인', exact: true });
  const heightOf = async () => (await button.boundingBox())?.height ?? 0;
  const heightOnPhone = await heightOf();
  // A small tablet, upright: on iPhones the app does not turn.
  await page.setViewportSize({ width: 800, height: 1180 });
  await expect.poll(heightOf).toBeGreaterThan(heightOnPhone + 5);
  await expect(password).toHaveValue('secret');
});

test('one tap on a row with a switch, or on the switch in it, switches once', async ({ page }) => {
  await open(page, '스위치 · 빈 목록');
  const row = page.getByRole('switch', { name: '자동 기록' });
  await expect(row).toBeChecked();
  await row.getByText('자동 기록').tap();
  await expect(page.getByText('1번')).toBeVisible();
  const box = await row.boundingBox();
  if (box) await page.touchscreen.tap(box.x + box.width - 10, box.y + box.height / 2);
  await expect(page.getByText('2번')).toBeVisible();
  await expect(row).toBeChecked();
});
