import { test as base, expect, type Locator, type Page } from '@playwright/test';
import type { RouteName, Routes } from '@/core/navigation';
import type { SimulatedPhone } from '@/platform/simulatedPhone.types';
import { type Controls, createControls } from '../backend/controls';
import { type AccountName, mailOf, type WorldName } from '../backend/worlds';

type Entry = {
  /** The signed-in account; none by default. */
  as?: AccountName;
  /** A link that starts the app, written without its scheme: "my-car-list". */
  to?: string;
  /** Settings of the build in place of the local ones. */
  settings?: object;
  /** The simulated phone from the app's start on: its system, permissions, position and so on. */
  phone?: Partial<Omit<SimulatedPhone, 'system'>> & { system?: Partial<SimulatedPhone['system']> };
};
/** Controls the test's own world and opens the app in it. */
export type World = Controls & {
  /** Starts the app: `world.enter({ as: 'minjun' })`. */
  enter: (entry?: Entry) => Promise<void>;
  /** Opens a page of the local back end: `world.visit('/pages/event/winter-tire')`. */
  visit: (path: string) => Promise<unknown>;
  /** Starts the app on any screen: `world.open('DrivingLogList', { vehicleId: 2001 }, { as: 'minjun' })`. */
  open: <Name extends RouteName>(name: Name, ...entry: Params<Name>) => Promise<void>;
};
type Params<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name], how?: Omit<Entry, 'to'>]
  : [params: Routes[Name], how?: Omit<Entry, 'to'>];

/**
 * Taps and clicks of locators are repeated, as people do, where they came too soon for what had just appeared.
 * `touchscreen.tap` is not.
 */
function repeatLatePresses(page: Page) {
  const prototype: Pick<Locator, 'tap' | 'click'> = Object.getPrototypeOf(page.locator('body'));
  if (Object.hasOwn(prototype, 'repeatsLatePresses')) return;
  Object.assign(prototype, { repeatsLatePresses: true });
  for (const name of ['tap', 'click'] as const) {
    const press = prototype[name];
    prototype[name] = async function (this: Locator, options) {
      await press.call(this, options);
      // A press that loads another page ends this one's scripts.
      const wasLate = () =>
        this.page()
          .evaluate(() => window.__app?.wasPressLate() ?? false)
          .catch(() => false);
      while (await wasLate()) {
        await this.page().clock.runFor(1100);
        await press.call(this, options);
      }
    };
  }
}

/** Keeps the browser's `performance.getEntriesByType`, which the fake clock replaces. */
const saveGetEntriesByType = () =>
  Object.assign(window, { savedGetEntriesByType: performance.getEntriesByType.bind(performance) });

/**
 * Playwright's fake clock swallows errors that timers throw, and replaces `performance.getEntriesByType`, which tells
 * the status of a loaded page. This function reports the errors and puts the original function back.
 */
function restoreAfterFakeClock() {
  Object.assign(performance, { getEntriesByType: Reflect.get(window, 'savedGetEntriesByType') });
  for (const name of ['setTimeout', 'setInterval', 'requestAnimationFrame'] as const) {
    const original = window[name] as (callback: unknown, ...args: unknown[]) => number;
    const wrapped = (callback: unknown, ...args: unknown[]) =>
      original(
        (...callbackArgs: unknown[]) => {
          try {
            if (typeof callback === 'function') callback(...callbackArgs);
          } catch (error) {
            window.reportError(error);
          }
        },
        ...args,
      );
    Object.assign(window, { [name]: wrapped });
  }
}

/**
 * Each test has a world of its own in the back end: users and their data, at first those of the world "owner". A test
 * also fails when the app sends a request that the back end does not know (501), and when a script of the page crashes.
 */
