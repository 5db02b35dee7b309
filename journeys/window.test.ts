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

test('after a foldable is opened or closed, everything has the size that it has after a start in that window', async ({
  page,
  world,
}) => {
  const turn = (width: number) => page.setViewportSize({ width, height: 780 });
  const begin = async (width: number) => {
    await turn(width);
    await world.open('GNBMyCarInfo', undefined, { as: 'minjun' });
    await expect(page.getByRole('heading', { name: '123가4567' })).toBeVisible();
    await page.waitForLoadState('networkidle');
    return sizes(page);
  };
  const opened = await begin(700);
  const closed = await begin(360);
  await turn(700);
  await expect.poll(() => sizes(page)).toEqual(opened);
  await turn(360);
  await expect.poll(() => sizes(page)).toEqual(closed);
});
