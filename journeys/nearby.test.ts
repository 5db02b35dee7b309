import type { Page } from '@playwright/test';
import { expect, needs, tapTwice, test, type World } from './test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string | RegExp) => button(page, name).first().tap();
const map = (page: Page) => page.frameLocator('iframe[title="지도"]');

const STATION_LIST = '/api/driver/gas-stations/filter2';
const SHOP_LIST = '/api/driver/car-service-shops/filter';
/** A phone in the centre of the map. */
const phone = { permissions: { LOCATION: 'granted' }, position: { latitude: 37.498, longitude: 127.0276 } } as const;
const lastQuery = async (world: World, path: string) =>
  (await world.calls()).findLast((call) => call.path === path)?.query;

test('a station is found by brand and around another place, becomes a favourite, and its route opens in a map app @main-road', async ({
  page,
  world,
}) => {
  needs('a browser', 'the map is a web page');
  await world.enter({ as: 'minjun', to: 'gnb', phone });
  await press(page, '주변 서비스 찾기');
  await press(page, '주유소');
  await expect(page.getByText(/^근처 주유소 \d+곳 발견$/)).toBeVisible();

  await press(page, '브랜드');
  for (const name of ['에쓰오일', 'SK에너지', 'GS칼텍스']) await page.getByRole('checkbox', { name }).tap();
  await press(page, '필터 적용하기');
  await expect(button(page, 'GS칼텍스 외 2')).toBeVisible();
  await expect.poll(() => lastQuery(world, STATION_LIST)).toMatchObject({ brand: 'GSC,SKE,SOL', latitude: '37.498' });

  await expect(button(page, '필터 적용하기')).toBeHidden();
  await expect(map(page).locator('.me')).toBeVisible();
  // Waits until nothing covers the map.
  await page.locator('iframe').tap({ trial: true, position: { x: 200, y: 300 } });
  await page.mouse.move(200, 300);
  await page.mouse.down();
  await page.mouse.move(60, 180, { steps: 8 });
  await page.mouse.up();
  await press(page, /동에서 재검색$/);
  await expect(page.getByText(/재검색$/)).toBeHidden();
  await expect.poll(async () => Number((await lastQuery(world, STATION_LIST))?.longitude)).toBeGreaterThan(127.03);

  await press(page, /^가장가까운/);
  await expect(page.getByText('업체 정보')).toBeVisible();
  const favourite = button(page, '즐겨찾기');
  await favourite.tap();
  await expect(favourite).toHaveAttribute('aria-selected', 'true');
  await press(page, '경로안내');
  await press(page, '카카오맵으로 길찾기');
  await expect(button(page, '카카오맵으로 길찾기')).toBeHidden();
  expect(await page.evaluate(() => window.__platform?.record.opened)).toEqual([
    expect.stringMatching(/^daummaps:\/\/route\?ep=37\.\d+,127\.\d+&by=CAR$/),
  ]);

  await press(page, '뒤로 가기');
  await page.getByPlaceholder('장소명 또는 주유소명 검색').tap();
  await page.getByRole('tab', { name: '즐겨찾기' }).tap();
  await press(page, /\S주유소/);
  await favourite.tap();
  await expect(favourite).toHaveAttribute('aria-selected', 'false');
  await press(page, '닫기');
  await press(page, '주변 서비스 찾기');
  await press(page, '주유소');
  await page.getByPlaceholder('장소명 또는 주유소명 검색').tap();
  await page.getByRole('tab', { name: '즐겨찾기' }).tap();
  await expect(page.getByText('즐겨찾기가 없습니다')).toBeVisible();
});

test('a name typed in one go is one search, and all that the server finds by it is shown', async ({ page, world }) => {
  await world.open('SearchNearbyServicScreen', { screen: 'home', category: '주유소' }, { as: 'minjun', phone });
  await expect(page.getByText(/^근처 주유소 \d+곳 발견$/)).toBeVisible();
  const field = page.getByPlaceholder('장소명 또는 주유소명 검색');
  await field.pressSequentially('sk 에너지', { delay: 40 });
  // The station's own name is written otherwise.
  await expect(button(page, /^SK에너지/).first()).toBeVisible();
  const names = (await world.calls()).flatMap(({ path, query }) => (path === STATION_LIST && query?.name) || []);
  expect(names).toEqual(['sk 에너지']);
});

