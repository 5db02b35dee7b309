import type { Page } from '@playwright/test';
import { closeSheet, expect, test } from './test';

const row = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const back = (page: Page) => page.evaluate(() => window.__platform?.back());
/** The route of the screen that was opened last, as the app has reported it to the trackers. */
const lastOpenedRoute = (page: Page) =>
  page.evaluate(() => window.__platform?.record.tracked.findLast(({ call }) => call === 'screenView')?.name);

const GRANTED = { CAMERA: 'granted', ALBUM: 'granted', LOCATION: 'granted' } as const;

test('the menu leads to every service, and shows points and coupons', async ({ page, world }) => {
  await world.enter({ as: 'minjun', to: 'gnb', phone: { permissions: GRANTED } });
  await expect(page.getByText('김민준님')).toBeVisible();
  await expect(page.getByText('2,300P')).toBeVisible();
  await expect(page.getByText('2장')).toBeVisible();
  for (const [name, route] of [
    ['김민준님', 'GNBUserProfile'],
    ['고객센터', 'CustomerCenterMenuListScreen'],
    ['설정', 'GNBSetting'],
    ['이용내역', 'DrivingAgentUsage'],
    ['포인트 2,300P', 'GNBPaymentPoint'],
    ['쿠폰 2장', 'GNBPaymentCouponList'],
    ['내차정보', 'GNBMyCarInfo'],
    ['내차목록', 'GNBMyCarList'],
    ['주행 기록', 'DrivingLogList'],
    ['지출 기록', 'ExpenditureLogList'],
    ['정비 항목', 'InspectionList'],
    ['AI수리견적', 'VehicleInspectMain'],
    ['방문세차', 'SponsoredServicesPromotion'],
    ['렌터카', 'OutLinkService'],
    ['주변 서비스 찾기', 'SearchNearbyServicScreen'],
    ['자동차 보험', 'VehicleInsurance'],
    ['차량폐차', 'SponsoredServicesPromotion'],
    ['콘텐츠', 'ContentsMain'],
  ]) {
    await row(page, name as string).click();
    await expect.poll(() => lastOpenedRoute(page), name).toBe(route);
    await back(page);
    await expect.poll(() => lastOpenedRoute(page), name).toBe('GNBTab');
  }
  // The coupons can change on the service's web pages, so the menu loads them again whenever the user comes back. Here
  // none is left by then, and the row has no number any more.
  await world.next({ path: '/api/newcar/v1/coupon/:id', body: { success: true, payload: [] } });
  await row(page, '고객센터').click();
  await expect.poll(() => lastOpenedRoute(page)).toBe('CustomerCenterMenuListScreen');
  await back(page);
  await expect(row(page, '쿠폰')).toBeVisible();
  for (const name of ['신차구매', '대리호출']) {
    await tab(page, '더보기').click();
    await row(page, name).click();
    await expect(tab(page, name)).toHaveAttribute('aria-selected', 'true');
  }
});

test('a car linked to its maker has a wash service of its own', async ({ page, world }) => {
  await world.enter({ as: 'minjun', to: 'gnb' });
  await expect(page.getByText('김민준님')).toBeVisible();
  // Links the car, as the user could do on the car's page.
  await page.evaluate(() =>
    fetch('/api/driver/vehicle-connected/data', {
      method: 'POST',
      headers: {
        'content-type': 'application/json',
        authorization: `Bearer ${JSON.parse(localStorage.accessToken)}`,
      },
      body: JSON.stringify({ vehicleId: 2001 }),
    }),
  );
  await page.reload();
  await tab(page, '더보기').click();
  await expect(page.getByText('2,300P')).toBeVisible();
  await row(page, '방문세차').click();
  await expect.poll(() => lastOpenedRoute(page)).toBe('OutLinkService');
});

test('a signed-in user is not asked to sign in when the profile cannot be read', async ({ page, world }) => {
  await world.next({ path: '/api/auth/auth/profile', status: 500, times: 99 });
  await world.enter({ as: 'minjun', to: 'gnb' });
  await row(page, '회원님 프로필을 불러오지 못했어요').click();
  await expect(page.getByRole('button', { name: '로그아웃' })).toBeVisible();
  expect(await lastOpenedRoute(page)).toBe('GNBUserProfile');
});

test('a signed-out user is asked to sign in only where an account is needed', async ({ page, world }) => {
  await world.enter({ to: 'gnb' });
  await expect(page.getByText('로그인을 해주세요')).toBeVisible();
  await expect(page.getByText('결제관리')).toHaveCount(0);

  await row(page, 'AI수리견적').click();
  await expect(page.getByText('로그인하고 AI 견적 받아보세요')).toBeVisible();
  await closeSheet(page);
  await row(page, '지출 기록').click();
  await expect(page.getByText('로그인하고 내 차 관리 시작하세요')).toBeVisible();
  // Our analytics also record what signed-out users tap, with an empty account id.
  const lastAnalyticsRecord = async () =>
    (await world.calls()).findLast(({ path }) => path.endsWith('/log/data'))?.body;
  await expect.poll(lastAnalyticsRecord).toMatchObject({ object_name: 'menu_spent', account_id: '' });
  await closeSheet(page);

  await row(page, '자동차 보험').click();
  await expect.poll(() => lastOpenedRoute(page)).toBe('VehicleInsurance');
  await back(page);
  await row(page, '로그인을 해주세요').click();
  await expect.poll(() => lastOpenedRoute(page)).toBe('LoginSelectType');
});

test('without a car or a permission, the menu tells what is missing', async ({ page, world }) => {
  await world.enter({ as: 'seoyeon', to: 'gnb', phone: { permissions: { LOCATION: 'blocked' } } });
  await expect(page.getByText('이서연님')).toBeVisible();
  // No points, no coupons: nothing stands beside the words.
  await expect(row(page, '포인트')).toBeVisible();
  await expect(row(page, '쿠폰')).toBeVisible();
  await row(page, '내차정보').click();
  await expect(page.getByText('차량 등록 후 이용해 주세요')).toBeVisible();
  await closeSheet(page);
  await row(page, '주변 서비스 찾기').click();
  await page.getByRole('button', { name: '지금 설정하기' }).click();
  expect(await page.evaluate(() => window.__platform?.record.opened)).toEqual(['app-settings:']);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(await lastOpenedRoute(page)).toBe('GNBTab');
});

test('a press on the open tab scrolls its page back to the top', async ({ page, world }) => {
  await world.enter({ as: 'minjun' });
  await tab(page, '더보기').click();
  const userName = page.getByText('김민준님');
  await row(page, '콘텐츠').scrollIntoViewIfNeeded();
  await expect(userName).not.toBeInViewport();
  await tab(page, '더보기').click();
  await expect(userName).toBeInViewport();
});
