import type { Locator, Page } from '@playwright/test';
import { expect, needs, test } from './test';

const openPage = async (page: Page, title: string) => {
  await page.goto(`/gallery#${encodeURIComponent(title)}`);
  await expect(page.getByRole('button').first()).toBeVisible();
};

/** How many pixels the line under a row of tabs is off from a given left and right edge. */
const lineOffset = (bar: Locator, [left, right]: number[]) =>
  bar.evaluate(
    (element, [left = 0, right = 0]) => {
      const line = element.firstElementChild?.lastElementChild?.getBoundingClientRect();
      return Math.round(Math.abs((line?.left ?? 0) - left) + Math.abs((line?.right ?? 0) - right));
    },
    [left ?? 0, right ?? 0],
  );
const edgesOf = async (tab: Locator) => {
  const { x, width } = (await tab.boundingBox()) ?? { x: 0, width: 0 };
  return [x, x + width];
};

test('the line is under the selected tab', async ({ page }) => {
  needs('a browser', 'it measures a line that moves');
  await openPage(page, '위쪽 탭');
  const bar = page.getByRole('tablist').filter({ hasText: '정비 상식' });
  for (const name of ['정비 상식', '구매 가이드', '전체']) {
    const tab = bar.getByRole('tab', { name });
    await tab.click();
    await expect.poll(async () => lineOffset(bar, await edgesOf(tab))).toBeLessThanOrEqual(2);
  }
});

test('a long row of tabs scrolls the selected one to the middle', async ({ page }) => {
  await openPage(page, '위쪽 탭');
  const bar = page.getByRole('tablist').filter({ hasText: '정비 상식' });
  for (const name of ['정비 상식', '구매 가이드', '전체']) {
    const tab = bar.getByRole('tab', { name });
    await tab.click();
    await expect(tab).toHaveAttribute('aria-selected', 'true');
    await expect(tab).toBeInViewport({ ratio: 1 });
    // The other two stand at the ends of the row and cannot get to the middle.
    if (name !== '정비 상식') continue;
    const distanceToMiddle = async () => {
      const [left = 0, right = 0] = await edgesOf(tab);
      return Math.abs((left + right) / 2 - (page.viewportSize()?.width ?? 0) / 2);
    };
    // The titles grow a little when their font has loaded; the row does not move for that.
    await expect.poll(distanceToMiddle).toBeLessThan(40);
  }
});

test('while the user swipes between two pages, the line moves along between their tabs', async ({ page }) => {
  needs('a browser', 'a finger stops between two pages');
  await openPage(page, '위쪽 탭');
  const bar = page.getByRole('tablist').filter({ hasText: '견적 내역' });
  const [first, second] = await Promise.all(
    ['상담 내역', '견적 내역'].map((name) => edgesOf(bar.getByRole('tab', { name }))),
  );
  await page.getByText('상담 내역: 옆으로 밀어 보세요').evaluate((text) => {
    let pager = text.parentElement;
    while (pager && getComputedStyle(pager).overflowX !== 'auto') pager = pager.parentElement;
    if (!pager) return;
    // Without snapping the pages stay halfway, as under a finger that has not let go.
    pager.style.setProperty('scroll-snap-type', 'none');
    pager.scrollLeft = pager.clientWidth / 2;
  });
  const halfway = [0, 1].map((edge) => ((first?.[edge] ?? 0) + (second?.[edge] ?? 0)) / 2);
  await expect.poll(() => lineOffset(bar, halfway)).toBeLessThanOrEqual(2);
});

test('two car cards fill a row at every window width, and the list does not scroll sideways', async ({ page }) => {
  await openPage(page, '차량 카드');
  await page.getByRole('button', { name: '두 줄 목록' }).click();
  const list = page.getByRole('dialog');
  // Phones round to their pixels.
  for (const width of [390, 320, 430]) {
    await page.setViewportSize({ width, height: 844 });
    // The description follows the name; the buttons for bookmarks have none.
    const [left, right] = [/^그랜저 2026/, /^쏘렌토 하이브리드 2026/].map((name) =>
      list.getByRole('button', { name }).first(),
    );
    const card = (width - 1) / 2;
    await expect.poll(async () => left?.boundingBox()).toMatchObject({ x: 0, width: expect.closeTo(card, 0) });
    await expect
      .poll(async () => right?.boundingBox())
      .toMatchObject({ x: expect.closeTo(card + 1, 0), width: expect.closeTo(card, 0) });
  }
  expect(await list.evaluate((element) => element.scrollWidth - element.clientWidth)).toBe(0);
});

test('a tap just beside a small button presses it; between two buttons the nearer one counts', async ({ page }) => {
  await openPage(page, '누름');
  // The buttons are 16 pixels large and 8 apart. Each takes taps up to 14 pixels away, unless another one is nearer.
  for (const name of ['1번', '2번', '3번', '4번']) {
    const { x, y, width, height } = (await page.getByRole('button', { name }).boundingBox()) ?? {
      x: 0,
      y: 0,
      width: 0,
      height: 0,
    };
    await page.touchscreen.tap(x + width - 1, y + height / 2);
    await page.touchscreen.tap(x + width + 3, y + height / 2);
    await page.touchscreen.tap(x + width / 2, y - 13);
    await page.touchscreen.tap(x + width / 2, y + height + 13);
  }
  await expect(page.getByText('누른 차례 1111222233334444')).toBeVisible();
});