test('a favourite shows how far it is from the phone now, and no distance is made up without a position', async ({
  page,
  world,
}) => {
  await world.open('SearchNearbyServicScreen', { screen: 'home', category: '주유소' }, { as: 'minjun', phone });
  await press(page, /^가장가까운/);
  await press(page, '즐겨찾기');
  await press(page, '뒤로 가기');
  const openFavourites = async () => {
    await page.getByPlaceholder('장소명 또는 주유소명 검색').tap();
    await page.getByRole('tab', { name: '즐겨찾기' }).tap();
  };
  await openFavourites();
  const favourite = button(page, /^SK에너지 역삼제일주유소/);
  await expect(favourite).toContainText(/99\dm$/);
  // About eleven kilometres farther south.
  await page.evaluate(() => window.__platform?.set({ position: { latitude: 37.398, longitude: 127.0276 } }));
  await page.evaluate(() => window.__platform?.foreground());
  await expect(favourite).toContainText(/10\.\dkm$/);

  const lost = { permissions: { LOCATION: 'blocked' }, position: null } as const;
  await world.open('SearchNearbyServicScreen', { screen: 'home', category: '주유소' }, { as: 'minjun', phone: lost });
  await expect(button(page, /길찾기$/).first()).toBeVisible();
  await expect(page.getByText('가장가까운')).toHaveCount(0);
  await openFavourites();
  await expect(favourite).not.toContainText(/\dk?m$/);
  await press(page, '뒤로 가기');
  await press(page, '내 위치');
  await expect(page.getByText('카브린이 위치에')).toBeVisible();
});

test('after a look at a place, the list comes back at its height and row', async ({ page, world }) => {
  await world.open('SearchNearbyServicScreen', { screen: 'home', category: '주유소' }, { as: 'minjun', phone });
  // While the first list loads, an indicator may cover the screen between a browser's touch and its click.
  await expect(page.getByText(/곳 발견$/)).toBeVisible();
  await press(page, '목록 보기');
  const station = button(page, /^한길 서초으뜸주유소/);
  await station.scrollIntoViewIfNeeded();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 300);
  await expect(button(page, /^가장가까운/)).not.toBeInViewport();
  await station.tap();
  await expect(page.getByText('업체 정보')).toBeVisible();
  await press(page, '뒤로 가기');
  await expect(button(page, '지도로 보기')).toBeVisible();
  await expect(station).toBeInViewport();
  await expect(button(page, /^가장가까운/)).not.toBeInViewport();
});

test('the screen stays usable when a list fails or does not load', async ({ page, world }) => {
  await world.open('SearchNearbyServicScreen', { screen: 'home', category: '주유소' }, { as: 'minjun', phone });
  await expect(page.getByText(/곳 발견$/)).toBeVisible();
  await world.next({ path: SHOP_LIST, status: 400 });
  // The second tap chooses the same category again, for which no new list comes: the screen must not wait for one.
  await press(page, '세차장');
  await press(page, '세차장');
  await expect(page.getByText('주변 정보를 불러오지 못했어요')).toBeVisible();
  await press(page, '다시 시도');
  await expect(page.getByText(/^근처 세차장 \d+곳 발견$/)).toBeVisible();

  await world.next({ path: SHOP_LIST, hang: true });
  await press(page, '타이어샵');
  const loadingIndicator = page.getByText(/^정보를 불러오는 중입니다/);
  await expect(loadingIndicator).toBeVisible();
  // After five seconds the indicator gives way, although no list has come.
  await world.clock({ advanceSeconds: 6 });
  await expect(loadingIndicator).toBeHidden();
  await press(page, '주유소');
  await expect(page.getByText(/^근처 주유소 \d+곳 발견$/)).toBeVisible();
});

