import type { ApiPayloadEnvelope, PayloadPage } from '@/api/envelopes';
import type { CarPurchaseNewNotification } from '@/api/queries/carPurchase';
import type { SaleCarConsultingBody, SuggestionConsultingBody } from '@/api/rest/newCar.types';
import type { ConsultingReviewBody } from '@/api/rest/newCarConsultingReview.types';
import { localSettings } from '@/core/settings.types';
import { requireApiKey } from '../gateway';
import { httpError } from '../httpError';
import { del, get, patch, post, type RequestContext } from '../route';
import { addSaleCarConsultation } from '../sale-cars/consulting';
import { now } from '../world';
import { progress } from './progress';
import { consultationRecord, dealerOf, quoteRecord, requestRecord, requestRow, reviewRecord } from './records';
import type { Quote, QuoteRequest } from './seed';

const { NEW_CAR_DRIVER_KEY, NEW_CAR_CONTENTS_KEY } = localSettings('');

const reply = <Payload>(payload: Payload): ApiPayloadEnvelope<Payload> => ({ success: true, payload });

/** A page of rows. Pages count from 0; the one after the last is empty. */
function pageOf<Row, Sent>(rows: Row[], { query }: RequestContext, record: (row: Row) => Sent) {
  const { page = '0', size = '20' } = query;
  const start = Number(page) * Number(size);
  return reply<PayloadPage<Sent>>({ content: rows.slice(start, start + Number(size)).map(record) });
}

const newestFirst = (one: { at: Date }, other: { at: Date }) => other.at.getTime() - one.at.getTime();

function ownOf({ world, requireAccount }: RequestContext) {
  const { id } = requireAccount();
  progress(world);
  const { requests, quotes, consultations } = world.newCarHistory;
  const own = requests.filter(({ accountId }) => accountId === id).sort(newestFirst);
  return {
    requests: own,
    quotes: quotes.filter(({ requestId }) => own.some((request) => request.id === requestId)),
    consultations: consultations.filter(({ accountId }) => accountId === id).sort(newestFirst),
  };
}

const requestOf = ({ world, requireOwn }: RequestContext, id: unknown) => {
  progress(world);
  return requireOwn(world.newCarHistory.requests.find((request) => request.id === Number(id)));
};

const quoteOrders: Record<string, (one: Quote, other: Quote) => number> = {
  'vehicle_discount_amount,DESC': (one, other) => other.discount - one.discount,
  vehicle_discount_amount: (one, other) => one.discount - other.discount,
  'create_dt,DESC': newestFirst,
};

/** Number of quotes to all users since the service began. */
const givenQuotes = ({ world }: RequestContext) => reply({ total: 18_236 + world.newCarHistory.quotes.length });

const RETRY_TIME = 14 * 24 * 60 * 60 * 1000;
const canRetry = ({ matching_status, cancelledAt }: QuoteRequest, time: Date) =>
  matching_status === 'CANCEL' && !!cancelledAt && time.getTime() - cancelledAt.getTime() <= RETRY_TIME;

const requests = [
  get('/api/newcar/v1/matching/request', (context) =>
    pageOf(ownOf(context).requests, context, (request) => requestRow(request, context)),
  ),
  get('/api/newcar/v2/matching/request/:id', (context) =>
    reply(requestRecord(requestOf(context, context.params.id), context)),
  ),
  patch('/api/newcar/v1/matching/request/:id', (context) => {
    const request = requestOf(context, context.params.id);
    const { matching_status: wanted } = context.body as { matching_status: string };
    const isOpen = request.matching_status === 'REQUEST' || request.matching_status === 'RETRY';
    const time = now(context.world);
    if (wanted === 'COMPLETE' && isOpen) request.matching_status = 'COMPLETE';
    else if (wanted === 'RETRY' && canRetry(request, time)) {
      // The time for quotes starts again.
      Object.assign(request, { matching_status: 'RETRY', at: time, cancelledAt: undefined, isRetried: true });
    } else throw httpError(400, `${request.matching_status} cannot become ${wanted}`);
    return reply(null);
  }),
  get('/api/newcar/v1/matching/suggestion', (context) => {
    const request = requestOf(context, context.query.matching_request_id);
    const quotes = context.world.newCarHistory.quotes
      .filter(({ requestId }) => requestId === request.id)
      .sort(quoteOrders[context.query.sort ?? '']);
    return pageOf(quotes, context, (quote) => quoteRecord(quote, request, context));
  }),
  get('/api/newcar/v1/matching/suggestion/:id', (context) => {
    const quote = context.world.newCarHistory.quotes.find(({ id }) => id === Number(context.params.id));
    const request = requestOf(context, quote?.requestId);
    if (!quote) throw httpError(404);
    // Reading a quote marks it as read.
    quote.isRead = true;
    return reply(quoteRecord(quote, request, context));
  }),
  get('/api/newcar/v1/matching/suggestion/count', givenQuotes),
  get('/api/newcar/v1/matching/suggestion/count/:account_id', (context) => {
    const { is_read } = context.query;
    return reply({
      total: ownOf(context).quotes.filter(({ isRead }) => !is_read || String(isRead) === is_read).length,
    });
  }),
  get('/api/newcar/v1/autoretail/statistics/me/:accountId', (context) => {
    const own = ownOf(context);
    return reply({ matching_count: own.requests.length, consulting_count: own.consultations.length });
  }),
];

