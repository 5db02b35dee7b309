import type { Page } from '@playwright/test';
import { expect, followLinks, photo, test } from './test';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().tap();
const carRows = (page: Page) => page.getByRole('button', { name: /^(123가4567|68나9012)/ });
/** Opens the menu of a car, and waits: a sheet ignores taps while it slides in. */
const openMenu = async (page: Page, plate: string) => {
  await page.getByRole('button', { name: plate }).first().tap();
  await expect(page.getByText('취소', { exact: true })).toBeInViewport();
  await page.waitForTimeout(300);
};
const CAR = '/api/driver/vehicles/:id';
const writesTo = async (
  world: { calls: () => Promise<{ method: string; path: string; body?: unknown }[]> },
  path: string,
) => (await world.calls()).filter((call) => call.path === path && call.method !== 'GET');

test('the user changes the main car, and the other car’s nickname', async ({ page, world }) => {
  await world.open('GNBMyCarList', undefined, { as: 'minjun' });
  await openMenu(page, '68나9012');
  await press(page, '대표 차량으로 지정하기');
  await expect(carRows(page).first()).toContainText('68나9012');

  await openMenu(page, '123가4567');
  await press(page, '정보 수정하기');
  const name = page.getByLabel('차량 별명');
  await expect(name).toHaveValue('출퇴근용');
  await name.fill('주말에만');
  // The cars load again meanwhile: the typed nickname stays.
  await page.evaluate(() => window.__platform?.link('my-car-list'));
  await expect(page.getByText('차량 추가하기').last()).toBeVisible();
  await page.evaluate(() => window.__platform?.back());
  await expect(name).toHaveValue('주말에만');

  await world.next({ path: CAR, method: 'PATCH', status: 500 });
  await press(page, '저장');
  await expect(page.getByText('차량 정보 수정 실패')).toBeVisible();
  await press(page, '확인');
  await expect(name).toHaveValue('주말에만');
  await press(page, '저장');
  await expect(carRows(page).last()).toContainText('주말에만');
  await expect(carRows(page).first()).toContainText('쉐보레 트랙스 크로스오버');
});

