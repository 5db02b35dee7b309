import { addPerson } from '../addPerson';
import { koreanDay } from '../day';
import { now, type World } from '../world';
import type { StoredCard, StoredCoupon, StoredPoints } from './stored';

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

const CARDS: [name: string, number: string][] = [
  ['신한카드', '4518-****-****-2204'],
  ['KB국민카드', '5570-****-****-9031'],
  // Some card numbers have only 15 digits.
  ['현대카드', '3791-****-****-118'],
  ['BC카드', '9410-****-****-6672'],
  ['하나카드', '7021-****-****-5508'],
];
const cardsOf = (accountId: number, count: number): StoredCard[] =>
  CARDS.slice(0, count).map(([cardName, cardNumber], index) => ({
    accountId,
    cardUid: `card-${accountId}-${index + 1}`,
    cardName,
    cardNumber,
  }));

/** `status` is the service's code for what `reason` says in words. */
type HistoryEntry = [daysAgo: number, amount: number, status: string, reason: string, service?: string];
const HISTORY: HistoryEntry[] = [
  [2, -1500, 'U', '포인트 사용', 'DA'],
  [5, 10_000, 'S', '12월 출석 이벤트'],
  [26, 3200, 'UC', '포인트 사용 취소', 'DA'],
  [27, -3200, 'U', '포인트 사용', 'DA'],
  [48, -700, 'E', '유효기간 만료'],
  [89, 5000, 'MS', '고객센터 지급'],
  [130, 8000, 'S', '친구 초대'],
  [250, 2500, 'S', '가입 축하 포인트'],
];

type Coupon = Pick<StoredCoupon, 'coupon_name' | 'amt' | 'restriction_amt' | 'service_type' | 'memo'> & {
  daysLeft: number;
  isUsed?: true;
};
const COUPONS: Coupon[] = [
  { coupon_name: '대리호출 3,000원 할인', amt: 3000, restriction_amt: 0, service_type: 'DA', daysLeft: 0 },
  {
    coupon_name: '연말 모임 대리호출 15,000원 할인',
    amt: 15_000,
    restriction_amt: 10_000,
    service_type: 'DA',
    memo: '대리호출에서만 쓸 수 있어요.\n12월 31일까지 호출한 건에만 쓸 수 있어요.',
    daysLeft: 6,
  },
  { coupon_name: '첫 세차 쿠폰', amt: 5000, restriction_amt: 25_000, service_type: 'ALL', daysLeft: 40 },
  { coupon_name: '여름맞이 쿠폰', amt: 2000, restriction_amt: 0, service_type: 'ALL', daysLeft: 12, isUsed: true },
];

/** People who pay: one has everything to choose from, one as many cards as an account may hold, one none yet. */
export function paymentPeople(world: World) {
  const { payment } = world;
  const time = now(world).getTime();
  const { id } = addPerson(world, 'sujin', '카드 두 장, 20,000포인트, 쿠폰 네 장 중 한 장은 사용함', {
    accountNm: '윤수진',
    birthday: '1991-09-30',
    phone: '010-3344-5566',
  });
  payment.cards.push(...cardsOf(id, 2));
  payment.points[id] = 20_000;
  payment.pointHistory.push(
    ...HISTORY.map(
      ([daysAgo, amount, point_status, reason, service_gbn = 'ETC']): StoredPoints => ({
        accountId: id,
        at: new Date(time - daysAgo * DAY),
        amount,
        point_status,
        reason,
        service_gbn,
      }),
    ),
  );
  payment.expiringPoints.push(
    { accountId: id, at: new Date(time + 5 * HOUR), balance: 300 },
    { accountId: id, at: new Date(time + 12.5 * DAY), balance: 2000 },
  );
  payment.coupons.push(
    ...COUPONS.map(
      ({ daysLeft, isUsed, ...coupon }, index): StoredCoupon => ({
        accountId: id,
        coupon_id: `SUJIN${index + 1}`,
        start_date: koreanDay(now(world), -20),
        expire_date: koreanDay(now(world), daysLeft),
        coupon_status: isUsed ? 'Y' : 'N',
        ...coupon,
      }),
    ),
  );

  const cardCollector = addPerson(world, 'taeho', '카드를 다섯 장 모두 등록함', {
    accountNm: '장태호',
    birthday: '1979-01-05',
  });
  payment.cards.push(...cardsOf(cardCollector.id, 5));
  // All three consents that the registration of a card asks for.
  for (const agreementId of [1, 2, 3])
    payment.consents.push({
      accountId: cardCollector.id,
      agreementId,
      agreedAt: new Date(time - 90 * DAY).toISOString(),
    });

  const firstCard = { accountNm: '문보라', birthday: '1994-06-17' };
  payment.accountsWithoutAgreements.push(
    addPerson(world, 'bora', '카드가 없고, 동의할 카드 약관도 없음', firstCard).id,
  );
}
