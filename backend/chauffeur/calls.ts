import { isLive } from '@/features/chauffeur/call/callStatus';
import type { StandardPriceRecord, StartCallRequest } from '@/features/chauffeur/drivingAgentApi.types';
import { usableCoupons } from '@/features/payment/selection/discounts';
import { httpError } from '../httpError';
import { couponsOf } from '../payment/coupons';
import { get, patch, post, type RequestContext } from '../route';
import { now } from '../world';
import { expirationsOf, keepMoving, openCall, setExpirations, takeStep } from './ride';
import { rider } from './rider';
import type { StoredCall } from './stored';
import { fareOf, timeText } from './trips';

const CALLS = '/api/platform/v2/driving-agent/calls';
const done = { success: true, payload: null };

/** Loaded with the first price, as in ../files.ts: building the map's streets takes a moment. */
const streets = (): typeof import('../map/route') => require('../map/route');

function own(context: RequestContext, callId: string) {
  const { accountId } = rider(context);
  const call = context.world.chauffeur.calls.find((one) => one.callId === callId && one.accountId === accountId);
  if (!call) throw httpError(404, 'no such call');
  return call;
}

const priceOf = (
  callPrice: number,
  { couponAmount, pointAmount }: Pick<StoredCall, 'couponAmount' | 'pointAmount'>,
) => {
  const discountAmount = (couponAmount ?? 0) + (pointAmount ?? 0);
  return { totalAmount: callPrice, discountAmount, paymentAmount: Math.max(0, callPrice - discountAmount) };
};

function cardOf({ world }: RequestContext, accountId: number, cardId: string) {
  const card = world.payment.cards.find((one) => one.accountId === accountId && one.cardUid === cardId);
  if (!card) throw httpError(400, 'no such card');
  return { cardId, cardName: card.cardName.replace(/카드$/, '') };
}

export const callRoutes = [
  get(`${CALLS}/standard-prices`, (context) => {
    rider(context);
    const at = (name: string) => ({
      latitude: Number(context.query[`${name}Latitude`]),
      longitude: Number(context.query[`${name}Longitude`]),
    });
    const way = [at('start'), ...(context.query.stop1Latitude ? [at('stop1')] : []), at('end')];
    const distance = way.slice(1).reduce((sum, end, index) => sum + streets().drive(way[index] ?? end, end).metres, 0);
    return { success: true, payload: { amount: fareOf(distance), distance } satisfies StandardPriceRecord };
  }),
  post(CALLS, (context) => {
    const { world } = context;
    const { accountId } = rider(context);
    const {
      callPrice,
      couponCode,
      couponAmount,
      pointAmount,
      cardId,
      payMethod: _,
      buyerPhoneNumber,
      ...trip
    } = context.body as StartCallRequest;
    if (!buyerPhoneNumber) throw httpError(400, 'no phone number');
    const open = openCall(world, accountId);
    if (open && !open.isAsked) throw httpError(409, 'another call is open');
    if (expirationsOf(world, accountId).isOverExpirationLimit) throw httpError(403, 'restricted: EXPIRATION');
    const coupon = usableCoupons(couponsOf(world, accountId), callPrice).find(
      ({ coupon_id }) => coupon_id === couponCode,
    );
    if (couponCode && coupon?.amt !== couponAmount) throw httpError(400, 'the coupon cannot be used');
    if (pointAmount > (world.payment.points[accountId] ?? 0)) throw httpError(400, 'too many points');
    const call: StoredCall = {
      accountId,
      callId: `call-${world.chauffeur.calls.length + 1}`,
      status: 'APPLY',
      ...cardOf(context, accountId, cardId),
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
  post(`${CALLS}/cancel`, (context) => {
    const call = own(context, (context.body as { callId: string }).callId);
    if (!isLive(call.status)) throw httpError(409, `the call is ${call.status}`);
    takeStep(context.world, call, 'cancel');
    return done;
  }),
  patch(`${CALLS}/price`, (context) => {
    const { callId, callPrice } = context.body as { callId: string; callPrice: number };
    const call = own(context, callId);
    if (call.status !== 'APPLY') throw httpError(409, `the call is ${call.status}`);
    Object.assign(call, priceOf(callPrice, call));
    return done;
  }),
  get(`${CALLS}/latest/status`, (context) => {
    const { accountId } = rider(context);
    const latest = context.world.chauffeur.calls.find((one) => one.accountId === accountId);
    return { success: true, payload: { status: latest?.status ?? null } };
  }),
  post('/api/platform/v2/driving-agent/payments/calls/:callId/retry', (context) => {
    const { cardId } = context.body as { cardId?: string };
    const call = own(context, context.params.callId);
    if (!call.paymentFailedAt || call.paidAt)
      throw httpError(409, 'there is nothing to pay, or a payment is under way');
    Object.assign(call, cardId && cardOf(context, call.accountId, cardId), { paymentFailedAt: undefined });
    keepMoving(context.world, call);
    return done;
  }),
  /** Lets the user call again after too many calls without a driver. */
  patch('/api/platform/v2/driving-agent/restrictions/EXPIRATION', (context) => {
    const { accountId } = rider(context);
    const open = openCall(context.world, accountId);
    if (open) open.isAsked = false;
    setExpirations(context.world, accountId, 0);
    return done;
  }),
];
