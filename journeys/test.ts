import { test as base, expect, type Page } from '@playwright/test';
import type { RouteName, Routes } from '@/core/navigation';
import type { SimulatedPhone } from '@/platform/simulatedPhone.types';
import { type Controls, createControls } from '../backend/controls';
import { type AccountName, mailOf } from '../backend/worlds';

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
/** The test's own world, and the way into the app there. */
export type World = Controls & {
  enter: (how?: Entry) => Promise<void>;
  /** Opens a page of the local back end, as `/pages/event/winter-tire`. */
  visit: (path: string) => Promise<unknown>;
  /** Enters on any screen: `world.open('DrivingLogList', { vehicleId: 2001 }, { as: 'minjun' })`. */
  open: <Name extends RouteName>(name: Name, ...how: Params<Name>) => Promise<void>;
};
type Params<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name], how?: Omit<Entry, 'to'>]
  : [params: Routes[Name], how?: Omit<Entry, 'to'>];

const keepMeasures = () => Object.assign(window, { measures: performance.getEntriesByType.bind(performance) });

/**
 * Playwright's clock hides the errors that timers throw, and what the browser has measured, such as the status of a
 * page. This brings both back.
 */
function mendClock() {
  Object.assign(performance, { getEntriesByType: Reflect.get(window, 'measures') });
  for (const name of ['setTimeout', 'setInterval', 'requestAnimationFrame'] as const) {
    const set = window[name] as (run: unknown, ...others: unknown[]) => number;
    const reporting = (run: unknown, ...others: unknown[]) =>
      set(
        (...input: unknown[]) => {
          try {
            if (typeof run === 'function') run(...input);
          } catch (error) {
            window.reportError(error);
          }
        },
        ...others,
      );
    Object.assign(window, { [name]: reporting });
  }
}

/**
 * Each test has a world of its own, begun as "owner". It fails when the app asks for something that the back end does
 * not know, and when a script of the page crashes.
 */
export const test = base.extend<{ world: World }>({
  world: async ({ page, request, baseURL }, use, { testId, retry, repeatEachIndex }) => {
    const id = `owner-${testId}-${retry}-${repeatEachIndex}`;
    const controls = createControls(async (name, data = {}) => {
      // A new connection each time: the server may close a kept one just when it is used again.
      const headers = { 'x-world': id, connection: 'close' };
      const reply = await request.post(`/__world/${name}`, { data, headers });
      if (!reply.ok()) throw new Error(`${name}: ${await reply.text()}`);
      return reply.json();
    });
    const crashes: Error[] = [];
    page.on('pageerror', (error) => crashes.push(error));
    await controls.start({ name: 'owner' });
    // A notch and a home bar, as most phones have them.
    const tools = await page.context().newCDPSession(page);
    await tools.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 47, bottom: 34 } });
    await page.addInitScript(keepMeasures);
    await page.clock.install();
    await page.addInitScript(mendClock);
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
        return controls.start(to);
      },
      /** The page's clock moves with the world's, its timers included. */
      clock: async (to) => {
        await controls.clock(to);
        if ('now' in to) await page.clock.setSystemTime(to.now);
        else await page.clock.fastForward(to.advanceSeconds * 1000);
      },
      enter: (how) => enter(how),
      visit,
      open: async (name, ...[params = {}, how]) => {
        await enter(how, { open: name, params: JSON.stringify(params) });
        await page.waitForFunction((wanted) => window.__app?.open().at(-1) === wanted, name);
      },
    });
    expect(crashes).toEqual([]);
    expect((await controls.calls()).filter(({ status }) => status === 501)).toEqual([]);
  },
});
export { expect };

/** Closes all sheets and dialogs by the back key. Pressed without any, the key would leave the screen. */
export const closeSheet = (page: Page) =>
  expect(async () => {
    if ((await page.getByRole('dialog').count()) > 0) await page.evaluate(() => window.__platform?.back());
    await expect(page.getByRole('dialog')).toHaveCount(0, { timeout: 1000 });
  }).toPass();

const PIXEL = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
/** A picture to choose from the album. */
export const photo = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(PIXEL, 'base64') });
