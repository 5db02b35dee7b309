import type { Page } from '@playwright/test';
import { expect, needs, stopClock, test } from './test';

const openPage = async (page: Page, title: string) => {
  await page.goto(`/gallery#${encodeURIComponent(title)}`);
  await expect(page.getByRole('button').first()).toBeVisible();
};
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const edges = async (page: Page, text: string) => {
  const box = await page.getByText(text).last().boundingBox();
  return { top: box?.y ?? Number.NaN, bottom: (box?.y ?? Number.NaN) + (box?.height ?? 0) };
};

test('a sheet slides in from below the screen, and only the topmost window takes the focus', async ({ page }) => {
  needs('a browser', 'it stops the animation, and presses the Tab key');
  const tools = await page.context().newCDPSession(page);
  await tools.send('Animation.enable');
  const setAnimationSpeed = (playbackRate: number) => tools.send('Animation.setPlaybackRate', { playbackRate });
  await openPage(page, '시트 · 메뉴');
  const height = page.viewportSize()?.height ?? 0;

  // With animations stopped, the sheet still lies below the screen.
  await setAnimationSpeed(0);
  await press(page, '손잡이가 있는 시트');
  const title = page.getByText('손잡이가 있는 시트').last();
  await expect(title).toBeAttached();
  expect((await edges(page, '손잡이가 있는 시트')).top).toBeGreaterThan(height);
  await setAnimationSpeed(1);
  await expect(title).toBeInViewport();

  await press(page, '대화창 열기');
  for (let tab = 0; tab < 3; tab += 1) await page.keyboard.press('Tab');
  await expect(page.getByRole('dialog').last().locator(':focus')).toHaveCount(1);
  await press(page, '확인');
  await expect(page.getByText('오류가 발생했어요')).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: '손잡이가 있는 시트' })).toBeFocused();
});

test('the back key closes a sheet, but neither a dialog above it, which waits for its button, nor the sheet below', async ({
  page,
}) => {
  await openPage(page, '시트 · 메뉴');
  await press(page, '손잡이가 있는 시트');
  await press(page, '대화창 열기');
  await page.keyboard.press('Escape');
  await expect(page.getByText('오류가 발생했어요')).toBeVisible();
  await press(page, '확인');
  await expect(page.getByText('오류가 발생했어요')).toBeHidden();
  await expect(page.getByText('손잡이가 있는 시트').last()).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('the back key closes a full-screen panel', async ({ page }) => {
  await openPage(page, '시트 · 메뉴');
  await press(page, '전체 화면');
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a list longer than the screen scrolls in its sheet, and the button below it stays in sight', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await openPage(page, '시트 · 메뉴');
  await press(page, '선택 버튼이 있는 긴 라디오 시트');
  const select = page.getByRole('button', { name: '선택 완료' });
  await expect(select).toBeDisabled();
  const lastOption = page.getByRole('radio').last();
  await expect(lastOption).not.toBeInViewport();
  await lastOption.click();
  await expect(lastOption).toBeChecked();
  await expect(select).toBeEnabled();
  await expect(select).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('할부기간')).toBeInViewport({ ratio: 1 });
});

test('a new toast replaces the one before, also at the screen’s other edge, and disappears by itself', async ({
  page,
}) => {
  await openPage(page, '알림 · 말풍선');
  await press(page, '두 줄 토스트');
  const firstToast = page.getByText('정비 주기를 바꿨어요');
  await expect(firstToast).toBeInViewport({ ratio: 1 });
  await press(page, '위쪽 토스트');
  await expect(firstToast).toHaveCount(0);
  const secondToast = page.getByText('위에서 내려와요');
  await expect(secondToast).toBeInViewport({ ratio: 1 });
  expect((await edges(page, '위에서 내려와요')).bottom).toBeLessThan(100);
  await expect(secondToast).toHaveCount(0);
});

test('the second tap of a double tap does not press what the first one has opened', async ({ page, world }) => {
  // The step after "다음" has its button "기록하기" in the same place.
  const tapTwice = async (name: string) => {
    const box = await page.getByRole('button', { name, exact: true }).last().boundingBox();
    const tap = () => page.touchscreen.tap((box?.x ?? 0) + 100, (box?.y ?? 0) + (box?.height ?? 0) / 2);
    // The clock stands still, so that the second tap follows at once, however slow the machine is.
    await stopClock(page);
    await tap();
    await expect(page.getByRole('button', { name: '기록하기' })).toBeVisible();
    await tap();
    await page.clock.resume();
  };
  // On iPhones the app does not suggest to record payments automatically.
  await world.open('ExpenditureLogList', undefined, { as: 'minjun', phone: { system: { os: 'ios' } } });
  for (const name of ['지출 기록 추가', '주유 / 충전', '다음', '+5만'])
    await page.getByRole('button', { name, exact: true }).last().tap();
  await tapTwice('다음');
  await expect(page.getByRole('button', { name: '지출 금액 50,000원' })).toBeVisible();
  await page.getByRole('button', { name: '기록하기' }).last().tap();
  await expect(page.getByText('지출을 기록했어요')).toBeVisible();
});

test('the second tap of a double tap does not choose the row that slides under the finger while the sheet closes', async ({
  page,
}) => {
  needs('a browser', 'it slows the sheet down');
  await openPage(page, '시트 · 메뉴');
  await press(page, '라디오 시트');
  const rowOf = (text: string) => page.getByRole('radio', { name: text });
  const centerOf = async (text: string) => {
    const box = await rowOf(text).boundingBox();
    return { x: (box?.x ?? 0) + (box?.width ?? 0) / 2, y: (box?.y ?? 0) + (box?.height ?? 0) / 2 };
  };
  await expect(rowOf('60개월')).toBeInViewport({ ratio: 1 });
  await page.clock.runFor(1000);
  const finger = await centerOf('60개월');
  // The sheet slides slowly and the clock stands still, so that the second tap meets the row above, however slow the
  // machine is.
  const tools = await page.context().newCDPSession(page);
  await tools.send('Animation.enable');
  await tools.send('Animation.setPlaybackRate', { playbackRate: 0.02 });
  await stopClock(page);
  await page.touchscreen.tap(finger.x, finger.y);
  await expect(rowOf('60개월')).toBeChecked();
  await expect.poll(async () => (await centerOf('48개월')).y).toBeGreaterThan(finger.y - 8);
  await page.touchscreen.tap(finger.x, finger.y);
  await expect(rowOf('60개월')).toBeChecked();
});
