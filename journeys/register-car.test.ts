import type { Page } from '@playwright/test';
import { expect, test } from './test';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();

async function typePlate(page: Page, plate: string) {
  await page.getByPlaceholder('123가1234').fill(plate);
  await press(page, '등록하기');
}
async function lookUp(page: Page, owner: string) {
  await page.getByPlaceholder('개인 소유자명을 입력해주세요').fill(owner);
  await press(page, '조회하기');
}

test('a first car is registered by plate and owner, and the app asks for its first reading', async ({
  page,
  world,
}) => {
  await world.start({ name: 'newaccount' });
  await world.open('CarRegistMain', undefined, { as: 'seoyeon' });
  await press(page, '차량 등록하기');

  await page.getByPlaceholder('123가1234').fill('12a3456');
  await expect(page.getByText('차량번호를 다시 확인해주세요')).toBeVisible();
  await expect(page.getByRole('button', { name: '등록하기' })).toBeDisabled();
  await typePlate(page, '12가3456');

  await lookUp(page, '홍길동');
  const mismatch = page.getByText('일치하지 않는 소유자명이에요. 다시 한 번 확인해주세요.');
  await expect(mismatch).toBeVisible();
  await page.getByPlaceholder('개인 소유자명을 입력해주세요').fill('홍길');
  await expect(mismatch).toBeHidden();

  await lookUp(page, '이서연');
  await expect(page.getByText('1,998cc')).toBeVisible();
  await expect(page.getByText('2021년식')).toBeVisible();
  await press(page, '내 차 관리 시작하기');
  await expect(page.getByText('누적 주행거리를\n입력해보세요!')).toBeVisible();
  // A tap above the sheet closes it, once it has slid in.
  await page.clock.runFor(300);
  await page.mouse.click(195, 100);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('12가3456')).toBeVisible();
});

test('a first reading is recorded for a further car @main-road', async ({ page, world }) => {
  await world.open('CarRegistMain', undefined, { as: 'minjun' });
  await press(page, '차량 등록하기');
  await typePlate(page, '34나5678');
  await lookUp(page, '김민준');
  await press(page, '내 차 관리 시작하기');
  await press(page, '기록하기');
  for (const key of '120') await press(page, key);
  await press(page, '기록하기');
  await expect
    .poll(async () => (await world.calls()).filter(({ method }) => method === 'POST').map(({ path }) => path))
    // The new car's id: the user's older cars are 2001 and 2002.
    .toContain('/api/platform/v2/vehicle/2003/driving-log');
});

test('a car that the user has already is refused without a look-up in the registry', async ({ page, world }) => {
  await world.open('CarRegistMain', undefined, { as: 'minjun' });
  await press(page, '차량 등록하기');
  await typePlate(page, '123가4567');
  await lookUp(page, '김민준');
  await expect(page.getByText('이미 등록된 차량입니다')).toBeVisible();
  expect((await world.calls()).filter(({ path }) => path.endsWith('/used-vehicles'))).toEqual([]);
});

test('a car is registered by hand, after a search for its brand', async ({ page, world }) => {
  await world.open('CarRegistMain', undefined, { as: 'minjun' });
  await page.getByText('정보를 직접 입력할게요!').tap();
  await page.getByRole('button', { name: /^브랜드/ }).tap();
  await page.getByRole('textbox').fill('BM');
  await page.getByRole('button', { name: 'BMW' }).tap();
  for (const [field, row] of [
    ['차량 모델', 'i4'],
    ['세부 모델', 'eDrive40 M 스포츠'],
    ['연료 타입', '전기'],
  ] as const) {
    await page.getByRole('button', { name: new RegExp(`^${field}`) }).tap();
    await page.getByText(row, { exact: true }).tap();
  }
  await press(page, '등록하기');
  await page.getByPlaceholder('123가1234').fill('77버7777');
  await page.getByRole('dialog').getByRole('button', { name: '등록하기' }).tap();
  await expect(page.getByText('BMW i4')).toBeVisible();
});
