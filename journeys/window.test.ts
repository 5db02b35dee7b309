import type { Page } from '@playwright/test';
import { expect, test } from './test';

/** The size and the font size of each visible element. */
const sizes = (page: Page) =>
  page.locator('#root :not([inert] *)').evaluateAll((elements) =>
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
  const setWidth = (width: number) => page.setViewportSize({ width, height: 780 });
  const startAt = async (width: number) => {
    await setWidth(width);
    await world.open('GNBMyCarInfo', undefined, { as: 'minjun' });
    await expect(page.getByRole('heading', { name: '123가4567' })).toBeVisible();
    await page.waitForLoadState('networkidle');
    return sizes(page);
  };
  const wideSizes = await startAt(700);
  const narrowSizes = await startAt(360);
  await setWidth(700);
  await expect.poll(() => sizes(page)).toEqual(wideSizes);
  await setWidth(360);
  await expect.poll(() => sizes(page)).toEqual(narrowSizes);
});
