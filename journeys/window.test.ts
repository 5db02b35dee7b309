import type { Page } from '@playwright/test';
import { closeSheet, expect, needs, test } from './test';

/** The size and the font size of each visible element. A picture fills its frame, but comes into it at any time. */
const sizes = (page: Page) =>
  page.locator('#root :not([inert] *, [data-expoimage] *)').evaluateAll((elements) =>
    elements.flatMap((element) => {
      const { width, height } = element.getBoundingClientRect();
      const { fontSize } = getComputedStyle(element);
      return width * height ? `${element.tagName} ${Math.round(width)} × ${Math.round(height)}, ${fontSize}` : [];
    }),
  );

test('after a foldable phone is opened or closed, all sizes are the same as after a start in that window', async ({
  page,
  world,
}) => {
  needs('a browser', 'it compares computed styles');
  const setWidth = (width: number) => page.setViewportSize({ width, height: 780 });
  const startAt = async (width: number) => {
    await setWidth(width);
    await world.open('GNBMyCarInfo', undefined, { as: 'minjun' });
    await expect(page.getByRole('heading', { name: '123가4567' })).toBeVisible();
    await page.waitForLoadState('networkidle');
    // On a busy machine the network also rests before the fonts are there.
    await page.evaluate(async () => void (await document.fonts.ready));
    return sizes(page);
  };
  const wideSizes = await startAt(700);
  const narrowSizes = await startAt(360);
  await setWidth(700);
  await expect.poll(() => sizes(page)).toEqual(wideSizes);
  await setWidth(360);
  await expect.poll(() => sizes(page)).toEqual(narrowSizes);
});

test('an open drop-down stays below its bar when a foldable phone is opened', async ({ page, world }) => {
  await page.setViewportSize({ width: 700, height: 780 });
  await world.open('ContentsTab', undefined, { as: 'minjun' });
  await page.getByRole('tab', { name: '카브린 TV' }).tap();
  const top = async () => (await page.getByRole('dialog', { name: '정렬' }).getByText('인기순').boundingBox())?.y;
  const openDropDown = () => page.getByRole('button', { name: '최신순' }).tap();
  await openDropDown();
  const wideTop = await top();
  await closeSheet(page);
  await page.setViewportSize({ width: 360, height: 780 });
  await openDropDown();
  expect(await top()).not.toBe(wideTop);
  await page.setViewportSize({ width: 700, height: 780 });
  await expect.poll(top).toBe(wideTop);
});

test('the last of many events can be scrolled above the home bar', async ({ page, world }) => {
  const banners = Array.from({ length: 12 }, (_, id) => ({
    id,
    title: `이벤트 ${id}`,
    url: 'https://kavrin.example/event',
    preview: { url: '/event.png' },
  }));
  await world.open('Event', { banners });
  const lastEvent = page.getByRole('button', { name: '이벤트 11' });
  await lastEvent.scrollIntoViewIfNeeded();
  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, 1000);
  // The window is 844 points high, the home bar 34.
  await expect.poll(async () => (await lastEvent.boundingBox())?.y).toBeLessThan(844 - 34 - 68);
});

test('nothing on the tab 내차관리 moves when its cards have loaded, not even for one frame', async ({
  page,
  world,
}) => {
  needs('a browser', 'it measures what moves from frame to frame');
  await world.enter({ as: 'minjun' });
  await page.evaluate(() => {
    const shifts: number[] = [];
    Object.assign(window, { shifts });
    new PerformanceObserver((list) => {
      for (const entry of list.getEntries()) shifts.push(Reflect.get(entry, 'value'));
    }).observe({ type: 'layout-shift' });
  });
  // A second, because the browser does not count what moves in the first half second after a tap.
  await world.next({ path: '/api/platform/**', delayMs: 1000, times: 99 });
  await page.getByRole('tab', { name: '내차관리' }).tap();
  await expect(page.getByText(/^한달 평균/)).toBeVisible();
  await page.waitForLoadState('networkidle');
  // The share of the window that has moved, times how far. A value that is longer than its placeholder counts for less
  // than 0.001.
  expect(Math.max(0, ...(await page.evaluate(() => Reflect.get(window, 'shifts') as number[])))).toBeLessThan(0.005);
});
