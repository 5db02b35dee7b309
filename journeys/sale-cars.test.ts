import type { Page } from '@playwright/test';
import { expect, tapTwice, test } from './test';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().tap();
const see = (page: Page, text: string | RegExp) => expect(page.getByText(text).last()).toBeVisible();

const CONSULTING_PATH = '/api/newcar/v1/consulting/request';
/** Ids of models: two cars of the first are in stock, none of the second. */
const BMW_5_SERIES = 6702;
const KIA_CARNIVAL = 209;

test('a request for a car in stock keeps its input after a failure, and is stored once', async ({ page, world }) => {
  await world.open('NewCarImmediatelyCar', undefined, { as: 'minjun' });
  await press(page, /BMW 5시리즈/);
  await see(page, '총 2건');
  await press(page, /2026년형 520i ?외장색상/);
  const send = page.getByRole('button', { name: '상담 신청하기' });
  await page.getByRole('radio', { name: '만 26세 이상' }).tap();
  await page.getByRole('checkbox', { name: '필수 약관 전체동의' }).tap();
  await expect(send).toBeDisabled();
  await press(page, /^재직구분/);
  await page.getByRole('radio', { name: '개인사업자' }).tap();
  await press(page, '선택');
  await expect(send).toBeEnabled();

  await world.next({ path: CONSULTING_PATH, status: 500 });
  await send.tap();
  await see(page, '네트워크 오류가 발생했습니다');
  await press(page, '다시 시도하기');
  await expect(page.getByRole('button', { name: /^재직구분/ })).toHaveText('개인사업자');
  // The second tap comes while the first request is under way.
  await world.next({ path: CONSULTING_PATH, delayMs: 500 });
  await send.dblclick();
  await see(page, '상담 신청이 완료되었습니다');
  const acceptedCalls = (await world.calls()).filter(({ path, status }) => path === CONSULTING_PATH && status === 200);
  expect(acceptedCalls.map(({ body }) => body)).toMatchObject([
    {
      payment_type: 'LEASE_RENT',
      employment_type: '개인사업자',
      warranty_percent: '30',
      insurance_age: '만 26세 이상',
    },
  ]);
  await press(page, '상담내역 확인하기');
  await see(page, /즉시출고/);
});

test('each way of paying keeps its own sort order', async ({ page, world }) => {
  await world.open('NewCarImmediatelyCar', undefined, { as: 'minjun' });
  await page.getByRole('tab', { name: '할부 / 일시불' }).tap();
  await page.getByRole('button', { name: '정렬, 인기순' }).last().tap();
  await page.getByText('최저가순').tap();
  await see(page, '최저가순');
  const lastListCall = async () =>
    (await world.calls()).findLast(({ path }) => path === '/api/newcar/v1/saleCar/model');
  await expect.poll(async () => (await lastListCall())?.query).toMatchObject({ sort: 'sale_price,asc' });
  await page.getByRole('tab', { name: '장기렌트 / 리스' }).tap();
  await expect(page.getByRole('button', { name: '정렬, 인기순' })).toBeVisible();
});

test('the X of the request form leads back to the list of models', async ({ page, world }) => {
  await world.open('NewCarImmediatelyCar', undefined, { as: 'minjun' });
  await press(page, /기아 쏘렌토/);
  // The first car's details are open: folded, they leave room for the other cars.
  await press(page, '접기');
  await expect(page.getByText('외장색상')).toBeHidden();
  await page
    .getByRole('button', { name: /20\d\d년형/ })
    .first()
    .tap();
  await press(page, '닫기');
  await press(page, '확인');
  await see(page, '즉시출고');
  await expect(page.getByText('예상 납입금액')).toBeHidden();
});

test('the request form keeps its input while the buyer looks at the cars again, but not once it is given up', async ({
  page,
  world,
}) => {
  const employment = page.getByRole('button', { name: /^재직구분/ });
  await world.open(
    'NewCarImmediatelyCarDetail',
    { paymentType: 'LEASE_RENT', modelId: BMW_5_SERIES },
    { as: 'minjun' },
  );
  await press(page, /2026년형 520i ?외장색상/);
  await press(page, /^재직구분/);
  await page.getByRole('radio', { name: '개인사업자' }).tap();
  await press(page, '선택');
  await press(page, '뒤로 가기');
  await press(page, /2026년형 520i ?외장색상/);
  await expect(employment).toHaveText('개인사업자');
  await press(page, '닫기');
  await press(page, '확인');
  await page.evaluate(
    (modelId) => window.__app?.push('NewCarImmediatelyCarDetail', { paymentType: 'LEASE_RENT', modelId }),
    BMW_5_SERIES,
  );
  await press(page, /2026년형 520i ?외장색상/);
  await expect(employment).toHaveText('재직구분 선택');
});