export const test = base.extend<{ world: World; ownersWorld: WorldName; lag: number }>({
  /** The world that "owner" stands for. */
  ownersWorld: ['owner', { option: true }],
  /** For how many milliseconds reads do not see a write. */
  lag: [Number(process.env.LAG ?? 0), { option: true }],
  world: async ({ page, request, baseURL, ownersWorld, lag }, use, { testId, retry, repeatEachIndex }) => {
    const id = `${ownersWorld}-${testId}-${retry}-${repeatEachIndex}`;
    const controls = createControls(async (name, data = {}) => {
      // A new connection each time: the server may close a reused one just when the next request goes out.
      const headers = { 'x-world': id, connection: 'close' };
      const reply = await request.post(`/__world/${name}`, { data, headers });
      if (!reply.ok()) throw new Error(`${name}: ${await reply.text()}`);
      return reply.json();
    });
    const crashes: Error[] = [];
    page.on('pageerror', (error) => crashes.push(error));
    const start: World['start'] = async ({ name, now }) => {
      const people = await controls.start({ name: name === 'owner' ? ownersWorld : name, now });
      if (lag) await controls.lag({ ms: lag, hosts: process.env.LAG_HOSTS === 'other' ? 'other' : 'all' });
      return people;
    };
    await start({ name: 'owner' });
    // A notch and a home bar, as most phones have them.
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 47, bottom: 34 } });
    await page.addInitScript(saveGetEntriesByType);
    await page.clock.install();
    repeatLatePresses(page);
    await page.addInitScript(restoreAfterFakeClock);
    const visit = (path: string) => page.goto(`${baseURL?.replace('//', `//${id}.`)}${path}`);
    const enter = async ({ as, to, settings, phone }: Entry = {}, screen?: { open: string; params: string }) => {
      const query = new URLSearchParams({
        ...(as && { as: mailOf(as) }),
        ...(to && { to }),
        ...screen,
        ...(settings && { settings: JSON.stringify(settings) }),
        ...(phone && { platform: JSON.stringify(phone) }),
      });
      const reply = await visit(`/__world/enter?${query}`);
      if (!reply?.ok()) throw new Error(`${as} has no account in this world`);
      await page.waitForURL(({ pathname }) => !pathname.startsWith('/__world'));
    };
    await use({
      ...controls,
      start: async (to) => {
        if (to.now) await page.clock.setSystemTime(to.now);
        return start(to);
      },
      /** Also moves the page's clock. `advanceSeconds` runs the timers that are due by then, `now` does not. */
      clock: async (to) => {
        await controls.clock(to);
        if ('now' in to) await page.clock.setSystemTime(to.now);
        else await page.clock.fastForward(to.advanceSeconds * 1000);
      },
      enter: (entry) => enter(entry),
      visit,
      open: async (name, ...[params = {}, entry]) => {
        await enter(entry, { open: name, params: JSON.stringify(params) });
        // `open()` lists the open screens.
        await page.waitForFunction((routeName) => window.__app?.open().at(-1) === routeName, name);
      },
    });
    expect(crashes).toEqual([]);
    expect((await controls.calls()).filter(({ status }) => status === 501)).toEqual([]);
  },
});
export { expect };

/**
 * The first line of a journey that simulated phones cannot take, or only those of one system: they pass over it, and
 * tell why. In browsers it does nothing.
 */
export const needs = (_place: 'a browser' | 'Android' | 'an iPhone', _why: string) => {};

/**
 * Closes all sheets and dialogs by the back key, which a sheet ignores while it slides in. Pressed without any, the key
 * would leave the screen: so the page looks and presses at once, as the last press may work late.
 */
export const closeSheet = (page: Page) =>
  expect(async () => {
    await page.evaluate(() => {
      const sheets = [...document.querySelectorAll('[role="dialog"]')];
      if (sheets.some((sheet) => sheet.checkVisibility())) window.__platform?.back();
    });
    await expect(page.getByRole('dialog')).toHaveCount(0, { timeout: 1000 });
  }).toPass();

/** Stops the page's clock. It first moves ahead: on a busy machine "now" has passed when the command arrives. */
export const stopClock = async (page: Page) => page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));

/**
 * Taps a button and, once `waitForResult` has ended, the same place again: both taps belong to one double tap. The clock
 * stands still meanwhile, so that the second tap follows at once, however slow the machine is.
 */
export async function tapTwice(
  page: Page,
  name: string | RegExp,
  waitForResult: () => Promise<void>,
  role: 'button' | 'radio' | 'checkbox' = 'button',
) {
  const target = page.getByRole(role, { name, exact: true }).first();
  // Waits until nothing moves any more.
  await target.tap({ trial: true });
  const box = await target.boundingBox();
  const tap = () => page.touchscreen.tap((box?.x ?? 0) + (box?.width ?? 0) / 2, (box?.y ?? 0) + (box?.height ?? 0) / 2);
  await stopClock(page);
  await tap();
  await waitForResult();
  await tap();
  // What the second tap changes shows after a timer.
  await page.clock.runFor(100);
  await page.clock.resume();
}

/** Signs in by another service. Its window offers some people’s accounts, and "취소". */
export async function signInBy(page: Page, service: '카카오' | 'Apple', name: string) {
  await page.getByRole('button', { name: `${service}로 로그인` }).tap();
  await page.getByRole('button', { name }).tap();
}

/** Taps links of the web page in the app, one page after the other. */
export async function followLinks(page: Page, ...texts: string[]) {
  // Waits until it stands still, also in a sheet: on a moving page a tap misses its link.
  await page.locator('iframe').last().tap({ trial: true });
  for (const text of texts) await page.frameLocator('iframe').last().getByText(text).tap();
}

/** Opens the link of the newest mail, whose page may ask for a new password. */
export async function openMailLink(page: Page, world: World, password?: string) {
  const mail = (await world.mails()).at(-1);
  const mailPage = await page.context().newPage();
  await mailPage.goto(mail?.text.match(/http\S+/)?.[0] ?? '');
  if (password) {
    await mailPage.getByLabel('비밀번호').fill(password);
    await mailPage.getByRole('button', { name: '저장하기' }).tap();
  }
  await expect(
    mailPage.getByRole('heading', { name: password ? '비밀번호를 바꿨어요' : '이메일 인증이 끝났어요' }),
  ).toBeVisible();
  await mailPage.close();
}

const PIXEL = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
/** A picture file for the file chooser, which stands for the phone's album. */
export const photo = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(PIXEL, 'base64') });
