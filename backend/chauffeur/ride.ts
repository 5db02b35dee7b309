import type { DriverRecord } from '@/core/drivingAgentCall.types';
import type { CallMessages } from '@/features/chauffeur/call/callMessages';
import { isLive } from '@/features/chauffeur/call/callStatus';
import { now, type World } from '../world';
import { sendToPhones } from './connections';
import type { StoredCall } from './stored';
import { timeText } from './trips';

/** After this many calls in a row for which no driver was found, the user has to wait. */
const EXPIRATION_LIMIT = 3;

const DRIVERS: DriverRecord[] = [
  { name: '오세진', phoneNumber: '010-7788-1200' },
  { name: '배정호', phoneNumber: '010-6613-0947' },
  { name: '서인철', phoneNumber: '010-9021-3358' },
];

const isPaying = ({ status, paidAt, paymentFailedAt }: StoredCall) =>
  status === 'COMPLETE' && !paidAt && !paymentFailedAt;

export function expirationsOf(world: World, accountId: number) {
  const expirationCount = world.chauffeur.riders.find((one) => one.accountId === accountId)?.expiredCount ?? 0;
  return { expirationCount, isOverExpirationLimit: expirationCount >= EXPIRATION_LIMIT };
}

export function setExpirations(world: World, accountId: number, count: number) {
  const rider = world.chauffeur.riders.find((one) => one.accountId === accountId);
  if (rider) rider.expiredCount = count;
}

/** The account's open call: under way, unpaid, or without a driver while the user is asked whether to call again. */
export const openCall = (world: World, accountId: number) =>
  world.chauffeur.calls.find(
    ({ accountId: owner, status, paidAt, isAsked }) =>
      owner === accountId && (isLive(status) || (status === 'COMPLETE' && !paidAt) || isAsked),
  );

/** Uses up the coupon and the points of a paid call. */
function spend({ payment }: World, at: Date, { accountId, couponId, pointAmount }: StoredCall) {
  const coupon = payment.coupons.find((one) => one.accountId === accountId && one.coupon_id === couponId);
  if (coupon) coupon.coupon_status = 'Y';
  if (!pointAmount) return;
  payment.points[accountId] = (payment.points[accountId] ?? 0) - pointAmount;
  const entry = { amount: -pointAmount, point_status: 'U', reason: '포인트 사용', service_gbn: 'DA' };
  payment.pointHistory.unshift({ accountId, at, ...entry });
}

type Step = {
  /** Text of the button that takes the step. */
  name: string;
  fits: (call: StoredCall) => boolean;
  take: (world: World, call: StoredCall, time: string) => void;
};
const say = <Type extends keyof CallMessages>(
  world: World,
  call: StoredCall,
  type: Type,
  payload: CallMessages[Type],
) => sendToPhones(world, call.accountId, type, payload);

/** Everything that can happen to a call. */
export const steps = {
  dispatch: {
    name: '기사 배정',
    fits: ({ status }) => status === 'APPLY',
    take(world, call) {
      const driver = DRIVERS[world.chauffeur.calls.length % DRIVERS.length] as DriverRecord;
      Object.assign(call, { status: 'DISPATCH', driver });
      setExpirations(world, call.accountId, 0);
      say(world, call, 'DRIVER_DISPATCHED', driver);
    },
  },
  drive: {
    name: '운행 시작',
    fits: ({ status }) => status === 'DISPATCH',
    take(world, call, drivingStartedAt) {
      Object.assign(call, { status: 'DRIVING', drivingStartedAt });
      say(world, call, 'STARTED_DRIVING', { drivingStartedAt });
    },
  },
  arrive: {
    name: '도착',
    fits: ({ status }) => status === 'DRIVING',
    take(world, call, time) {
      Object.assign(call, { status: 'COMPLETE', completedAt: time });
      say(world, call, 'STARTED_PAYMENT', { drivingCompletedAt: time });
    },
  },
  refuse: {
    name: '결제 거절',
    fits: isPaying,
    take(world, call, time) {
      call.paymentFailedAt = time;
      say(world, call, 'FAILED_PAYMENT', { resultMessage: '카드 한도가 초과되었어요.' });
    },
  },
  pay: {
    name: '결제 완료',
    fits: isPaying,
    take(world, call, time) {
      call.paidAt = time;
      spend(world, now(world), call);
      const { cardId, cardName } = call;
      say(world, call, 'COMPLETED_PAYMENT', { cardId, cardName });
    },
  },
  expire: {
    name: '기사 없음',
    fits: ({ status }) => status === 'APPLY',
    take(world, call, canceledAt) {
      Object.assign(call, { status: 'CANCEL', canceledAt, isAsked: true });
      setExpirations(world, call.accountId, expirationsOf(world, call.accountId).expirationCount + 1);
      const { expirationCount: expiredCount, isOverExpirationLimit } = expirationsOf(world, call.accountId);
      say(world, call, 'CALL_EXPIRED', { expiredCount, isOverExpirationLimit });
    },
  },
  giveUp: {
    name: '기사가 포기',
    fits: ({ status }) => status === 'DISPATCH',
    take(world, call) {
      Object.assign(call, { status: 'APPLY', driver: undefined });
      say(world, call, 'REAPPLIED', {});
    },
  },
  cancel: {
    name: '호출 취소',
    fits: ({ status }) => isLive(status),
    take(world, call, canceledAt) {
      Object.assign(call, { status: 'CANCEL_CALL', canceledAt });
      say(world, call, 'CALL_CANCELED', {});
    },
  },
} satisfies Record<string, Step>;
export type StepName = keyof typeof steps;

/** Seconds after which a step is taken by itself. */
const PACE: Partial<Record<StepName, number>> = { dispatch: 14, drive: 12, arrive: 25, pay: 4, refuse: 4 };
const waiting = new WeakMap<StoredCall, ReturnType<typeof setTimeout>>();

/** Takes the next step of a call after some seconds, unless the rider's drivers are moved by hand. */
export function keepMoving(world: World, call: StoredCall) {
  clearTimeout(waiting.get(call));
  if (world.chauffeur.riders.find((one) => one.accountId === call.accountId)?.movesByHand) return;
  const isRefused = world.chauffeur.refusedCards.includes(call.cardId);
  const next = (['dispatch', 'drive', 'arrive', isRefused ? 'refuse' : 'pay'] as const).find((name) =>
    steps[name].fits(call),
  );
  if (!next) return;
  const timer = setTimeout(() => takeStep(world, call, next), (PACE[next] ?? 0) * 1000);
  timer.unref?.();
  waiting.set(call, timer);
}

export function takeStep(world: World, call: StoredCall, name: StepName) {
  steps[name].take(world, call, timeText(now(world)));
  keepMoving(world, call);
}
