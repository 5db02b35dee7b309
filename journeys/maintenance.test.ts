import type { Page } from '@playwright/test';
import { expect, needs, test } from './test';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().tap();
const item = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });

test('a high odometer reading makes more items due', async ({ page, world }) => {
  await world.enter({ as: 'minjun', to: 'carManage' });
  await expect(item(page, '소모품 관리')).toHaveText('소모품 관리1');
  await page.getByRole('button', { name: /km$/ }).tap();
  for (const key of ['9', '9', '0', '0', '0']) await press(page, key);
  await press(page, '기록하기');
  await expect(page.getByText('주행거리를 기록했어요')).toBeVisible();
  await page.evaluate(() => window.__platform?.back());
  await expect(item(page, '소모품 관리')).not.toHaveText('소모품 관리1');

  await item(page, '소모품 관리').tap();
  await page.getByRole('radio', { name: /^교체 필요/ }).tap();
  // The engine oil was due 56,264 km ago.
  await expect(item(page, '엔진오일')).toContainText('-56,264km 남음');
});

test('the cycle of an item is changed, also after a save that failed', async ({ page, world }) => {
  await world.open('InspectionList', { vehicleId: 2001 }, { as: 'minjun' });
  await item(page, '엔진오일').tap();
  await press(page, '수정');
  const distance = page.getByLabel('정비 주기 1');
  await distance.fill('99999999');
  await expect(distance).toHaveValue('9,999,999');
  await world.next({ path: '/api/platform/v2/vehicle/:id/inspection-item/:item', method: 'PUT', status: 500 });
  await press(page, '수정하기');
  await press(page, '확인');
  await expect(distance).toHaveValue('9,999,999');
  await press(page, '수정하기');
  await expect(page.getByText('정비 항목을 수정했어요')).toBeVisible();
  await expect(item(page, '엔진오일')).toContainText('9,999,999km');
});

test('an item of the user’s own is added and deleted, and the back key leads to none of the forms', async ({
  page,
  world,
}) => {
  await world.enter({ as: 'minjun', to: 'inspection/detail/2001/40005' });
  // The server sends 325 days.
  await expect(page.getByText('11개월 남았어요')).toBeVisible();
  await press(page, '수정');
  await press(page, '수정하기');
  await expect(page.getByText('정비 항목을 수정했어요')).toBeVisible();
  await press(page, '새로운 항목 추가하기');
  await page.getByLabel('정비 항목', { exact: true }).fill('점화 플러그');
  await page.getByLabel('정비 주기 1').tap();
  // When the field for the distance is full, the focus moves on to the months.
  await page.keyboard.type('999999912');
  await press(page, '추가하기');
  await expect(page.getByText('새로운 정비 항목을 추가했어요')).toBeVisible();
  await expect(item(page, '점화 플러그')).toContainText(/9,999,999km.*12개월 마다/);
  await item(page, '점화 플러그').tap();
  await press(page, '수정');
  await press(page, '삭제');
  await world.next({ path: '/api/platform/v2/vehicle/:id/inspection-item', method: 'GET', hang: true });
  await press(page, '전체 삭제');
  await expect(page.getByText('정비 항목을 삭제했어요')).toBeVisible();
  await expect(item(page, '점화 플러그')).toHaveCount(0);
  await world.release();
  await expect(item(page, '엔진오일')).toBeVisible();
  await page.evaluate(() => window.__platform?.back());
  await expect(page.getByRole('tab', { name: '내차관리' })).toBeVisible();
});

test('a section that fails to load shows an error of its own, not 0 won', async ({ page, world }) => {
  await world.next({ path: '/api/vehicle/v2/vehicle/:id/expenditure-log/amount', status: 400, times: 9 });
  await world.next({ path: '/api/platform/v2/vehicle/:id/inspection-item', status: 400, times: 1 });
  await world.enter({ as: 'minjun', to: 'carManage' });
  await expect(page.getByText('이번달 지출을 불러오지 못했어요.')).toBeVisible();
  await expect(page.getByText('0원', { exact: true })).toHaveCount(0);
  await item(page, '정비 항목을 불러오지 못했어요').tap();
  await expect(page.getByText('소모품 교체가')).toBeVisible();
});

test('the tab counts the automatically recorded payments, and no longer suggests to turn them on', async ({
  page,
  world,
}) => {
  needs('Android', 'iPhones do not show apps the notices of others');
  await world.enter({ as: 'sejin', to: 'carManage', phone: { hasNoticeAccess: true } });
  await expect(page.getByText('누적 주행거리')).toBeVisible();
  await expect(page.getByText('편리한 자동 기록')).toHaveCount(0);
  const text = '[Web발신]\n신한카드(1234)승인 윤*진\n47,300원(일시불)12/23 08:55\n새롬에너지 누적812,300원';
  await page.evaluate((notice) => window.__platform?.notice({ text: notice }), text);
  await expect(page.getByText('1건 자동 기록 중')).toBeVisible();
});

test('after a drive to another province, the tab shows that province’s fuel price', async ({ page, world }) => {
  const phone = { permissions: { LOCATION: 'granted' }, position: { latitude: 36.35, longitude: 127.38 } } as const;
  await world.enter({ as: 'minjun', to: 'carManage', phone });
  await expect(page.getByText('대전광역시 평균가')).toBeVisible();
  await page.evaluate(() => window.__platform?.set({ position: { latitude: 37.39, longitude: 127.11 } }));
  await world.clock({ advanceSeconds: 3600 });
  await page.evaluate(() => window.__platform?.foreground());
  await expect(page.getByText('경기도 평균가')).toBeVisible();
});
