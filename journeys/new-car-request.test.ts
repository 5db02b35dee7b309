import type { Page } from '@playwright/test';
import { expect, tapTwice, test } from './test';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().tap();
const choose = (page: Page, name: string | RegExp) => page.getByRole('radio', { name }).tap();
const expectText = (page: Page, text: string | RegExp) => expect(page.getByText(text).last()).toBeVisible();

const CONSULTING_PATH = '/api/newcar/v2/consulting/request/DOMESTIC';

test('a request for a domestic car with options keeps its input after a failure, and is stored once @main-road', async ({
  page,
  world,
}) => {
  await world.open(
    'NewCarPurchaseSelectBrand',
    { requestType: 'consulting', contractType: 'buying' },
    { as: 'minjun' },
  );
  await expectText(page, '국산차 구매시, 신차패키지 무료 제공');
  await press(page, '현대');
  await expectText(page, '특별한 혜택이 도착했어요!');
  await press(page, '혜택받고 계속 진행');
  await press(page, /^아이오닉 5/);

  await press(page, /차량가 미정/);
  await expectText(page, '해당 모델은 세부 모델 확인만 가능합니다.');
  await press(page, /롱레인지 프레스티지/);
  await choose(page, '크리스탈 화이트');
  await press(page, '다음');

  const selectedOptions = page.getByRole('checkbox', { checked: true });
  await page.getByRole('checkbox', { name: /^빌트인 캠/ }).tap();
  // 빌트인 캠 needs 내비게이션 패키지, which the app adds to the selection.
  await expectText(page, '필수 옵션 선택 안내');
  await page.getByRole('checkbox', { name: /^주차 보조 패키지/ }).tap();
  await expectText(page, '‘빌트인 캠’ 옵션과 중복 선택 할 수 없어 제외되었습니다');
  await expect(selectedOptions).toHaveText([/^내비게이션 패키지/, /^주차 보조 패키지/]);
  await press(page, '다음');

  const sendButton = page.getByRole('button', { name: '상담 받아보기' });
  await press(page, /^할부기간/);
  await choose(page, '36개월');
  await press(page, /^선납금/);
  await choose(page, /^30%/);
  await press(page, /^인수정보/);
  await press(page, '서울특별시');
  await press(page, '마포구');
  await choose(page, '1개월 이내');
  await page.getByPlaceholder(/딜러에게 궁금한 점/).fill('주말에 전화 주세요.');
  await expect(sendButton).toBeDisabled();
  await page.getByRole('checkbox', { name: '약관 전체동의' }).tap();

  await world.next({ path: CONSULTING_PATH, status: 500 });
  await sendButton.tap();
  await expectText(page, '네트워크 오류가 발생했습니다');
  // The back key does nothing here: only the button leads back to the form.
  await page.evaluate(() => window.__platform?.back());
  await press(page, '다시 시도하기');
  await expect(page.getByPlaceholder(/딜러에게 궁금한 점/)).toHaveValue('주말에 전화 주세요.');
  await sendButton.tap();
  await expectText(page, '상담 신청이 완료되었습니다');

  const acceptedPosts = (await world.calls()).filter(({ path, status }) => path === CONSULTING_PATH && status === 200);
  expect(acceptedPosts.map(({ body }) => body)).toMatchObject([
    {
      option_list: ['내비게이션 패키지', '주차 보조 패키지'],
      warranty_percent: 30,
      contract_period: 36,
      hope_acceptance_region: '서울특별시 마포구',
      add_request: '주말에 전화 주세요.',
    },
  ]);
  await press(page, '상담내역으로 이동하기');
  await expectText(page, '바로상담 - 할부');
  await page.evaluate(() => window.__platform?.back());
  await expectText(page, '신차구매');
});

test('what was chosen for a car stays after a correction, and what no longer fits is named', async ({
  page,
  world,
}) => {
  const back = () => page.evaluate(() => window.__platform?.back());
  const selectedOptions = page.getByRole('checkbox', { checked: true });
  const question = page.getByPlaceholder(/딜러에게 궁금한 점/);
  await world.open('NewCarPurchaseSelectBrand', { requestType: 'consulting' }, { as: 'minjun' });
  await press(page, '현대');
  await press(page, /^아이오닉 5/);
  await press(page, /롱레인지 프레스티지/);
  await choose(page, '크리스탈 화이트');
  await choose(page, '브라운');
  await press(page, '다음');
  await page.getByRole('checkbox', { name: /^파노라마 선루프/ }).tap();
  await press(page, '다음');
  await press(page, /^인수정보/);
  await press(page, '세종특별자치시');
  await choose(page, '일시불');
  await expect(page.getByRole('button', { name: /^인수정보/ })).toHaveText('세종특별자치시');
  await question.fill('주말에 전화 주세요.');

  // Another colour.
  await back();
  await back();
  await choose(page, '미드나잇 블랙');
  await press(page, '다음');
  await expect(selectedOptions).toHaveText([/^파노라마 선루프/]);
  // The same grade again, then another one.
  await back();
  await back();
  await press(page, /롱레인지 프레스티지/);
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(2);
  await back();
  await press(page, /롱레인지 익스클루시브/);
  await expectText(page, '외장 색상을 다시 선택해주세요');
  await expect(page.getByRole('radio', { name: '브라운' })).toBeChecked();
  await choose(page, '크리스탈 화이트');
  await press(page, '다음');
  await expectText(page, /‘파노라마 선루프’ 옵션은 세부모델이 바뀌어 제외되었습니다/);
  await expect(selectedOptions).toHaveText([/^옵션 없음/]);
  await press(page, '다음');
  await expect(question).toHaveValue('주말에 전화 주세요.');

  // Another model, whose dealer must not get the question about the first one.
  for (let step = 0; step < 4; step += 1) await back();
  await press(page, /^투싼/);
  await press(page, /하이브리드 인스퍼레이션/);
  await choose(page, '크리스탈 화이트');
  await press(page, '다음');
  await press(page, '다음');
  await expect(question).toHaveValue('');
  await expect(page.getByRole('button', { name: /^인수정보/ })).toHaveText('세종특별자치시');
});

