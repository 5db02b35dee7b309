import type { Page } from '@playwright/test';
import { expect, followLinks, needs, photo, test } from './test';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().tap();
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

async function openProfile(page: Page) {
  await tab(page, '더보기').tap();
  await press(page, '김민준님');
  await expect(page.getByText('minjun@kavrin.test')).toBeVisible();
}

test('the user changes picture, phone, address, job and driving years; after a failed save they are still in the form', async ({
  page,
  world,
}) => {
  await world.enter({ as: 'minjun' });
  await openProfile(page);

  await press(page, '프로필 사진 변경');
  const chooser = page.waitForEvent('filechooser');
  await press(page, '앨범에서 선택하기');
  await (await chooser).setFiles(photo('me.png'));

  await press(page, '휴대폰 번호 변경');
  // The user's own data would show no change.
  await followLinks(page, '문자로 인증하기', '한도윤');
  await expect(page.getByText('1991년 03월 14일')).toBeVisible();

  await press(page, '우편번호');
  const search = page.getByLabel('주소 검색어');
  await expect(search).toBeFocused();
  await world.next({ path: '/api/juso', status: 400 });
  await search.fill('판교역로 235');
  await search.press('Enter');
  await press(page, '다시 시도');
  await page.getByText('경기도 성남시 분당구 판교역로 235 (삼평동)').tap();
  await page.getByLabel('나머지 주소').fill('7층');

  await press(page, '직업, 회사원');
  await press(page, '전문직');
  // The field takes digits only, also when a text is pasted.
  await page.getByLabel('운전경력').fill('');
  await page.keyboard.insertText('1a3');

  await world.next({ path: '/api/auth/auth/profile', method: 'POST', drop: true });
  await press(page, '저장');
  await expect(page.getByText('프로필 수정 실패')).toBeVisible();
  await press(page, '확인');
  await world.next({ path: '/api/auth/auth/profile', method: 'POST', hang: true });
  await press(page, '저장');
  await expect(page.getByRole('button', { name: '저장' })).toBeDisabled();
  await world.release();
  await expect(tab(page, '더보기')).toBeVisible();

  await page.reload();
  await openProfile(page);
  for (const text of ['010-3456-7890', '1991년 03월 14일', '경기도 성남시 분당구 판교역로 235 (삼평동)', '전문직'])
    await expect(page.getByText(text)).toBeVisible();
  await expect(page.getByLabel('나머지 주소')).toHaveValue('7층');
  await expect(page.getByLabel('운전경력')).toHaveValue('13');
  await expect(page.locator('img[src*="/uploads/"]').last()).toBeVisible();
  const saveCalls = (await world.calls()).filter(
    ({ method, path }) => method === 'POST' && path.endsWith('/auth/profile'),
  );
  // The profile does not show these fields.
  expect(saveCalls.at(-1)?.body).toMatchObject({
    gender: '01',
    'address[postcode]': '13494',
    'address[city]': '분당구',
  });
});

/** Fills the tabs with 민준's data, and signs him out. */
async function signOut(page: Page) {
  await tab(page, '내차관리').tap();
  await expect(page.getByText('123가4567')).toBeVisible();
  await openProfile(page);
  await press(page, '로그아웃');
  await expect(page.getByText('로그아웃 하시겠습니까?')).toBeVisible();
  await press(page, '로그아웃');
}

test('after a sign-out and a restart the user is still signed out', async ({ page, world }) => {
  await world.enter({ as: 'minjun' });
  await signOut(page);
  for (const _ of ['signed out', 'started again']) {
    await tab(page, '더보기').tap();
    await expect(page.getByText('로그인을 해주세요')).toBeVisible();
    await tab(page, '내차관리').tap();
    await expect(page.getByText('차량 등록하고 손쉽게 내 차 관리하세요.')).toBeVisible();
    await page.reload();
  }
});

test('the next user sees no data of the first', async ({ page, world }) => {
  needs('a browser', 'it watches every text that appears');
  await world.enter({ as: 'minjun' });
  await signOut(page);
  // The next user's data are slow, so that data left behind by the first would show until they come.
  await world.next({ path: '/api/auth/auth/profile', delayMs: 1500 });
  await world.next({ path: '/api/driver/**', times: 9, delayMs: 1500 });
  await page.evaluate(() => {
    const shownNames = new Set<string>();
    const collectNames = () => {
      const text = document.body.textContent;
      for (const name of ['김민준', 'minjun', '123가4567', '이서연']) if (text.includes(name)) shownNames.add(name);
      Object.assign(window, { shownNames: [...shownNames] });
    };
    new MutationObserver(collectNames).observe(document.body, { childList: true, subtree: true, characterData: true });
    collectNames();
  });
  await tab(page, '더보기').tap();
  await press(page, '로그인을 해주세요');
  await press(page, '이메일로 로그인');
  await page.getByRole('textbox', { name: '이메일' }).fill('seoyeon@kavrin.test');
  await page.getByLabel('비밀번호', { exact: true }).fill('seoyeon1234');
  await press(page, '로그인');
  await press(page, '이서연님');
  await expect(page.getByText('seoyeon@kavrin.test')).toBeVisible();
  expect(await page.evaluate(() => (window as unknown as { shownNames: string[] }).shownNames)).toEqual(['이서연']);
});
