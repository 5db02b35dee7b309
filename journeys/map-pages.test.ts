import type { Page } from '@playwright/test';
import { expect, needs, test, type World } from './test';

type Message = { type: string; data: Record<string, unknown> };

/** Opens a map page on the whole screen, like the web view of the app, and exchanges messages with it. */
async function openMap(page: Page, world: World, path: string) {
  const receivedMessages: Message[] = [];
  await page.exposeFunction('hear', (text: string) => receivedMessages.push(JSON.parse(text)));
  // The map's frame needs a page around it; any page will do.
  await world.visit('/pages/event/winter-tire');
  // The frame is hidden while the map loads, like the app's web view below another screen.
  await page.route('**/files/map/*.js', async (call) => {
    await page.evaluate(async () => {
      await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
      document.querySelector('iframe')?.setAttribute('hidden', '');
    });
    await call.continue();
  });
  await page.evaluate((src) => {
    window.addEventListener('message', ({ data }) => (window as never as { hear(text: string): void }).hear(data));
    const style = 'position:fixed;inset:0;width:100%;height:100%;border:0;z-index:9';
    document.body.append(Object.assign(document.createElement('iframe'), { src, style }));
  }, path);
  const lastMessage = (type: string) => receivedMessages.findLast((message) => message.type === type)?.data;
  await expect.poll(() => lastMessage('MAP_LOAD_SUCCESS')).toEqual({ isMapLoaded: true });
  await page.evaluate(() => document.querySelector('iframe')?.removeAttribute('hidden'));
  // Each tile of the map is a canvas. Now that the frame is visible, they must fill it.
  await expect.poll(() => page.frameLocator('iframe').locator('canvas').count()).toBeGreaterThan(6);
  return {
    map: page.frameLocator('iframe'),
    lastMessage,
    async sendMessage(type: string, data: unknown) {
      const text = JSON.stringify({ type, data });
      await page.evaluate((message) => window.frames[0]?.postMessage(message, location.origin), text);
      // Waits until the page has handled the message: a following drag could otherwise overtake it.
      await page.frames()[1]?.evaluate(() => new Promise((resolve) => setTimeout(resolve)));
    },
    async drag(x: number, y: number) {
      await page.mouse.move(200, 400);
      await page.mouse.down();
      await page.mouse.move(200 + x, 400 + y, { steps: 8 });
      await page.mouse.up();
    },
  };
}

const initialPosition = { latitude: 37.498, longitude: 127.0276 };

test('the chauffeur’s map reports the place under its pin after a drag, and cannot be dragged while it is disabled', async ({
  page,
  world,
}) => {
  needs('a browser', 'the map is a web page');
  const { map, lastMessage, sendMessage, drag } = await openMap(page, world, '/pages/drivingAgent/tmap');
  await sendMessage('INIT', initialPosition);
  await sendMessage('SET_CENTER_MARKER_TYPE', { type: 'DEPARTURE' });
  await expect(map.getByText('출발')).toBeVisible();
  await sendMessage('SET_MAP_DISABLE', true);
  await drag(0, 150);
  await sendMessage('SET_MAP_DISABLE', false);

  await drag(-120, 0);
  await expect
    .poll(() => lastMessage('DRAG_MAP'))
    .toMatchObject({
      address: {
        city_do: '서울특별시',
        gu_gun: '강남구',
        // The addresses of the district, the lot and the road.
        fullAddress: expect.stringMatching(/^[^,]+,[^,]+,서울 강남구 .+\d$/),
      },
    });
  const { position } = lastMessage('DRAG_MAP') as { position: typeof initialPosition };
  expect(position.longitude).toBeGreaterThan(initialPosition.longitude + 0.001);
  // The drag while the map was disabled has not moved it.
  expect(position.latitude).toBeCloseTo(initialPosition.latitude, 5);

  await sendMessage('SET_CENTER_MARKER_TYPE', { type: null });
  await sendMessage('ADD_MARKER', { ...initialPosition, type: 'ARRIVAL', label: '계산중..' });
  await sendMessage('ADD_MARKER', { ...initialPosition, type: 'ARRIVAL', label: '곧 도착' });
  await expect(map.getByText('곧 도착')).toBeVisible();
  await expect(map.getByText('계산중..')).toHaveCount(0);
  await sendMessage('REMOVE_MARKER', { type: 'ARRIVAL' });
  await expect(map.getByText(/도착|출발/)).toHaveCount(0);
});

test('the map of nearby places reports a tapped place and a drag, and keeps a distant place visible', async ({
  page,
  world,
  request,
}) => {
  needs('a browser', 'the map is a web page');
  const { map, lastMessage, sendMessage, drag } = await openMap(page, world, '/pages/find-service/tmap/');
  const reply = await request.get('/api/driver/gas-stations/filter2', {
    params: { searchMode: 'location', distance: 5, ...initialPosition },
    headers: { authorization: 'Bearer token-1001' },
  });
  const { data: serviceList } = await reply.json();
  const list = { serviceList, orderBy: 'distance', selectedService: '주유소' };
  await sendMessage('INIT', { ...initialPosition, ...list });
  const [nearest] = serviceList;
  // Only the marker of the place whose details are open shows a name.
  await sendMessage('OPEN_SERVICE_DETAIL', { selectedServiceId: nearest.gas_station_id });
  await map.getByText(nearest.name).click();
  await expect
    .poll(() => lastMessage('MARKER_CLICK'))
    .toMatchObject({
      id: nearest.gas_station_id,
      item: nearest,
      distance: `${Math.round(nearest.distance * 1000)}m`,
      isLocation: true,
    });

  await drag(-100, 60);
  await expect
    .poll(() => lastMessage('DRAG_MAP'))
    .toMatchObject({ isDrag: true, address: expect.stringMatching(/동$/) });
  await sendMessage('CLICK_RESEARCH_BUTTON', {});
  await expect.poll(() => lastMessage('CLOSE_RESEARCH_BUTTON')).toMatchObject({ isDrag: false, address: '' });

  // The app's sheet covers the window from about 460 points down. Without a smaller zoom, a place two kilometres to the
  // south would lie below the sheet.
  await sendMessage('INIT', {
    ...initialPosition,
    ...list,
    serviceList: [{ ...nearest, latitude: initialPosition.latitude - 0.018 }],
  });
  await expect.poll(async () => (await map.getByText(nearest.name).boundingBox())?.y).toBeLessThan(460);

  // Back from a search in another town, the app still has the places there.
  const distantList = { ...list, serviceList: [{ ...nearest, latitude: initialPosition.latitude - 1 }] };
  await sendMessage('CHANGE_SERVICE', distantList);
  await sendMessage('MY_CURRENT_LOCATION', { ...initialPosition, ...distantList });
  await sendMessage('CLICK_RESEARCH_BUTTON', {});
  await expect.poll(() => lastMessage('CLOSE_RESEARCH_BUTTON')).toMatchObject({ position: initialPosition });
});