test('a request from a car’s page keeps its answers while the buyer looks at the car again, until it is sent', async ({
  page,
  world,
}) => {
  const car = { brandId: 67, modelId: 6702, gradeId: 670_201 };
  const back = () => page.evaluate(() => window.__platform?.back());
  const question = page.getByPlaceholder(/딜러에게 궁금한 점/);
  await world.open('CarGradeDetail', car, { as: 'minjun' });
  await press(page, '상담 신청');
  await page.getByRole('radio', { name: '미정' }).first().tap();
  await press(page, '다음');
  await choose(page, '일시불');
  await press(page, /^인수정보/);
  await press(page, '세종특별자치시');
  await choose(page, '1개월 이내');
  await question.fill('주말에 전화 주세요.');
  await back();
  await back();

  await press(page, '상담 신청');
  await press(page, '다음');
  await expect(page.getByRole('button', { name: /^인수정보/ })).toHaveText('세종특별자치시');
  await expect(question).toHaveValue('주말에 전화 주세요.');
  await page.getByRole('checkbox', { name: '약관 전체동의' }).tap();
  await press(page, '상담 받아보기');
  await expectText(page, '상담 신청이 완료되었습니다');

  await back();
  await page.evaluate((params) => window.__app?.push('CarGradeDetail', params), car);
  await press(page, '상담 신청');
  await expectText(page, '외장');
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
});

test('the close button leads from a later step back to the screen that opened the request', async ({ page, world }) => {
  await world.open('DomesticCarRetailEvent', undefined, { as: 'minjun' });
  await press(page, '국산차 구매상담 받기');
  await press(page, '기아');
  await press(page, /^모닝/);
  await press(page, /1.0 프레스티지/);
  await expectText(page, '외장');
  await press(page, '닫기');
  await expectText(page, '상담 신청을 중단할까요?');
  await press(page, '취소');
  await press(page, '닫기');
  await press(page, '확인');
  await expectText(page, '이제 국산차 구매도\n카브린에서 결정하세요');
});

test('the second tap of a double tap does not change the request', async ({ page, world }) => {
  await world.open(
    'NewCarChoiceColor',
    {
      requestType: 'consulting',
      selectedBrand: { brand_id: 1, brand_name: '현대', brand_img_path: '', is_domestic: true },
      selectedModel: { model_id: 509, model_name: '아이오닉 5', model_img_path: '', min_car_price: 0 },
      selectedGrade: {
        grade_id: 50_902,
        grade_name: '롱레인지 프레스티지',
        year: 2026,
        price: 50_000_000,
        fuel_type: '전기',
      },
    },
    { as: 'haeun' },
  );
  await choose(page, '크리스탈 화이트');
  // At the end of the page, other colours come into the place of the tapped one when the field below them disappears.
  await choose(page, '직접입력');
  const field = page.getByPlaceholder('내장 색상명 입력');
  await field.hover();
  await page.mouse.wheel(0, 1000);
  await tapTwice(page, '베이지', () => expect(field).toHaveCount(0), 'radio');
  await expect(page.getByRole('radio', { name: '베이지', exact: true })).toBeChecked();
  await press(page, '다음');

  // An option that brings another one says so in a note above the list. A second tap would remove it again.
  await tapTwice(page, /^빌트인 캠/, () => expect(page.getByRole('alert')).toBeVisible(), 'checkbox');
  // Behind the open price panel there are options.
  await press(page, '가격 상세 보기');
  const openPanel = page.getByRole('button', { name: '가격 상세 접기' });
  await tapTwice(page, '가격 상세 접기', () => expect(openPanel).toHaveCount(0));
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText([/^내비게이션 패키지/, /^빌트인 캠/]);
  await press(page, '다음');

  // The link for another SMS comes into the place of the button for the first one.
  await page.getByPlaceholder('휴대폰 번호 입력').fill('01099998888');
  await tapTwice(page, '인증 요청', () => expect(page.getByText('재요청')).toBeVisible());

  // The districts of Gyeonggi come into the place of the province, because those of Seoul above it disappear.
  await press(page, /^인수정보/);
  await press(page, '서울특별시');
  const district = page.getByRole('button', { name: '마포구' });
  await expect(district).toBeVisible();
  await tapTwice(page, '경기도', () => expect(district).toHaveCount(0));
  await expect(page.getByRole('button', { name: '광명시' })).toBeVisible();
  await press(page, '광명시');
  await expect(page.getByRole('button', { name: /^인수정보/ })).toHaveText('경기도 광명시');
  expect(await world.sms()).toHaveLength(1);
});

test('a double tap that loads the brands again does not choose one of them', async ({ page, world }) => {
  await world.next({ path: '/api/newcar/v2/car/brand', status: 400 });
  await world.open('NewCarPurchaseSelectBrand', { requestType: 'consulting' }, { as: 'minjun' });
  const brand = page.getByRole('button', { name: 'BMW' });
  const showBrands = async () => {
    // The reply is shown by a timer.
    await page.clock.runFor(10);
    await expect(brand).toBeVisible({ timeout: 50 });
  };
  await tapTwice(page, '다시 시도', () => expect(showBrands).toPass());
  await brand.tap();
  await expect(page.getByText('5시리즈 (G60)')).toBeVisible();
});
