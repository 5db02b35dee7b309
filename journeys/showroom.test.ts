import type { Page } from '@playwright/test';
import { expect, needs, test } from './test';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().tap();
const tab = (page: Page, name: string) => page.getByRole('tab', { name }).tap();
/** The showroom's events that went to the "product" tracker: the name of each, and the first of its values. */
const trackedEvents = (page: Page) =>
  page.evaluate(() =>
    window.__platform?.record.tracked.flatMap(({ tracker, name, values }) =>
      tracker === 'product' && /grenad|[Tt]ab$|360/.test(name ?? '') ? [[name, Object.values(values ?? {})[0]]] : [],
    ),
  );
/** The visible picture of the car, as "white-17": its colour and its number in the full turn. */
const carPicture = (page: Page) =>
  page.evaluate(() => {
    const pictures = [...document.querySelectorAll<HTMLImageElement>('img[src*="grenadier-car-"]')];
    const isShown = (element: Element | null): boolean =>
      !element || (getComputedStyle(element).opacity !== '0' && isShown(element.parentElement));
    return pictures.find(isShown)?.src.match(/car-(.+)\.jpg/)?.[1];
  });

test('the data sheet follows the chosen engine', async ({ page, world }) => {
  await world.open('GrenadierExhibitionMain');
  await tab(page, '스펙');
  await expect(page.getByText('286', { exact: true })).toBeVisible();
  await tab(page, '디젤');
  await expect(page.getByText('249', { exact: true })).toBeVisible();
  await expect(page.getByText('286', { exact: true })).toHaveCount(0);
});

test('the catalogue is saved on the phone', async ({ page, world }) => {
  needs('a browser', 'the catalogue is a web page');
  await world.open('GrenadierExhibitionMain');
  await tab(page, '스펙');
  await tab(page, '디젤');
  await press(page, '카탈로그 보러가기');
  await page.frameLocator('iframe').locator('img').tap();
  // The first touch of a tab's page is tracked as "scroll", even if the page does not move.
  await expect
    .poll(() => trackedEvents(page))
    .toEqual([
      ['click_tab_grenadier', '스펙'],
      ['scroll_specTab', undefined],
      ['click_catalog_specTab', undefined],
      ['scroll_catalogTab', undefined],
    ]);

  await world.next({ path: '/files/**', status: 500 });
  await press(page, '카탈로그 다운받기');
  await press(page, '확인');
  await press(page, '카탈로그 다운받기');
  await expect(page.getByText('다운로드를 완료하였습니다')).toBeVisible();
  const saved = await page.evaluate(() => window.__platform?.record.saved.map(({ name }) => name));
  expect(saved).toEqual(['grenadier-catalog.pdf']);
});

test('the car turns under the finger in both colours', async ({ page, world }) => {
  needs('a browser', 'a finger drags the car');
  await world.open('GrenadierExhibitionMain');
  const black = page.getByRole('radio', { name: /^Inky Black/ });
  await expect(async () => {
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 400);
    await expect(black).toBeInViewport({ timeout: 100 });
  }).toPass();
  await expect.poll(() => carPicture(page)).toBe('white-1');
  const { x = 0, y = 0, width = 0 } = (await page.locator('img[src*="car-white-1.jpg"]').boundingBox()) ?? {};
  await page.mouse.move(x + width / 2, y + 250);
  await page.mouse.down();
  await page.mouse.move(x + width * 0.4, y + 250, { steps: 8 });
  await page.mouse.up();
  // The full turn has 18 pictures. A drag to the left from the first one leads to the last ones.
  await expect.poll(() => carPicture(page)).toBe('white-17');
  await black.tap();
  await expect.poll(() => carPicture(page)).toBe('black-1');
  await expect.poll(() => trackedEvents(page)).toEqual([['click_360view_grenadier', 'Scottish White (Solid)']]);
});

test('a test drive can be requested', async ({ page, world }) => {
  await world.open('GrenadierExhibitionMain');
  await press(page, '시승 신청하기');
  await expect(page.locator('iframe')).toBeVisible();
  const tracked = await page.evaluate(() => window.__platform?.record.tracked);
  const event = {
    tracker: 'product',
    name: 'click_testdrive_grenadier',
    values: expect.objectContaining({ login: 'N' }),
  };
  expect(tracked).toContainEqual(expect.objectContaining(event));
});

test('cars on offer go on moving by themselves after a tap on a dot has interrupted them', async ({ page, world }) => {
  needs('a browser', 'a carousel turns by itself');
  await world.open('GrenadierSpecial');
  const dots = page.getByRole('button', { name: /번째 보기$/ });
  /** The active colour over a dot; it fades while the carousel moves away from the dot's car. */
  const activeColour = (dot: number) => dots.nth(dot).locator('div').last();
  await expect(activeColour(0)).toHaveCSS('opacity', '1');
  // Tapped in the same frame in which the carousel is seen moving.
  await activeColour(0).evaluate(
    (colour, lastDot) =>
      new Promise<void>((resolve) => {
        const tapDuringTurn = () => {
          if (getComputedStyle(colour).opacity === '1') return requestAnimationFrame(tapDuringTurn);
          (lastDot as HTMLElement).click();
          resolve();
        };
        tapDuringTurn();
      }),
    await dots.last().elementHandle(),
  );
  const opacityOfLast = () => activeColour(-1).evaluate((colour) => Number(getComputedStyle(colour).opacity));
  // The car rests for a second or so: looked at often, it is not missed.
  await expect.poll(opacityOfLast, { intervals: [100] }).toBeGreaterThan(0.9);
  await expect(activeColour(-1)).toHaveCSS('opacity', '0');
});
