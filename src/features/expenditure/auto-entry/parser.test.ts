import { parseExpenditureLogData } from './parser';
import { REFUEL_PAYMENT_KEYWORD } from './stationNames';

const RECEIVED_AT = new Date('2026-12-24T18:21:00+09:00');
const summarize = (body: string, received = RECEIVED_AT) => {
  const parsed = parseExpenditureLogData(body, received);
  if (!parsed) return null;
  const { expenditureType, amount, shopName, paymentType, expenditureDate, isCancel } = parsed;
  return [expenditureType, amount, shopName, paymentType, expenditureDate, ...(isCancel ? ['cancelled'] : [])].join(
    ' ',
  );
};

test.each([
  [
    '[Web발신]\n신한카드(1234)승인 김*준\n62,000원(일시불)12/24 18:20\n가온주유소 누적1,204,500원',
    'REFUEL 62000 가온주유소 신한 2026/12/24 18:20',
  ],
  [
    '삼성카드 승인 50,000원 일시불 12/24 09:05 에스에이치에스(주)GS칼텍스',
    'REFUEL 50000 에스에이치에스(주)GS칼텍스 삼성 2026/12/24 09:05',
  ],
  [
    'NH카드7*5*승인\n김*준\n38,000원 체크\n12/24 18:20\nnh-oil한들 NH-OIL',
    'REFUEL 38000 nh-oil한들 NH 2026/12/24 18:20',
  ],
  ['[KB국민카드] 김*준님 12/24 18:20 ₩71,300 해동(통영) 사용', 'REFUEL 71300 해동(통영) KB 2026/12/24 18:20'],
  ['BC카드 12/24 18:20 승인 41,000원 이 - 조은에너지2호점', 'REFUEL 41000 이 - 조은에너지2호점 BC 2026/12/24 18:20'],
  ['카카오페이 결제완료 436,000원 12/23 11:02 티스테이션마포', 'REPAIR 436000 티스테이션마포 페이 2026/12/23 11:02'],
  ['우리카드 승인 4,000원 12/24 18:20 (주)파킹클라우드', 'PARKING 4000 (주)파킹클라우드 우리 2026/12/24 18:20'],
  ['하나카드 12/24 18:20 12,000원 반짝손세차', 'WASHING 12000 반짝손세차 하나 2026/12/24 18:20'],
  ['신한카드 승인 41,300원 12/24 18:20 SK가스강남충전소', 'REFUEL 41300 SK가스강남충전소 신한 2026/12/24 18:20'],
  ['삼성카드 승인 38,000원 12/24 18:20 E1성남충전소', 'REFUEL 38000 E1성남충전소 삼성 2026/12/24 18:20'],
  ['삼성카드 승인 62,000원 12/24 18:20 SK네트웍스(주)', 'REFUEL 62000 SK네트웍스(주) 삼성 2026/12/24 18:20'],
  // With two shops and two companies in a text, the order in the tables of `keywords.ts` decides: fuel comes before
  // tyres there, and 현대 before 롯데.
  ['롯데카드 12/24 18:20 9,000원 타이어뱅크 옆 현대오일뱅크', 'REFUEL 9000 현대오일뱅크 현대 2026/12/24 18:20'],
  [
    '신한카드 승인취소 김*준 62,000원 12/24 18:20 가온주유소',
    'REFUEL 62000 가온주유소 신한 2026/12/24 18:20 cancelled',
  ],
  [
    '우리체크 취소 62,000원 12/24 18:20 가온주유소 계좌로 입금',
    'REFUEL 62000 가온주유소 우리 2026/12/24 18:20 cancelled',
  ],
  // Approvals as further issuers write them: the amount's and the shop's place differ.
  [
    '현대카드 ZERO 승인\n김*준\n62,000원 일시불\n12/24 18:20\n가온주유소\n누적1,204,500원',
    'REFUEL 62000 가온주유소 현대 2026/12/24 18:20',
  ],
  [
    '가온주유소\n62,000원 승인\n김*준 롯데1*2*\n일시불 12/24 18:20\n누적1,204,500원',
    'REFUEL 62000 가온주유소 롯데 2026/12/24 18:20',
  ],
  [
    '[카카오뱅크]\n김*준(1234)\n12/24 18:20\n4,000원\n강남공영주차장',
    'PARKING 4000 강남공영주차장 카카오뱅크 2026/12/24 18:20',
  ],
  [
    'IBK카드 승인 김*준 12,000원 12/24 18:20 반짝손세차 잔여한도2,000,000원',
    'WASHING 12000 반짝손세차 IBK 2026/12/24 18:20',
  ],
  ['MG체크카드 12/24 18:20 출금 9,000원 잔액81,000원 반짝손세차', 'WASHING 9000 반짝손세차 MG 2026/12/24 18:20'],
  // The card's total is neither the amount nor a saving ("적금").
  [
    '신한카드 승인 김*준 62,000원 12/24 18:20 가온주유소 누적결제금액 1,204,500원',
    'REFUEL 62000 가온주유소 신한 2026/12/24 18:20',
  ],
  [
    '하나카드 승인 62,000원 일시불 12/24 18:20 가온주유소 누적금액 1,204,500원',
    'REFUEL 62000 가온주유소 하나 2026/12/24 18:20',
  ],
  ...['이번달 결제', '다음달 결제', '이번달 결제금액', '1월 결제금액', '결제예정금액'].map((total) => [
    `[KB국민카드] 62,000원 승인 홍*동님 일시불 12/24 18:20 가온주유소 ${total} 1,204,500원`,
    'REFUEL 62000 가온주유소 KB 2026/12/24 18:20',
  ]),
  [
    '우리카드 승인 홍*동님 45,000원 일시불 12/24 18:20 강남손세차 결제예정금액 812,300원',
    'WASHING 45000 강남손세차 우리 2026/12/24 18:20',
  ],
  [
    '하나카드 승인 62,000원 12/24 18:20 가온주유소 이용대금은 01/14 출금될 예정입니다',
    'REFUEL 62000 가온주유소 하나 2026/12/24 18:20',
  ],
  [
    '신한카드 승인 홍*동 62,000원 일시불 12/24 18:20 가온주유소 결제예정일 01/14',
    'REFUEL 62000 가온주유소 신한 2026/12/24 18:20',
  ],
  // The same words may name the payment itself.
  [
    '우리은행 12/24 18:20 잔액 900,000원 1월 결제 110,000원 강남주차장',
    'PARKING 110000 강남주차장 우리 2026/12/24 18:20',
  ],
  ['카카오페이 3개월 정기주차 월 110,000원 결제', 'PARKING 110000 정기주차 페이 2026/12/24 18:21'],
  ['신한은행 출금 안내 62,000원 가온주유소', 'REFUEL 62000 가온주유소 신한 2026/12/24 18:21'],
  // An instalment counts with its whole price.
  [
    '신한카드 승인 홍*동 480,000원(3개월 무이자) 12/24 18:20 한국타이어 월 160,000원 결제',
    'REPAIR 480000 한국타이어 신한 2026/12/24 18:20',
  ],
  [
    '삼성1234승인 김*준 480,000원 03개월 12/24 18:20 티스테이션마포 누적900,000원',
    'REPAIR 480000 티스테이션마포 삼성 2026/12/24 18:20',
  ],
  // Other amounts come first.
  ['신한카드 3,000원 할인! 승인 57,000원 12/24 18:20 가온주유소', 'REFUEL 57000 가온주유소 신한 2026/12/24 18:20'],
  ['우리은행 잔액 900,000원 출금 62,000원 12/24 18:20 가온주유소', 'REFUEL 62000 가온주유소 우리 2026/12/24 18:20'],
  ['KB국민카드 57,000원 결제 3,000원 할인 12/24 18:20 가온주유소', 'REFUEL 57000 가온주유소 KB 2026/12/24 18:20'],
  ['하나카드 승인 62,000원 12/24 18:20 가온주유소 취소문의 1544-0000', 'REFUEL 62000 가온주유소 하나 2026/12/24 18:20'],
  [
    '현대카드 승인취소 150,000원 12/24 18:25 가온셀프주유소',
    'REFUEL 150000 가온셀프주유소 현대 2026/12/24 18:25 cancelled',
  ],
  [
    '우리카드 승인 62,000원 12/24 18:20 가온주유소 우리페이로 결제하면 3,000원 할인',
    'REFUEL 62000 가온주유소 우리 2026/12/24 18:20',
  ],
  ['[KB국민카드] 12/24 18:20 62,000원 가온주유소 사용, 620원 적립', 'REFUEL 62000 가온주유소 KB 2026/12/24 18:20'],
  // What a notice says below the payment is about other ones.
  ...[
    '결제오류 문의 1588-0000',
    '본인 아닐 시 이용정지 요청 1800-0000',
    '분실신고/사용정지 1544-0000',
    '승인되지 않은 거래는 신고하세요',
    '승인정지 신청 1588-0000',
    '결제 오류 발생 시 1588-0000',
    '결제가 되지 않으면 1588-0000',
    '승인되지 않았을 경우 문의',
  ].map((advice) => [
    `우리카드 승인 62,000원 12/24 18:20 가온주유소 ${advice}`,
    'REFUEL 62000 가온주유소 우리 2026/12/24 18:20',
  ]),
  // Without a valid date, the time of the notice counts.
  ['토스뱅크 체크카드 3,000원 결제 페이 주차', 'PARKING 3000 주차 페이 2026/12/24 18:21'],
  ['현대카드 승인 3,000원 13/45 99:99 주차', 'PARKING 3000 주차 현대 2026/12/24 18:21'],
])('a payment is recognised in %j', (body, expected) => expect(summarize(body)).toBe(expected));

