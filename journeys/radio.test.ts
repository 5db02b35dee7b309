import type { Page } from '@playwright/test';
import { expect, needs, test } from './test';

/** The ids of the newest episode, the two before it, and a film. */
const [SOKCHO, YANGPYEONG, FOUR_PLACES, FILM] = [141, 138, 132, 140];

const openLink = (page: Page, link: string) => page.evaluate((path) => window.__platform?.link(path), link);
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).tap();
const pressRemote = (page: Page, kind: 'next' | 'previous' | 'stop') =>
  page.evaluate((control) => window.__platform?.remote({ kind: control }), kind);
/** The title on the page, and the title on the phone's lock screen. */
const titles = async (page: Page) => [
  await page.getByRole('heading', { name: /./ }).last().textContent(),
  await page.evaluate(() => navigator.mediaSession.metadata?.title),
];
const expectEpisode = (page: Page, title: RegExp) =>
  expect(async () => {
    const [pageTitle, systemTitle] = await titles(page);
    expect(pageTitle).toMatch(title);
    expect(systemTitle).toBe(pageTitle);
  }).toPass();

test('the radio plays on while the user is on other screens, and its page always shows the current episode', async ({
  page,
  world,
}) => {
  await world.enter({ to: 'contents' });
  await page.getByRole('tab', { name: '카브린 Radio' }).tap();
  await press(page, /속초/);
  await expect(page.getByRole('button', { name: '일시정지' })).toBeVisible();
  // This is the newest episode: there is no next one.
  await press(page, '다음 에피소드');
  await expectEpisode(page, /속초/);
  await press(page, '이전 에피소드');
  await expectEpisode(page, /^양평/);
  await pressRemote(page, 'previous');
  await expectEpisode(page, /^국도/);
  await pressRemote(page, 'next');
  await expectEpisode(page, /^양평/);
  await press(page, '뒤로 가기');
  await press(page, /^양평.* 열기$/);
  await press(page, '재생목록');
  await press(page, /^첫 방송/);
  await expectEpisode(page, /^첫 방송/);
  await pressRemote(page, 'next');
  await expectEpisode(page, /^출근길/);
  await pressRemote(page, 'previous');
  await expectEpisode(page, /^첫 방송/);
  await pressRemote(page, 'stop');
  await press(page, '재생');
  await expect(page.getByRole('button', { name: '일시정지' })).toBeVisible();
  await expectEpisode(page, /^첫 방송/);
});

test('a tap on the progress bar moves the episode there, and it plays on at that place', async ({ page, world }) => {
  needs('a browser', 'the sound has its real length');
  await world.enter({ to: 'contents' });
  await page.getByRole('tab', { name: '카브린 Radio' }).tap();
  await press(page, /^양평/);
  await expect(page.getByText('01:34')).toBeVisible();
  const progressBar = page.getByRole('slider', { name: '재생 위치' });
  const { width = 0, height = 0 } = (await progressBar.boundingBox()) ?? {};
  await progressBar.tap({ position: { x: width / 2, y: height / 2 } });
  // The middle of the bar is at 00:47, and the episode plays on.
  await expect(page.getByText('00:49')).toBeVisible();
  // If the system takes the touch for a gesture of its own, the episode goes on where it was.
  const changedTouches = [{ identifier: 1, pageX: 20, pageY: 0 }];
  await progressBar.dispatchEvent('touchstart', { changedTouches, touches: changedTouches });
  await expect(progressBar).toHaveAttribute('aria-valuetext', /^00:0/);
  await progressBar.dispatchEvent('touchcancel', { changedTouches });
  await expect(progressBar).toHaveAttribute('aria-valuetext', /^00:[45]/);

  await press(page, '뒤로 가기');
  await press(page, /^양평.* 열기$/);
  await expect(page.getByText(/^00:5\d$/)).toBeVisible();
  await press(page, '재생목록');
  await world.next({ path: '/files/episodes/:name', hang: true });
  await press(page, /^첫 방송/);
  await expectEpisode(page, /^첫 방송/);
  await expect(progressBar).toHaveAttribute('aria-valuetext', '00:00 / 00:00');
});

