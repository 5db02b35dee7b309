import type { Page } from '@playwright/test';
import { expect, needs, test } from './test';

const TABS = ['신차구매', '내차관리', '대리호출', '더보기'];
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/** Each test opens every fourth screen, so that four tests share the work. */
const GROUPS = [0, 1, 2, 3];
/** The routes that belong to no feature: the gallery of components, the start and the tabs. */
const ROUTES_WITHOUT_FEATURE = ['Gallery', 'Splash', 'MainBottomTab'];
/** The browser's message about a refused call: signed out, the server refuses all data of an account. */
const REFUSED = /status of 401/;

/** Whether going back has led to the tabs. */
const goBack = (page: Page) =>
  page.evaluate(async () => {
    await window.__platform?.back();
    return window.__app?.open().length === 1;
  });

for (const as of [undefined, 'minjun'] as const) {
  for (const group of GROUPS) {
    const userState = as ? 'signed in' : 'signed out';
    test(`every screen opens ${userState}, and can be left (${group + 1})`, async ({ page, world }) => {
      /** The screen that is being opened, for the failure's text. */
      let name = '';
      const failures: string[] = [];
      page.on('console', (message) => {
        if (message.type() === 'error' && (as || !REFUSED.test(message.text())))
          failures.push(`${name}: ${message.text()}`);
      });
      await world.open('MainBottomTab', undefined, { as });
      const names = await page.evaluate(() => window.__app?.routeNames() ?? []);
      const namesInGroup = names.filter((_, index) => index % GROUPS.length === group);
      for (name of namesInGroup) {
        if (ROUTES_WITHOUT_FEATURE.includes(name)) continue;
        const isOpen = await page.evaluate(async (routeName) => {
          await window.__app?.push(routeName);
          return window.__app?.open().length === 2;
        }, name);
        if (!isOpen) failures.push(`${name} does not open`);
        await expect(async () => {
          // The first time may only close a sheet.
          if ((await goBack(page)) || (await goBack(page))) return;
          // What has to be read first, or is finished, has another button that leads on.
          expect(await page.getByRole('button', { name: '뒤로 가기' }).count()).toBe(0);
          await page.getByRole('button').last().tap({ timeout: 1000 });
          expect(await goBack(page)).toBe(true);
        }, `${name} can be left`).toPass();
      }
      expect(failures).toEqual([]);
    });
  }
}

test('the first tab asks for its content once, while the splash shows', async ({ page, world }) => {
  await world.enter({ as: 'minjun' });
  await expect(page.getByText('기아').first()).toBeVisible();
  const getPaths = async () => (await world.calls()).map(({ path }) => path);
  // The last part of the page asks for these.
  await expect.poll(getPaths).toContain('/api/main/bookmark-cars');
  await page.waitForLoadState('networkidle');
  const paths = await getPaths();
  const content = ['/api/main/cars/brands', '/api/main/curations', '/api/main/instant-delivery-cars'];
  expect(paths.filter((path) => content.includes(path)).sort()).toEqual(content);
  const bookmarks = paths.indexOf('/api/main/bookmark-cars');
  expect(content.every((path) => paths.indexOf(path) < bookmarks)).toBe(true);
});

test('on a slow phone, the tab 내차관리 can be scrolled as soon as it shows, does not jump back, and loads nothing twice', async ({
  page,
  world,
}) => {
  needs('a browser', 'it slows the processor down');
  // Until the insurers have loaded, the lower part of the page is at its lowest.
  await world.next({ path: '/api/driver/insurances/companies', hang: true });
  await world.enter({ as: 'minjun' });
  await expect(page.getByText('현대', { exact: true })).toBeVisible();
  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });
  /** How far the page can be scrolled when its upper part appears, and when its lower part does. */
  const rooms = page.evaluate(
    () =>
      new Promise<number[]>((resolve) => {
        const roomWith = (text: string) => {
          let element = document.evaluate(`//*[text()="${text}"]`, document).iterateNext() as Element | null;
          while (element && getComputedStyle(element).overflowY !== 'auto') element = element.parentElement;
          return element ? element.scrollHeight - element.clientHeight : undefined;
        };
        let firstRoom: number | undefined;
        new MutationObserver((_, observer) => {
          firstRoom ??= roomWith('누적 주행거리');
          const room = roomWith('이런 서비스는 어때요?');
          if (firstRoom === undefined || room === undefined) return;
          observer.disconnect();
          resolve([firstRoom, room]);
        }).observe(document.body, { childList: true, subtree: true });
      }),
  );
  await tab(page, '내차관리').tap();
  const [firstRoom = 0, room] = await rooms;
  expect(firstRoom).toBeGreaterThan(300);
  expect(room).toBeGreaterThanOrEqual(firstRoom);
  await world.release();
  await expect(page.getByText('현대해상')).toBeVisible();
  const paths = (await world.calls()).map(({ path }) => path);
  expect(paths.filter((path) => path.endsWith('/driving-log'))).toHaveLength(1);
});

test('the tabs and main screens show all that they have when no picture has an address', async ({ page, world }) => {
  needs('a browser', 'it changes replies on their way');
  const errors: string[] = [];
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  await page.addInitScript(() => {
    const parse = JSON.parse;
    JSON.parse = (text, reviver) =>
      parse(String(text).replace(/(?<=":\s*)"[^"]*\.(png|jpe?g|svg|webp)[^"]*"/g, 'null'), reviver);
  });
  await world.enter({ as: 'sujin' });
  for (const name of ['내차관리', '더보기', '신차구매']) {
    await tab(page, name).tap();
    await page.waitForLoadState('networkidle');
  }
  for (const [name, params] of [
    ['GNBMyCarList'],
    ['CarBrandDetail', { id: 5 }],
    ['NewCarPurchaseSelectBrand'],
    ['NewCarImmediatelyCar'],
    ['NewCarHistoryTab'],
    ['ContentsTab'],
    ['CarRegistManual'],
    ['EditPaymentMethod'],
  ] as const)
    await page.evaluate(([route, input]) => window.__app?.push(route, input), [name, params] as const);
  await expect(page.getByText(/카드$/).last()).toBeVisible();
  expect(errors).toEqual([]);
});

test('the app opens on the tab it was left on, but never on the menu', async ({ page, world }) => {
  await world.enter();
  for (const name of TABS) await expect(tab(page, name)).toBeVisible();
  await expect(tab(page, '신차구매')).toHaveAttribute('aria-selected', 'true');
  for (const [lastTab, nextTab] of [
    ['내차관리', '내차관리'],
    ['더보기', '신차구매'],
  ] as const) {
    await tab(page, lastTab).tap();
    // The app stores the open tab when it goes to the background.
    await page.evaluate(() => window.__platform?.background());
    await page.reload();
    await expect(tab(page, nextTab)).toHaveAttribute('aria-selected', 'true');
  }
});