test('the second tap of a double tap does not press what has come into its place', async ({ page, world }) => {
  await world.open('SearchNearbyServicScreen', { screen: 'home', category: '주유소' }, { as: 'minjun', phone });
  const details = page.getByText('업체 정보');
  await tapTwice(page, /^가장가까운/, () => expect(details).toBeVisible());
  await expect(button(page, '즐겨찾기')).toHaveAttribute('aria-selected', 'false');
  await tapTwice(page, '뒤로 가기', () => expect(details).toBeHidden());
  await tapTwice(page, '목록 보기', () => expect(button(page, '지도로 보기')).toBeVisible());
  await tapTwice(page, '지도로 보기', () => expect(button(page, '지도로 보기')).toBeHidden());
  await expect(page.getByText('카카오맵으로 길찾기')).toBeHidden();
  await tapTwice(page, '세차장', () => expect(page.getByPlaceholder('장소명 또는 세차장명 검색')).toBeVisible());
  await expect(page.getByText(/^근처 세차장 \d+곳 발견$/)).toBeVisible();
  await expect(details).toBeHidden();

  await press(page, '주유소');
  const field = page.getByPlaceholder('장소명 또는 주유소명 검색');
  for (const name of ['GS칼텍스', 'SK에너지']) {
    await field.fill(name);
    await press(page, new RegExp(`^${name}`));
    await press(page, '뒤로 가기');
  }
  await field.fill('');
  const deleteButtons = button(page, / 삭제$/);
  await tapTwice(page, /^SK에너지.* 삭제$/, () => page.clock.runFor(100));
  await expect(deleteButtons).toHaveCount(1);
});

test('while the list for a new filter loads, the rows of the old filter are gone', async ({ page, world }) => {
  await world.open('SearchNearbyServicScreen', { screen: 'home', category: '주유소' }, { as: 'minjun', phone });
  const rows = button(page, /길찾기$/);
  await expect(rows.first()).toBeVisible();
  await world.next({ path: STATION_LIST, hang: true });
  await press(page, '24시영업');
  await expect(rows).toHaveCount(0);
  await world.release();
  await expect(rows.first()).toBeVisible();
});

test('a new search cancels the request of the old one, whose reply would hold it up on a slow line', async ({
  page,
  world,
}) => {
  await world.open('SearchNearbyServicScreen', { screen: 'home', category: '주유소' }, { as: 'minjun', phone });
  await expect(button(page, /길찾기$/).first()).toBeVisible();
  await world.next({ path: STATION_LIST, hang: true });
  const cancelled = page.waitForEvent('requestfailed', {
    predicate: (request) => request.url().includes(STATION_LIST),
    // Less than the 15 seconds after which every request fails.
    timeout: 5000,
  });
  await press(page, '24시영업');
  await press(page, '세차장');
  await cancelled;
  await expect(page.getByText(/^근처 세차장 \d+곳 발견$/)).toBeVisible();
});

test('the list of the nearest places loads only when the phone knows its position', async ({ page, world }) => {
  needs('a browser', 'it holds the position back');
  await page.addInitScript(() => {
    const coords = { latitude: 37.498, longitude: 127.0276 } as GeolocationCoordinates;
    navigator.geolocation.getCurrentPosition = (resolve) =>
      addEventListener('located', () => resolve({ coords } as GeolocationPosition));
  });
  const searching = { permissions: phone.permissions };
  await world.open(
    'SearchNearbyServicScreen',
    { screen: 'home', category: '주유소' },
    { as: 'minjun', phone: searching },
  );
  await expect(map(page).locator('canvas').first()).toBeVisible();
  await page.evaluate(() => dispatchEvent(new Event('located')));
  await expect(page.getByText(/^근처 주유소 \d+곳 발견$/)).toBeVisible();
  const searches = (await world.calls()).filter(({ path }) => path === STATION_LIST);
  expect(searches.map(({ query }) => query?.latitude)).toEqual(['37.498']);
});