test('the second car’s new photo and model are still there after a restart, and the first car is unchanged', async ({
  page,
  world,
}) => {
  await world.open('GNBMyCarList', undefined, { as: 'minjun' });
  await openMenu(page, '68나9012');
  await press(page, '정보 수정하기');
  await press(page, '이미지편집');
  const chooser = page.waitForEvent('filechooser');
  await press(page, '앨범에서 선택하기');
  await (await chooser).setFiles(photo('trip.png'));
  const save = page.getByRole('button', { name: '저장' }).last();
  await expect(save).toBeEnabled();

  const pick = async (from: string, to: string) => {
    await press(page, from);
    await page.getByRole('dialog').getByText(to, { exact: true }).tap();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  await pick('브랜드 쉐보레', '기아');
  await expect(save).toBeDisabled();
  await pick('차량 모델 직접 입력하기', 'EV6');
  await pick('세부 모델 직접 입력하기', '롱레인지 에어');
  await press(page, '저장');
  await expect(carRows(page).last()).toContainText('기아 EV6');

  await page.reload();
  await expect(carRows(page).first()).toContainText('출퇴근용현대 아반떼 (CN7)');
  await expect(carRows(page).last()).toContainText('기아 EV6롱레인지 에어');
  await expect(carRows(page).last().locator('img[src*="/uploads/"]')).toBeVisible();
  await openMenu(page, '68나9012');
  await press(page, '정보 수정하기');
  await pick('차량 모델 EV6', 'EV3');
});

test('after the main car is deleted the other one is the main car', async ({ page, world }) => {
  await world.open('GNBMyCarList', undefined, { as: 'minjun' });
  await openMenu(page, '123가4567');
  await press(page, '삭제');
  await expect(page.getByText('등록한 내 차를 삭제할까요?')).toBeVisible();
  await press(page, '삭제하기');
  await expect(carRows(page)).toHaveCount(1);
  await page.evaluate(() => window.__platform?.back());
  await page.getByRole('tab', { name: '내차관리' }).tap();
  await expect(page.getByText('68나9012')).toBeVisible();
});

test('a car is linked only when the user agrees on the maker’s page, and can be unlinked again', async ({
  page,
  world,
}) => {
  await world.open('GNBMyCarList', undefined, { as: 'minjun' });
  await openMenu(page, '123가4567');
  await press(page, '정보 수정하기');
  await page.getByRole('button', { name: /^커넥티드 서비스/ }).tap();
  const answerOnMakersPage = async (answer: string) => {
    await press(page, '연동 시작하기');
    await press(page, '시작하기');
    const bottomOfPage = async () => {
      const { y = 0, height = 0 } = (await page.locator('iframe').boundingBox()) ?? {};
      return y + height;
    };
    // Once the sheet has slid in, the page ends above the home bar, which is 34 points high.
    await expect.poll(bottomOfPage).toBeCloseTo(844 - 34);
    await followLinks(page, answer);
    await expect(page.locator('iframe')).toHaveCount(0);
  };
  const LINK = '/api/driver/vehicle-connected/data';
  await answerOnMakersPage('동의하지 않음');
  expect(await writesTo(world, LINK)).toEqual([]);
  await answerOnMakersPage('동의하고 계속하기');
  await expect(page.getByText('커넥티드 서비스를 연동했습니다!')).toBeVisible();
  expect(await writesTo(world, LINK)).toMatchObject([{ body: { vehicleId: 2001 } }]);

  await press(page, '설정');
  const mileageSwitch = page.getByRole('switch', { name: '누적 주행거리 표시' });
  const initialState = await mileageSwitch.getAttribute('aria-checked');
  await world.next({ path: '/api/driver/vehicle-connected/settings', status: 500 });
  await mileageSwitch.tap();
  await expect(page.getByText('오류가 발생했어요')).toBeVisible();
  await press(page, '확인');
  await expect(mileageSwitch).toHaveAttribute('aria-checked', initialState ?? '');
  await press(page, '연동 해지하기');
  await press(page, '해지하기');
  await expect(page.getByText('커넥티드 서비스 연동을 해지했어요!')).toBeVisible();
  await expect(page.getByRole('button', { name: '연동 시작하기' })).toBeVisible();
});

test('a user who closes the account says why and is signed out; if that fails, the user can try again', async ({
  page,
  world,
}) => {
  await world.enter({ as: 'minjun', to: 'gnb' });
  await press(page, '김민준님');
  await press(page, '회원탈퇴');
  await press(page, '서비스가 마음에 들지 않아요.');
  for (const [service, opinion] of [
    ['카브린대리', '배차가 늦어요'],
    ['차량관리', '느려요'],
  ] as const) {
    await page.getByRole('checkbox', { name: service }).tap();
    await page
      .getByRole('button', { name: /^의견, \(선택\)/ })
      .last()
      .tap();
    const field = page.getByLabel('의견', { exact: true });
    await field.fill(opinion);
    // A sheet ignores taps while it slides in.
    await page.waitForTimeout(300);
    await press(page, '저장');
    await expect(field).toHaveCount(0);
  }
  await press(page, '다음');
  await page.getByRole('checkbox').tap();
  await world.next({ path: '/api/auth/account/:id', method: 'DELETE', status: 500 });
  await press(page, '탈퇴하기');
  await expect(page.getByText('오류가 발생했어요')).toBeVisible();
  await press(page, '확인');
  await press(page, '탈퇴하기');
  await expect(page.getByText('회원 탈퇴가 완료되었어요.')).toBeVisible();
  expect((await writesTo(world, '/api/auth/account/1001')).at(-1)?.body).toEqual({
    // "서비스가 마음에 들지 않아요.", whose details are texts without an id.
    reasonId: 4,
    detailReasonId: 0,
    // In the order in which the screen lists the services.
    detailReason: '차량관리:느려요 | 카브린대리:배차가 늦어요',
  });
  await page.getByRole('tab', { name: '더보기' }).tap();
  await expect(page.getByText('로그인을 해주세요')).toBeVisible();
});