const consultations = [
  get('/api/newcar/v2/consulting/request', (context) => {
    const wanted = context.queryList('payment_type');
    const fitting = ownOf(context).consultations.filter(
      ({ payment_type }) => wanted.length === 0 || wanted.includes(payment_type),
    );
    return pageOf(fitting, context, (one) => consultationRecord(one, context));
  }),
  get('/api/newcar/v2/consulting/request/:id', (context) => {
    progress(context.world);
    const found = context.world.newCarHistory.consultations.find(({ id }) => id === Number(context.params.id));
    return reply(consultationRecord(context.requireOwn(found), context));
  }),
  /** Asks for a consultation on a dealer's quote or on a car in stock. */
  post('/api/newcar/v1/consulting/request', (context) => {
    const request = context.body as SuggestionConsultingBody | SaleCarConsultingBody;
    if (request.consulting_type === 'SALE_CAR')
      return reply({ consulting_request_id: addSaleCarConsultation(request, context) });
    const { consulting_type, matching_suggestion_id } = request;
    const quote = context.world.newCarHistory.quotes.find(({ id }) => id === matching_suggestion_id);
    if (consulting_type !== 'MATCHING' || !quote) throw httpError(400, 'consulting_type or matching_suggestion_id');
    const { gradeId, colour, payment_type, ...wish } = requestOf(context, quote.requestId);
    if (quote.consulting) throw httpError(400, 'asked already');
    const { consultations } = context.world.newCarHistory;
    const { accountNm, phone } = context.requireAccount().profile;
    const id = Math.max(0, ...consultations.map((one) => one.id)) + 1;
    quote.consulting = 'WAITING';
    consultations.push({
      id,
      accountId: wish.accountId,
      gradeId,
      colour,
      at: now(context.world),
      quoteId: quote.id,
      consulting_type,
      consulting_status: 'WAITING',
      payment_type,
      name: wish.name ?? accountNm ?? '',
      phone: wish.phone ?? phone ?? '',
      hope_acceptance_region: wish.hope_acceptance_region,
      interest_services: wish.interest_services,
      add_request: wish.add_request,
    });
    return reply({ consulting_request_id: id });
  }),
  post('/api/newcar/v1/consulting/review', (context) => {
    const { consulting_request_id, score, detail, dealer_id } = context.body as ConsultingReviewBody;
    const { consultations, reviews } = context.world.newCarHistory;
    const about = context.requireOwn(consultations.find(({ id }) => id === Number(consulting_request_id)));
    const isReviewed = reviews.some(({ consultationId }) => consultationId === about.id);
    if (about.consulting_status !== 'COMPLETE' || isReviewed || !(score >= 1 && score <= 5)) throw httpError(400);
    const { id: accountId, profile } = context.requireAccount();
    const id = Math.max(0, ...reviews.map((review) => review.id)) + 1;
    reviews.push({
      id,
      accountId,
      writer: profile.accountNm ?? '',
      dealerId: dealer_id,
      consultationId: about.id,
      score,
      text: detail,
      at: now(context.world),
      status: 'WAITING',
    });
    return reply({ consulting_review_id: id });
  }),
  get('/api/newcar/v1/autoretail/dealer/:dealer_id', (context) => {
    const dealer = dealerOf(Number(context.params.dealer_id), context);
    if (!dealer) throw httpError(404, 'no such dealer');
    return reply(dealer);
  }),
];

export const newCarHistoryRoutes = [
  ...requireApiKey('x-api-key', NEW_CAR_DRIVER_KEY, [...requests, ...consultations]),
  ...requireApiKey('x-api-key', NEW_CAR_CONTENTS_KEY, [
    /** The published reviews of a dealer, or all reviews by the caller. */
    get('/api/newcar/v1/consulting/review', (context) => {
      const { dealer_id, account_id } = context.query;
      progress(context.world);
      const writer = account_id ? context.requireAccount().id : undefined;
      const reviews = context.world.newCarHistory.reviews
        .filter(({ dealerId }) => !dealer_id || dealerId === Number(dealer_id))
        .filter(({ accountId, status }) => (writer ? accountId === writer : status === 'PUBLISH'))
        .sort(newestFirst);
      return pageOf(reviews, context, reviewRecord);
    }),
    del('/api/newcar/v1/consulting/review/:id', ({ world, requireOwn, params }) => {
      const { newCarHistory } = world;
      const review = requireOwn(newCarHistory.reviews.find(({ id }) => id === Number(params.id)));
      newCarHistory.reviews = newCarHistory.reviews.filter((one) => one !== review);
      return reply(null);
    }),
  ]),
  get('/api/platform/v1/matching/suggestion/count', givenQuotes),
  get('/api/main/car-purchase/new/notification', (context): CarPurchaseNewNotification => {
    const own = ownOf(context);
    const weekAgo = now(context.world).getTime() - 7 * 24 * 60 * 60 * 1000;
    return {
      hasUnreadSuggestion: own.quotes.some(({ isRead }) => !isRead),
      isMatchingInProgress: own.requests.some(({ matching_status: is }) => is === 'REQUEST' || is === 'RETRY'),
      isConsultingRecent: own.consultations.some(({ at }) => at.getTime() > weekAgo),
    };
  }),
];