test('after a return to the app at night, the list no longer has the shops that were open by day', async ({
  page,
  world,
}) => {
  await world.clock({ now: '2026-12-24T14:00:00+09:00' });
  await world.open('SearchNearbyServicScreen', { screen: 'home', category: '정비소' }, { as: 'minjun', phone });
  await expect(page.getByText(/곳 발견$/)).toBeVisible();
  await press(page, '이용가능');
  // "2" asks for shops that are open now.
  await expect.poll(() => lastQuery(world, SHOP_LIST)).toMatchObject({ opTimeType: '2' });
  await expect(page.getByText(/^근처 정비소 [1-9]\d*곳 발견$/)).toBeVisible();
  await world.clock({ now: '2026-12-24T23:30:00+09:00' });
  await page.evaluate(() => window.__platform?.foreground());
  await expect(page.getByText('근처 정비소 0곳 발견')).toBeVisible();
});

test('a station shows the present number of free chargers or waiting cars, not the one that a favourite or the list has stored', async ({
  page,
  world,
}) => {
  needs('a browser', 'the map is a web page');
  await world.open('SearchNearbyServicScreen', { screen: 'home', category: '전기차' }, { as: 'minjun', phone });
  await press(page, /^가장가까운/);
  await expect(page.getByText('2대 중 1대 충전가능')).toBeVisible();
  await press(page, '즐겨찾기');
  // The local back end changes one charger each time the details load.
  await expect(page.getByText('2대 중 2대 충전가능')).toBeVisible();
  await press(page, '뒤로 가기');
  await page.evaluate(() => window.__platform?.foreground());
  await press(page, '즐겨찾기만 보기');
  // The list form waits until the other markers have gone.
  await expect(map(page).locator('.marker')).toHaveText(['2/2']);

  await press(page, '수소차');
  await expect(page.getByText(/^근처 수소차 \d+곳 발견$/)).toBeVisible();
  const curHydroInfo = { prfect_elctc_posbl_alge: 3, wait_vhcle_alge: 77 };
  // The details ask for the list once more, with only this station in it.
  const station = { car_service_shop_id: 1, latitude: 37.5, longitude: 127, curHydroInfo };
  await world.next({ path: SHOP_LIST, body: { data: [station] } });
  await press(page, /^가장가까운/);
  await expect(page.getByText('대기중 77')).toBeVisible();
});

test('a map that fails with status 502 shows an error, and loads again by itself', async ({ page, world }) => {
  needs('a browser', 'the map is a web page');
  const badGateway = { status: 502, contentType: 'text/plain', body: 'Bad Gateway' };
  await page.route('**/find-service/tmap/*', (call) => call.fulfill(badGateway), { times: 1 });
  await world.open('SearchNearbyServicScreen', { screen: 'home', category: '주유소' }, { as: 'minjun', phone });
  await expect(page.getByText('페이지를 열지 못했어요')).toBeVisible();
  await page.evaluate(() => window.__platform?.foreground());
  await expect(map(page).locator('.me')).toBeVisible();
  await expect(page.getByText('페이지를 열지 못했어요')).toBeHidden();
});

test('the place of an expense is found by name or among the recent searches', async ({ page, world }) => {
  const entry = { type: 'CREATE', form: { expenditureType: 'REFUEL' } } as const;
  await world.open('ExpenditureLogDetail', entry, { as: 'minjun', phone });
  await press(page, /장소 검색$/);
  const field = page.getByPlaceholder('장소명 또는 주유소명 검색');
  await expect(field).toBeFocused();
  await field.fill('GS칼텍스');
  const result = button(page, /^GS칼텍스/).first();
  // The first click goes back to the expense. The second must not open anything there.
  await result.dblclick();
  const placeField = button(page, /지출장소.*GS칼텍스/);
  await placeField.tap();
  await expect(page.getByText('최근검색')).toBeVisible();
  await result.tap();
  await expect(placeField).toBeVisible();
});

test('the map that opens below the rating form of an estimate has its category in sight', async ({ page, world }) => {
  await world.open('VehicleInspectSummary', { estimationId: 'e-1004' }, { as: 'minjun', phone });
  await press(page, '주변 정비소 추천');
  await expect(page.getByText('만족스러우셨나요?')).toBeVisible();
  await press(page, '닫기');
  await expect(button(page, '정비소')).toBeInViewport();
});