test('an episode that fails to load can be skipped', async ({ page, world }) => {
  needs('a browser', 'the player loads sound');
  await world.next({ path: '/files/episodes/:name', status: 404 });
  // Before that, "재생" stands there too, and the failure would meet the next episode.
  const failure = page.waitForResponse(/\/files\/episodes\//);
  await world.open('ContentsDetailRadio', { id: YANGPYEONG });
  await failure;
  await expect(page.getByRole('button', { name: '재생', exact: true })).toBeVisible();
  await press(page, '이전 에피소드');
  await expect(page.getByRole('button', { name: '일시정지' })).toBeVisible();
});

test('a film pauses the radio, which goes on afterwards', async ({ page, world }) => {
  await world.open('ContentsDetailRadio', { id: YANGPYEONG });
  await expect(page.getByRole('button', { name: '일시정지' })).toBeVisible();
  await openLink(page, `contents/movie/${FILM}`);
  await expect(page.getByRole('heading', { name: /^하이브리드/ })).toBeVisible();
  // The page of the radio, below this one, shows that the player is paused.
  await expect(page.getByRole('button', { name: '재생', exact: true, includeHidden: true })).toHaveCount(1);

  // An episode that the user starts above the film plays on when they return to the film.
  await openLink(page, `contents/radio/${SOKCHO}`);
  await expect(page.getByRole('button', { name: '일시정지' })).toBeVisible();
  await press(page, '뒤로 가기');
  await expect(page.getByRole('heading', { name: /^하이브리드/ })).toBeVisible();
  await press(page, '뒤로 가기');
  await expect(page.getByRole('button', { name: '일시정지' })).toBeVisible();
});

test('a link to another episode turns the open player over, and "back" leaves it', async ({ page, world }) => {
  await world.enter({ to: 'contents' });
  await page.getByRole('tab', { name: '카브린 TV' }).tap();
  await openLink(page, `contents/radio/${YANGPYEONG}`);
  await expectEpisode(page, /^양평/);
  await openLink(page, `contents/radio/${SOKCHO}`);
  await expectEpisode(page, /^속초/);
  await press(page, '뒤로 가기');
  await expect(page.getByRole('tab', { name: '카브린 TV' })).toHaveAttribute('aria-selected', 'true');
  // The link means the first tab, whatever the user has turned to.
  await openLink(page, 'contents');
  await expect(page.getByRole('tab', { name: '전체' })).toHaveAttribute('aria-selected', 'true');
});

test('the route to a place opens in the first map app that is installed', async ({ page, world }) => {
  await world.open('ContentsDetailRadio', { id: SOKCHO }, { phone: { installed: ['daummaps'] } });
  await expect(page.getByRole('button', { name: '장소 정보 열기' })).toBeVisible();
  await expect(page.getByRole('button', { name: '경로안내' })).not.toBeInViewport();
  await press(page, '장소 정보 열기');
  await page.getByRole('button', { name: '경로안내' }).first().tap();
  await press(page, '근처 주차장으로 안내');
  await expect
    .poll(() => page.evaluate(() => window.__platform?.record.opened))
    .toEqual(['daummaps://route?ep=38.1975,128.5811&by=CAR']);
});

test('a photo of a place opens large, and its neighbours are a tap away', async ({ page, world }) => {
  await world.open('ContentsDetailRadio', { id: SOKCHO });
  await press(page, '장소 정보 열기');
  // The last of three.
  await press(page, /물회식당 사진 3$/);
  await expect(page.getByRole('button', { name: '다음 사진' })).toBeHidden();
  await press(page, '이전 사진');
  await expect(page.getByRole('button', { name: '다음 사진' })).toBeVisible();
});

test('the places of the next episode begin with the first one, however far the user has scrolled', async ({
  page,
  world,
}) => {
  await page.setViewportSize({ width: 390, height: 600 });
  await world.open('ContentsDetailRadio', { id: FOUR_PLACES });
  await press(page, '장소 정보 열기');
  await page.getByText('기사님 쉼터식당').last().scrollIntoViewIfNeeded();
  await press(page, '장소 정보 닫기');
  await pressRemote(page, 'next');
  await expectEpisode(page, /^양평/);
  await press(page, '장소 정보 열기');
  await expect(page.getByRole('button', { name: '강변 손두부 사진 1' })).toBeInViewport({ ratio: 1 });
});

test('an episode that has come out while the user was in another app is in the list afterwards', async ({
  page,
  world,
}) => {
  const path = '/api/newcar/v1/contents/list2';
  await world.enter({ to: 'contents' });
  await page.getByRole('tab', { name: '카브린 Radio' }).tap();
  await expect(page.getByRole('button', { name: /속초/ })).toBeVisible();
  const episode = { contents_id: 999, contents_type: 'radio', view_type: 'radio', title: '새벽 시장', thumbnail: '' };
  // Lists of the other tabs, which may still load, have the same path.
  await world.next({ path, body: { success: true, payload: { contents_list: [episode] } }, times: 9 });
  await page.evaluate(() => window.__platform?.foreground());
  await expect(page.getByRole('button', { name: /새벽 시장/ })).toBeVisible();
});
