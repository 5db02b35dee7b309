import type { Page } from '@playwright/test';
import { idFor } from '../backend/worlds';
import { closeSheet, expect, test } from './test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string | RegExp) => button(page, name).tap();
async function record(page: Page, mileage: string) {
  for (const digit of mileage) await press(page, digit);
  await press(page, '기록하기');
}
/** The sheet that comes after a car's first reading. */
const repairInvitation = (page: Page) => page.getByText('최근 정비 기록을\n입력해 보세요!');

test('the user records a reading, corrects it, looks at one month and deletes it again', async ({ page, world }) => {
  await world.start({ name: 'owner', now: '2026-12-23T09:00:00+09:00' });
  await world.enter({ as: 'minjun', to: 'carManage' });
  await press(page, /^41,032/);
  for (const digit of '41') await press(page, digit);
  await expect(page.getByText('이전 기록인 41,032km보다 작게 입력할 수 없어요')).toBeVisible();
  await expect(button(page, '기록하기')).toBeDisabled();
  await record(page, '200');
  await expect(page.getByText('주행거리를 기록했어요')).toBeVisible();

  await press(page, /^168km.*41,200km/);
  await press(page, '지우기');
  await press(page, '5');
  await press(page, '수정하기');
  await expect(button(page, /^173km.*41,205km/)).toBeVisible();

  await press(page, '전체 기간');
  await page.getByRole('radio', { name: '1개월' }).tap();
  await expect(page.getByText('26. 12. 23')).toBeVisible();
  await expect(page.getByText('26. 11. 16')).toBeHidden();

  await press(page, /^173km.*41,205km/);
  await press(page, '삭제');
  await page.getByRole('dialog').getByRole('button', { name: '삭제' }).tap();
  await expect(page.getByText('26. 12. 23')).toBeHidden();
  await press(page, '뒤로 가기');
  await expect(button(page, /^41,032/)).toBeVisible();
});

test('every first reading of a car goes to the log of that car, and asks for the last repair', async ({
  page,
  world,
}) => {
  // The main car: after another car's first reading the app does not ask for repairs.
  const vehicleId = idFor('52오7318');
  await world.open('DrivingLogList', { vehicleId }, { as: 'sejin' });
  for (const mileage of ['500', '600']) {
    await press(page, '첫 기록 추가하기');
    await record(page, mileage);
    await expect(repairInvitation(page)).toBeVisible();
    await closeSheet(page);
    await press(page, new RegExp(`${mileage}km$`));
    await press(page, '삭제');
    await page.getByRole('dialog').getByRole('button', { name: '삭제' }).tap();
  }
  const postedPaths = (await world.calls()).filter(({ method }) => method === 'POST').map(({ path }) => path);
  expect(postedPaths.filter((path) => path.includes('driving-log'))).toEqual(
    Array(2).fill(`/api/platform/v2/vehicle/${vehicleId}/driving-log`),
  );
});

test('a log of 2,000 readings loads more pages while it is scrolled', async ({ page, world }) => {
  await world.open('DrivingLogList', { vehicleId: idFor('71바2580') }, { as: 'daon' });
  const rows = button(page, /km .*km$/);
  await expect(rows.first()).toBeVisible();
  await expect(async () => {
    // Only as far as the last row: the next page must load before the very end of the list is in sight.
    await rows.last().evaluate((row) => row.scrollIntoView({ block: 'end' }));
    const pages = (await world.calls()).filter(({ path }) => path.endsWith('/driving-log'));
    expect(pages.length).toBeGreaterThan(6);
  }).toPass();
});

test('after a lost connection the typed reading is still there to be sent again', async ({ page, world }) => {
  await world.open('DrivingLogList', { vehicleId: 2001 }, { as: 'minjun' });
  await press(page, '주행 기록 추가');
  await world.next({ path: '/api/platform/v2/vehicle/:id/driving-log', method: 'POST', drop: true });
  await record(page, '41500');
  await expect(page.getByText('오류가 발생했어요')).toBeVisible();
  await press(page, '확인');
  await expect(page.getByText('41,500km', { exact: true })).toBeVisible();
  await press(page, '기록하기');
  await expect(button(page, /41,500km$/)).toBeVisible();
});

test('if the log cannot be loaded after a new reading, it says so and does not look empty', async ({ page, world }) => {
  await world.open('DrivingLogList', { vehicleId: 2001 }, { as: 'minjun' });
  await press(page, '주행 기록 추가');
  // The new reading is held back meanwhile, so that only the log that loads after it fails.
  await world.next({ path: '/api/platform/v2/vehicle/:id/driving-log', method: 'POST', hang: true });
  await record(page, '41500');
  await expect(button(page, '기록하기').getByRole('progressbar')).toBeVisible();
  await world.next({ path: '/api/platform/v2/vehicle/:id/driving-log', method: 'GET', status: 400 });
  await world.release();
  await expect(page.getByText('주행 기록을 불러오지 못했어요')).toBeVisible();
  await press(page, '다시 시도');
  await expect(button(page, /41,500km$/)).toBeVisible();
});

test('without an account or a car the tab shows an example and leads to what is missing', async ({ page, world }) => {
  await world.start({ name: 'newaccount' });
  await world.enter({ to: 'carManage' });
  for (const name of ['누적 주행거리', /^100,000/, /^차량번호 등록/]) {
    await press(page, name);
    const signInSheet = page.getByText('로그인하고 내 차 관리 시작하세요');
    await expect(signInSheet).toBeVisible();
    await closeSheet(page);
  }
  await world.enter({ as: 'seoyeon', to: 'carManage' });
  await press(page, /^100,000/);
  await press(page, '차량 등록하기');
  await expect(button(page, /^100,000/)).not.toBeInViewport();
});
