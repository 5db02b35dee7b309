import { isLive } from '@/features/chauffeur/call/callStatus';
import type { StandardPriceRecord, StartCallRequest } from '@/features/chauffeur/drivingAgentApi.types';
import { usableCoupons } from '@/features/payment/selection/discounts';
import { couponsOf } from '../payment/coupons';
import { refusal } from '../refusal';
import { type Asked, get, patch, post } from '../route';
import { now } from '../world';
import { expirationsOf, keepMoving, openCall, setExpirations, takeStep } from './ride';
import { rider } from './rider';
import type { StoredCall } from './stored';
import { fareOf, timeText } from './trips';

const CALLS = '/api/platform/v2/driving-agent/calls';
const done = { success: true, payload: null };

/** Loaded with the first price, as in ../files.ts: building the map's streets takes a moment. */
const streets = (): typeof import('../map/route') => require('../map/route');

function own(asked: Asked, callId: string) {
  const { accountId } = rider(asked);
  const call = asked.world.chauffeur.calls.find((one) => one.callId === callId && one.accountId === accountId);
  if (!call) throw refusal(404, 'no such call');
  return call;
}

const priceOf = (
  callPrice: number,
  { couponAmount, pointAmount }: Pick<StoredCall, 'couponAmount' | 'pointAmount'>,
) => {
  const discountAmount = (couponAmount ?? 0) + (pointAmount ?? 0);
  return { totalAmount: callPrice, discountAmount, paymentAmount: Math.max(0, callPrice - discountAmount) };
};

function cardOf({ world }: Asked, accountId: number, cardId: string) {
  const card = world.payment.cards.find((one) => one.accountId === accountId && one.cardUid === cardId);
  if (!card) throw refusal(400, 'no such card');
  return { cardId, cardName: card.cardName.replace(/카드$/, '') };
}

export const callRoutes = [
  get(`${CALLS}/standard-prices`, (asked) => {
    rider(asked);
    const at = (name: string) => ({
      latitude: Number(asked.query[`${name}Latitude`]),
      longitude: Number(asked.query[`${name}Longitude`]),
    });
    const way = [at('start'), ...(asked.query.stop1Latitude ? [at('stop1')] : []), at('end')];
    const distance = way.slice(1).reduce((sum, end, index) => sum + streets().drive(way[index] ?? end, end).metres, 0);
    return { success: true, payload: { amount: fareOf(distance), distance } satisfies StandardPriceRecord };
  }),
  post(CALLS, (asked) => {
    const { world } = asked;
    const { accountId } = rider(asked);
    const {
      callPrice,
      couponCode,
      couponAmount,
      pointAmount,
      cardId,
      payMethod: _,
      buyerPhoneNumber,
      ...trip
    } = asked.body as StartCallRequest;
    if (!buyerPhoneNumber) throw refusal(400, 'no phone number');
    const open = openCall(world, accountId);
    if (open && !open.isAsked) throw refusal(409, 'another call is open');
    if (expirationsOf(world, accountId).isOverExpirationLimit) throw refusal(403, 'restricted: EXPIRATION');
    const coupon = usableCoupons(couponsOf(world, accountId), callPrice).find(
      ({ coupon_id }) => coupon_id === couponCode,
    );
    if (couponCode && coupon?.amt !== couponAmount) throw refusal(400, 'the coupon cannot be used');
    if (pointAmount > (world.payment.points[accountId] ?? 0)) throw refusal(400, 'too many points');
    const call: StoredCall = {
      accountId,
      callId: `call-${world.chauffeur.calls.length + 1}`,
      status: 'APPLY',
      ...cardOf(asked, accountId, cardId),
      ...trip,
      couponId: couponCode,
      couponAmount,
      pointAmount,
      ...priceOf(callPrice, { couponAmount, pointAmount }),
      createdAt: timeText(now(world)),
    };
    if (open) open.isAsked = false;
    world.chauffeur.calls.unshift(call);
    keepMoving(world, call);
    return done;
  }),
  post(`${CALLS}/cancel`, (asked) => {
    const call = own(asked, (asked.body as { callId: string }).callId);
    if (!isLive(call.status)) throw refusal(409, `the call is ${call.status}`);
    takeStep(asked.world, call, 'cancel');
    return done;
  }),
  patch(`${CALLS}/price`, (asked) => {
    const { callId, callPrice } = asked.body as { callId: string; callPrice: number };
    const call = own(asked, callId);
    if (call.status !== 'APPLY') throw refusal(409, `the call is ${call.status}`);
    Object.assign(call, priceOf(callPrice, call));
    return done;
  }),
  get(`${CALLS}/latest/status`, (asked) => {
    const { accountId } = rider(asked);
    const latest = asked.world.chauffeur.calls.find((one) => one.accountId === accountId);
    return { success: true, payload: { status: latest?.status ?? null } };
  }),
  post('/api/platform/v2/driving-agent/payments/calls/:callId/retry', (asked) => {
    const { cardId } = asked.body as { cardId?: string };
    const call = own(asked, asked.params.callId);
    if (!call.paymentFailedAt || call.paidAt) throw refusal(409, 'there is nothing to pay, or a payment is under way');
    Object.assign(call, cardId && cardOf(asked, call.accountId, cardId), { paymentFailedAt: undefined });
    keepMoving(asked.world, call);
    return done;
  }),
  /** Lets the user call again after too many calls without a driver. */
  patch('/api/platform/v2/driving-agent/restrictions/EXPIRATION', (asked) => {
    const { accountId } = rider(asked);
    const open = openCall(asked.world, accountId);
    if (open) open.isAsked = false;
    setExpirations(asked.world, accountId, 0);
    return done;
  }),
];
