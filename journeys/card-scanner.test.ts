import type { Page } from '@playwright/test';
import { expect, needs, test } from './test';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();
const phoneRecord = (page: Page) => page.evaluate(() => window.__platform?.record);
/** The user changes the permission in the phone's settings and returns to the app. */
const returnFromSettings = (page: Page, permission: 'denied' | 'granted') =>
  page.evaluate((CAMERA) => {
    window.__platform?.set({ permissions: { CAMERA } });
    window.__platform?.background();
    window.__platform?.foreground();
  }, permission);

test('the scanner waits for the camera permission, shows where to hold the card, offers help after a while, and reads the card', async ({
  page,
  world,
}) => {
  needs('a browser', 'the camera sees a card');
  const phone = { permissions: { CAMERA: 'denied' } } as const;
  await world.open('AutomationOcr', { isPermissionGranted: false }, { as: 'minjun', phone });
  const torch = page.getByRole('switch', { name: '손전등' });
  await torch.tap();
  await expect(torch).toBeChecked();
  await press(page, '허용하기');
  expect(await phoneRecord(page)).toMatchObject({ torch: 'off', opened: ['app-settings:'] });
  await returnFromSettings(page, 'denied');
  await expect(page.getByText('카메라 권한을 허용해 주세요')).toBeVisible();
  await returnFromSettings(page, 'granted');
  await expect(page.getByText('카드를 사각형 안에 맞춰주세요')).toBeVisible();
  expect(await phoneRecord(page)).toMatchObject({ torch: 'on' });

  const topOf = async (name: string) => (await page.getByRole('button', { name }).boundingBox())?.y;
  // The button lies below the frame for the card: the notch, the part above the frame, the frame itself and a gap.
  await expect.poll(() => topOf('세로형 카드')).toBe(47 + 164 + 203 + 32);
  await press(page, '세로형 카드');
  await expect.poll(() => topOf('가로형 카드')).toBe(47 + 164 + 320 + 32);

  // After half a minute without a card the texts offer help, after a whole one a dialog asks how to go on.
  await world.clock({ advanceSeconds: 31 });
  await expect(page.getByText('인식이 잘 안되나요? 직접 입력도 가능해요')).toBeVisible();
  await expect(page.getByText('인식이 어려울 수 있어요')).toBeVisible();
  await world.clock({ advanceSeconds: 30 });
  await press(page, '다시 시도');
  await expect(page.getByText('카드 정보를 자동으로 인식합니다')).toBeVisible();

  await page.evaluate(() => window.__platform?.text('KAVRIN CARD\n1234 5678 9012 3456\nVALID THRU 12/27'));
  // The scanner has closed, and the form has opened.
  await expect(torch).toBeHidden();
  expect(await phoneRecord(page)).toMatchObject({ torch: 'off' });
  expect(page.url()).not.toMatch(/1234|5678/);
});

test('on a phone without a camera the user can still type the card', async ({ page, world }) => {
  needs('a browser', 'only there a phone can be without a camera');
  await world.open('AutomationOcr', { isPermissionGranted: true }, { as: 'minjun', phone: { hasCamera: false } });
  await expect(page.getByText('카메라를 사용할 수 없어요')).toBeVisible();
  await press(page, '직접 입력하기');
  await expect(page.getByText('카메라를 사용할 수 없어요')).toBeHidden();
});