test.each([
  ['12/31 23:59', '2027-01-01T00:03:00+09:00', '2026/12/31 23:59'],
  ['01/01 00:02', '2027-01-01T00:03:00+09:00', '2027/01/01 00:02'],
  // The phone's clock is behind.
  ['12/25 00:01', '2026-12-24T23:58:00+09:00', '2026/12/25 00:01'],
  ['01/01 00:00', '2026-12-31T23:59:57+09:00', '2027/01/01 00:00'],
  ['12/31 23:50', '2026-12-31T23:51:00+09:00', '2026/12/31 23:50'],
])('a payment of %s, which has no year, is read on %s as one of %s', (date, receivedAt, expectedDate) =>
  expect(summarize(`신한카드 승인 62,000원 ${date} 가온주유소`, new Date(receivedAt))).toContain(expectedDate),
);

test.each([
  ['a refusal', '신한카드 승인거절 62,000원 12/24 18:20 가온주유소 한도초과'],
  ['a payment not allowed', '신한카드 승인불가 62,000원 12/24 18:20 가온주유소'],
  ['a payment that was not approved', '신한카드 62,000원 12/24 18:20 가온주유소 승인되지 않았습니다'],
  ['a payment with an error', '카카오페이 결제 오류 4,000원 12/24 18:20 주차'],
  ['an error after the amount', '카카오페이 4,000원 12/24 18:20 주차 결제 오류'],
  ['a payment with a blocked card', '삼성카드 승인정지 62,000원 12/24 18:20 가온주유소'],
  ['an unapproved payment', '현대카드 미승인 62,000원 12/24 18:20 가온주유소'],
  ['a payment without the money', '우리체크 잔액부족 62,000원 12/24 18:20 가온주유소'],
  ['a payment beyond the limit', '삼성카드 한도초과 62,000원 12/24 18:20 가온주유소'],
  ['the day of a bill', '신한카드 결제예정일 01/14 1,204,500원 자동차 할부'],
  ['a bill still to come', '현대카드 12/25 결제예정금액 1,204,500원 자동차 할부'],
  ['a payment that failed', '카카오페이 결제 실패 4,000원 주차'],
  ['a salary', '농협 입금 3,200,000원 12/24 09:00 한빛오토 입출금통장 잔액 4,100,000원'],
  ['an advertisement', '(광고) 삼성카드로 주유소에서 10,000원 할인 받으세요'],
  ['an offer', '삼성카드로 가온주유소에서 50,000원 이상 결제하면 캐시백'],
  ['the renewal of an insurance', '현대해상 자동차보험이 곧 끝나요. 684,000원에 갱신해 보세요'],
  ['savings', '카카오뱅크 26주적금 12주차 성공! 12,000원이 저축되었어요'],
  ['savings taken from the account', '카카오뱅크 26주적금 12주차 12,000원 출금'],
  ['a loan', '하나은행 자동차대출 월 382,000원부터, 한도를 확인해 보세요'],
  ['a tax bill', '카카오페이 자동차세 143,000원을 12/31까지 납부하세요'],
  ['a card bill', '신한카드 12/25 결제일 안내 1,204,500원 자동차보험 포함'],
  ['last month’s use before a bill', '[삼성카드] 12월 사용금액 302,000원, 결제예정금액 1,204,500원 (자동차보험 포함)'],
  ['a card bill to come', '[신한카드] 12월 이용대금 382,000원이 12/28 출금될 예정입니다. (자동차할부 포함)'],
  ['the notice of a card bill', '[신한카드] 12월 이용대금 382,000원 12/28 출금 안내입니다. (자동차할부 포함)'],
  ['points earned', '현대오일뱅크 보너스카드 12/24 18:20 620원 적립 (사용 가능 12,300원)'],
  ['a price alert', 'KB차차차 오늘의 최저가 가온주유소 휘발유 1,589원'],
  ['no amount', '신한카드 승인 12/24 18:20 가온주유소'],
  ['an amount apart from its unit', '신한카드 승인 62,000 원 12/24 18:20 가온주유소'],
  ['an amount without digits', '신한카드 승인 ,원 가온주유소'],
  ['no payment company', '62,000원 12/24 18:20 가온주유소'],
  ['an empty text', ''],
  // Other companies, whose names contain words of fuel companies.
  ['a canteen', '신한카드 승인 7,500원 12/24 12:10 현대그린푸드'],
  ['a limited company', '신한카드 승인 31,000원 12/24 12:10 유한회사평화식당'],
  ['a hotel', '삼성카드 승인 131,000원 12/24 12:10 STAY STATION'],
  ['a toll', '우리카드 승인 3,200원 12/24 12:10 한국도로공사'],
  ['a gas bill', '농협 출금 48,210원 12/24 서울도시가스'],
  ['a market', 'KB국민카드 23,400원 12/24 12:10 태양마트'],
])('%s is no expense of the car', (_what, body) => expect(summarize(body)).toBeNull());

test('each of the 899 station names is recognised as fuel', () => {
  // None has been lost from the list.
  expect(new Set(REFUEL_PAYMENT_KEYWORD).size).toBe(899);
  const unrecognisedNames = REFUEL_PAYMENT_KEYWORD.filter(
    (name) => !summarize(`신한카드 승인 1,000원 12/24 18:20 ${name}`)?.startsWith('REFUEL 1000 '),
  );
  expect(unrecognisedNames).toEqual([]);
});