test('a link of a campaign opens the cars of a model', async ({ page, world }) => {
  // These links use the number 2 for the BMW 5 series.
  await world.enter({ to: 'new-car/immediately/detail/INSTALLMENT_PAY_IN_FULL/2' });
  await see(page, '할부/일시불');
  await see(page, /2026년형 520i/);
});

test('when paying in full, a button types the price of the car', async ({ page, world }) => {
  const cars = { paymentType: 'INSTALLMENT_PAY_IN_FULL', modelId: BMW_5_SERIES } as const;
  await world.open('NewCarImmediatelyCarDetail', cars, { as: 'minjun' });
  await press(page, /2026년형 520i ?외장색상/);
  await page.getByRole('radio', { name: '일시불' }).tap();
  await page
    .getByText(/캐시백/)
    .last()
    .tap();
  await press(page, '차량금액 전액입력');
  await expect(page.getByPlaceholder('카드 결제금액 입력')).not.toHaveValue('');
});

test('the field for the code of an SMS takes the focus, but not from an amount that is being typed', async ({
  page,
  world,
}) => {
  const cars = { paymentType: 'INSTALLMENT_PAY_IN_FULL', modelId: BMW_5_SERIES } as const;
  await world.open('NewCarImmediatelyCarDetail', cars, { as: 'haeun' });
  await press(page, /2026년형 520i ?외장색상/);
  await page.getByRole('radio', { name: '할부' }).tap();
  const phone = page.getByPlaceholder('휴대폰 번호 입력');
  const code = page.getByPlaceholder('인증번호 6자리 입력');
  const amount = page.getByPlaceholder('할부 원금 입력');
  await phone.fill('01099998888');
  await world.next({ path: '/api/newcar/v1/sms/certification', hang: true });
  await press(page, '인증 요청');
  await amount.tap();
  await page.keyboard.type('10');
  await world.release();
  await expect(code).toBeVisible();
  await page.keyboard.type('00');
  await expect(amount).toHaveValue('1,000');

  await press(page, '뒤로 가기');
  await press(page, /2026년형 520i ?외장색상/);
  await phone.fill('01099998888');
  await press(page, '인증 요청');
  await expect(code).toBeFocused();
});

test('after a lost answer another amount is sent as another request', async ({ page, world }) => {
  const cars = { paymentType: 'INSTALLMENT_PAY_IN_FULL', modelId: BMW_5_SERIES } as const;
  await world.open('NewCarImmediatelyCarDetail', cars, { as: 'minjun' });
  await press(page, /2026년형 520i ?외장색상/);
  await press(page, /^재직구분/);
  await page.getByRole('radio', { name: '개인', exact: true }).tap();
  await press(page, '선택');
  await page.getByRole('radio', { name: '할부' }).tap();
  const amount = page.getByPlaceholder('할부 원금 입력');
  // In units of 10,000 won.
  await amount.fill('2000');
  await press(page, '할부 기간 선택');
  await page.getByRole('radio', { name: '36개월' }).tap();
  await press(page, '선택');
  await page.getByRole('checkbox', { name: '필수 약관 전체동의' }).tap();
  const send = page.getByRole('button', { name: '상담 신청하기' });

  // The server stores the request, but its answer gets lost.
  await world.next({ path: CONSULTING_PATH, drop: true, acts: true });
  await send.tap();
  await press(page, '다시 시도하기');
  await amount.fill('3000');
  await send.tap();
  await see(page, '상담 신청이 완료되었습니다');
  const postCalls = (await world.calls()).filter(({ path, method }) => path === CONSULTING_PATH && method === 'POST');
  expect(postCalls.map(({ body }) => body)).toMatchObject([
    { payment_type: 'INSTALLMENT', installment_original_price: 20_000_000 },
    { payment_type: 'INSTALLMENT', installment_original_price: 30_000_000 },
  ]);
  await press(page, '상담내역 확인하기');
  // The list may lag: the new request then comes a little later.
  await see(page, '5시리즈');
  await page.getByRole('button', { name: '내역 상세보기' }).first().tap();
  await press(page, '나의 신청 정보');
  await see(page, '할부 (36개월)');
});

test('a model without a car in stock says so', async ({ page, world }) => {
  await world.open('NewCarImmediatelyCarDetail', { paymentType: 'INSTALLMENT_PAY_IN_FULL', modelId: KIA_CARNIVAL });
  await see(page, '즉시 출고 가능한 차량이 없어요');
});

test('a double tap that folds a car at the end of the page does not request it', async ({ page, world }) => {
  await world.open(
    'NewCarImmediatelyCarDetail',
    { paymentType: 'INSTALLMENT_PAY_IN_FULL', modelId: BMW_5_SERIES },
    { as: 'minjun' },
  );
  const colour = page.getByText('외장색상');
  await colour.hover();
  await page.mouse.wheel(0, 1000);
  await tapTwice(page, '접기', () => expect(colour).toHaveCount(0));
  await press(page, '펼치기');
  await expect(colour).toBeVisible();
});
