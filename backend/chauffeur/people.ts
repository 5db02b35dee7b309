import type { ServiceHistoryRecord } from '@/api/rest/payment.types';
import type { DrivingAgentCallStatus } from '@/core/drivingAgentCall.types';
import { addPerson } from '../addPerson';
import { koreanDay } from '../day';
import { now, type World } from '../world';
import type { Rider, StoredCall } from './stored';
import { fareOf, type SpotName, spot, timeText } from './trips';

/** Adds a person who can call a driver: with two cards, 12,000 points and three coupons: one is for long rides, one starts later. */
function addRider(world: World, name: string, description: string, accountNm: string, rider: Partial<Rider> = {}) {
  const { payment, chauffeur } = world;
  const { id: accountId } = addPerson(world, name, description, { accountNm, phone: '010-5510-2468' });
  chauffeur.riders.push({
    accountId,
    uid: `da-${accountId}`,
    authKey: `chauffeur-key-${accountId}`,
    expiredCount: 0,
    ...rider,
  });
  payment.cards.push(
    { accountId, cardUid: `card-${accountId}-1`, cardName: '신한카드', cardNumber: '4518-****-****-7731' },
    // Some card numbers have only 15 digits.
    { accountId, cardUid: `card-${accountId}-2`, cardName: '현대카드', cardNumber: '3791-****-****-402' },
  );
  payment.points[accountId] = 12_000;
  const coupon = {
    accountId,
    start_date: koreanDay(now(world), -10),
    expire_date: koreanDay(now(world), 20),
    coupon_status: 'N',
    service_type: 'DA',
  };
  payment.coupons.push(
    { ...coupon, coupon_id: `${name}-3000`, coupon_name: '대리호출 3,000원 할인', amt: 3000, restriction_amt: 0 },
    { ...coupon, coupon_id: `${name}-5000`, coupon_name: '장거리 5,000원 할인', amt: 5000, restriction_amt: 25_000 },
    {
      ...coupon,
      coupon_id: `${name}-10000`,
      coupon_name: '새달맞이 대리호출 10,000원 할인',
      amt: 10_000,
      restriction_amt: 0,
      start_date: koreanDay(now(world), 15),
      expire_date: koreanDay(now(world), 45),
    },
  );
  return accountId;
}

const PAST_TRIPS: [from: SpotName, to: SpotName, metres: number][] = [
  ['논현골목 족발', '잠실호수마을아파트', 6900],
  ['교대면옥', '잠실호수마을아파트', 8400],
  ['방이동 먹자골목', '잠실호수마을아파트', 2300],
  ['청담소반', '', 18_300],
  ['판교역 이자카야 하루', '잠실호수마을아파트', 17_200],
];
/** The statuses of the past calls, in turn. */
const END_STATUSES: DrivingAgentCallStatus[] = [
  'COMPLETE',
  'COMPLETE',
  'CANCEL_CALL',
  'COMPLETE',
  'COMPLETE',
  'CANCEL',
  'COMPLETE',
];

function pastCall(world: World, accountId: number, index: number): StoredCall {
  const [from, to, distance] = PAST_TRIPS[index % PAST_TRIPS.length] as (typeof PAST_TRIPS)[number];
  const status = END_STATUSES[index % END_STATUSES.length] as DrivingAgentCallStatus;
  // A call every six days, the latest one two days ago.
  const start = now(world).getTime() - (index * 6 + 2) * 24 * 3_600_000;
  const timeAfter = (minutes: number) => timeText(new Date(start + minutes * 60_000));
  const discountAmount = index % 3 === 0 ? 3000 : 0;
  return {
    accountId,
    callId: `call-${accountId}-${index}`,
    status,
    cardId: `card-${accountId}-1`,
    cardName: '신한',
    distance,
    totalAmount: fareOf(distance),
    discountAmount,
    paymentAmount: fareOf(distance) - discountAmount,
    startLocation: spot(from),
    stopLocations: index % 4 === 1 ? [spot('가온타워')] : [],
    endLocation: spot(to),
    createdAt: timeAfter(0),
    ...(status === 'COMPLETE' ? { completedAt: timeAfter(38), paidAt: timeAfter(38) } : { canceledAt: timeAfter(4) }),
  };
}

/** Rides from before the present chauffeur service. The app lists them on a screen of their own. */
const EARLIER_RIDES: Partial<ServiceHistoryRecord>[] = [
  {
    status_code: '완료',
    date: '2024.05.18',
    week: '토',
    time: '23:40',
    distance: 12_345,
    pay_amt: 18_000,
    coupon_amt: 2000,
  },
  {
    status_code: '취소',
    date: '2024.04.02',
    week: '화',
    time: '22:15',
    distance: 0,
    pay_amt: 0,
    cancel_reason: '고객 요청',
  },
  {
    status_code: '완료',
    date: '2024.03.09',
    week: '토',
    time: '00:20',
    distance: 7410,
    pay_amt: 17_000,
    pay_id: '[삭제된 카드]',
  },
];

/** People in every state in which the chauffeur service meets them: the texts describe them on `/__world/people`. */
export function chauffeurPeople(world: World) {
  addRider(world, 'jihoon', '카드 두 장, 12,000포인트, 쿠폰 세 장 중 한 장은 보름 뒤부터: 기사가 곧 옴', '강지훈');
  addRider(world, 'areum', '같은 형편: 기사는 아래 단추로만 움직임', '조아름', { movesByHand: true });
  addPerson(world, 'yejun', '약관 동의 전, 카드도 없음', { accountNm: '임예준', phone: '010-4821-9034' });
  addPerson(world, 'soyul', '약관 동의 전, 휴대폰 번호가 없음', { accountNm: '노소율' });
  const id = addRider(world, 'dain', '이용 내역 43건', '유다인');
  world.chauffeur.calls.push(...Array.from({ length: 43 }, (_, index) => pastCall(world, id, index)));
  world.chauffeur.earlierRides.push(
    ...EARLIER_RIDES.map((record, index) => ({
      accountId: id,
      order_id: 900 - index,
      call_id: String(4100 - index),
      date: '',
      week: '',
      time: '',
      status_code: '',
      start_address: '서울 강남구 학동로 70',
      dest_address: '서울 송파구 올림픽로 140',
      pay_amt: 0,
      pay_id: '[신한]',
      ...record,
    })),
  );
}
