import { expect, test } from './test';

test('a log in a window so tall that nothing scrolls loads its next page by itself, also after a change of the filter', async ({
  page,
  world,
}) => {
  const LOG = '/api/vehicle/v2/vehicle/2001/expenditure-log';
  const requestedPages = async (type: string | undefined) =>
    (await world.calls())
      .filter(({ path, query }) => path === LOG && query.expenditureType === type)
      .map(({ query }) => query.page);
  await page.setViewportSize({ width: 360, height: 880 });
  await world.open('ExpenditureLogList', undefined, { as: 'minjun', phone: { system: { os: 'ios' } } });
  // Of four pages, only those that are in sight or near it.
  await expect.poll(() => requestedPages(undefined)).toEqual(['0', '1']);
  await page.getByRole('button', { name: '전체 분류' }).tap();
  await page.getByRole('radio', { name: '주유 / 충전' }).tap();
  await expect.poll(() => requestedPages('REFUEL')).toEqual(['0', '1']);
  expect(await requestedPages(undefined)).toEqual(['0', '1']);
});

test('the last row of a long log can be scrolled above the home bar', async ({ page, world }) => {
  await world.open('DrivingLogList', { vehicleId: 2001 }, { as: 'minjun' });
  const lastRow = page.getByRole('button', { name: /km/ }).last();
  await page.mouse.move(195, 400);
  // The window is 844 points high, the home bar 34.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    expect((await world.calls()).filter(({ path }) => path.endsWith('/driving-log'))).toHaveLength(3);
    const { y = 0, height = 0 } = (await lastRow.boundingBox()) ?? {};
    expect(y + height).toBeLessThan(844 - 33);
  }).toPass();
});
