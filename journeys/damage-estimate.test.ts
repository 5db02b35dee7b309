import type { Page } from '@playwright/test';
import { expect, needs, tapTwice, test } from './test';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().tap();
const takePhoto = async (page: Page, instruction: string) => {
  await expect(page.getByText(instruction, { exact: true })).toBeVisible();
  await press(page, '촬영하기');
  await press(page, '사진 사용하기');
};
const API = '/api/driver/vehicle-inspect';

test('the user photographs a damaged car, sends a failed photo again, replaces one, and gets the report', async ({
  page,
  world,
}) => {
  needs('a browser', 'the camera takes photos');
  const phoneState = { permissions: { CAMERA: 'granted', ALBUM: 'granted' } } as const;
  await world.open('VehicleInspectInputCarInfo', undefined, { as: 'minjun', phone: phoneState });
  await page.getByRole('button', { name: /^브랜드/ }).tap();
  await press(page, 'BMW');
  // The local back end refuses plates that end with 0000.
  await page.getByLabel('차량번호').fill('12가0000');
  await page.getByLabel('소유주명').fill('김민준');
  await press(page, '차량 확인하기');
  await expect(page.getByText('검진이 불가능한 차량입니다')).toBeVisible();
  await page.getByLabel('차량번호').fill('12가1234');
  await press(page, '차량 확인하기');

  await page.getByRole('checkbox', { name: '전방', exact: true }).tap();
  await press(page, '검진 부위 선택하기');
  await press(page, '촬영 시작하기');
  await world.next({ path: `${API}/:id`, method: 'POST', status: 400 });
  await takePhoto(page, '전방을 촬영해주세요');
  await takePhoto(page, '전방 클로즈업 촬영해주세요');
  await takePhoto(page, '전방우측을 촬영해주세요');
  await takePhoto(page, '전방좌측을 촬영해주세요');

  const submit = page.getByRole('button', { name: '제출하기' });
  await expect(submit).toBeDisabled();
  await press(page, '전방 사진 다시 올리기');
  await expect(submit).toBeEnabled();
  // With a double tap, the second tap falls on the button to take a new photo.
  await tapTwice(page, '전방좌측 사진 삭제', () => expect(submit).toBeDisabled());
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, '전방좌측 촬영하기');
  // Here it falls on the button that opens the album.
  let hasOpenedAlbum = false;
  page.once('filechooser', () => {
    hasOpenedAlbum = true;
  });
  await press(page, '촬영하기');
  const album = page.getByRole('button', { name: '앨범에서 선택하기' });
  await tapTwice(page, '다시 촬영하기', () => expect(album).toBeVisible());
  expect(hasOpenedAlbum).toBe(false);
  await takePhoto(page, '전방좌측을 촬영해주세요');
  await world.next({ path: `${API}/:id/images`, method: 'POST', delayMs: 1000 });
  await press(page, '제출하기');
  // Until the photos are handed in, the back key does nothing: a user who left would have to take them all again.
  await page.evaluate(() => window.__platform?.back());
  await expect(page.getByText('리포트가 만들어지고 있어요')).toBeVisible();
  const submittedImages = (await world.calls()).find(({ path }) => path.endsWith('/images'))?.body as Record<
    string,
    unknown
  >[];
  expect(submittedImages.map(({ imagePosition, isMainImage }) => [imagePosition, isMainImage])).toEqual([
    ['front', true],
    ['front', false],
    ['frontRight', true],
    ['frontLeft', true],
  ]);

  await press(page, '내역보기');
  await expect(page.getByRole('button', { name: /12가1234/ })).toContainText('분석중');
  // The user leaves the list open and returns when a message says that the report is ready.
  await page.evaluate(() => window.__platform?.background());
  await world.clock({ advanceSeconds: 60 });
  await page.evaluate(() => window.__platform?.foreground());
  await expect(page.getByRole('button', { name: /12가1234/ })).toContainText('분석완료');
  await page.evaluate(() => window.__platform?.back());
  await expect(page.getByRole('tab', { name: '내차관리' })).toBeVisible();
  await world.open('VehicleInspectHistory', undefined, { as: 'minjun' });
  await page.getByRole('button', { name: /12가1234/ }).tap();
  // The report shows how long the repair will take, and the user's own photos.
  await expect(page.getByText('3시간 30분')).toBeVisible();
  await expect(page.locator('img[src*="/files/service/"]')).not.toHaveCount(0);
  await press(page, '닫기');
  await page.getByRole('radio', { name: '5점' }).tap();
  await page.getByRole('checkbox', { name: '기타' }).tap();
  await page.getByLabel('의견').fill('빨라요');
  await press(page, '평가 보내기');
  await expect(page.getByRole('tab', { name: '내차관리' })).toBeVisible();
});

test('a report or history that fails to load shows an error, not a price or an empty list', async ({ page, world }) => {
  await world.next({ path: `${API}/summary/:id`, status: 400 });
  await world.open('VehicleInspectSummary', { estimationId: 'e-1004' }, { as: 'minjun' });
  await expect(page.getByText('리포트를 불러오지 못했어요')).toBeVisible();
  await expect(page.getByText('예상 수리 금액')).toHaveCount(0);
  await press(page, '다시 시도');
  await expect(page.getByText('1,370,160원')).toBeVisible();
  await world.next({ path: `${API}/history/**`, status: 400 });
  await world.open('VehicleInspectHistory', undefined, { as: 'minjun' });
  await expect(page.getByText('이용 내역을 불러오지 못했어요')).toBeVisible();
});
