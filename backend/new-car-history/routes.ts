import type { ApiPayloadEnvelope, PayloadPage } from '@/api/envelopes';
import type { CarPurchaseNewNotification } from '@/api/queries/carPurchase';
import type { SaleCarConsultingBody, SuggestionConsultingBody } from '@/api/rest/newCar.types';
import type { ConsultingReviewBody } from '@/api/rest/newCarConsultingReview.types';
import { localSettings } from '@/core/settings.types';
import { keyed } from '../gateway';
import { refusal } from '../refusal';
import { type Asked, del, get, patch, post } from '../route';
import { askForSaleCar } from '../sale-cars/consulting';
import { now } from '../world';
import { progress } from './progress';
import { consultationRecord, dealerOf, quoteRecord, requestRecord, reviewRecord } from './records';
import type { Quote, QuoteRequest } from './seed';

const { NEW_CAR_DRIVER_KEY, NEW_CAR_CONTENTS_KEY } = localSettings('');

const reply = <Payload>(payload: Payload): ApiPayloadEnvelope<Payload> => ({ success: true, payload });

/** A page of rows. Pages count from 0; the one after the last is empty. */
function pageOf<Row, Sent>(rows: Row[], { query }: Asked, record: (row: Row) => Sent) {
  const { page = '0', size = '20' } = query;
  const start = Number(page) * Number(size);
  return reply<PayloadPage<Sent>>({ content: rows.slice(start, start + Number(size)).map(record) });
}

const newestFirst = (one: { at: Date }, other: { at: Date }) => other.at.getTime() - one.at.getTime();

function ownOf({ world, me }: Asked) {
  const { id } = me();
  progress(world);
  const { requests, quotes, consultations } = world.newCarHistory;
  const own = requests.filter(({ accountId }) => accountId === id).sort(newestFirst);
  return {
    requests: own,
    quotes: quotes.filter(({ requestId }) => own.some((request) => request.id === requestId)),
    consultations: consultations.filter(({ accountId }) => accountId === id).sort(newestFirst),
  };
}

const requestOf = ({ world, mine }: Asked, id: unknown) => {
  progress(world);
  return mine(world.newCarHistory.requests.find((request) => request.id === Number(id)));
};

const quoteOrders: Record<string, (one: Quote, other: Quote) => number> = {
  'vehicle_discount_amount,DESC': (one, other) => other.discount - one.discount,
  vehicle_discount_amount: (one, other) => one.discount - other.discount,
  'create_dt,DESC': newestFirst,
};

/** Number of quotes to all users since the service began. */
const givenQuotes = ({ world }: Asked) => reply({ total: 18_236 + world.newCarHistory.quotes.length });

const RETRY_TIME = 14 * 24 * 60 * 60 * 1000;
const canRetry = ({ matching_status, cancelledAt }: QuoteRequest, time: Date) =>
  matching_status === 'CANCEL' && !!cancelledAt && time.getTime() - cancelledAt.getTime() <= RETRY_TIME;

const requests = [
  get('/api/newcar/v1/matching/request', (asked) =>
    pageOf(ownOf(asked).requests, asked, (request) => requestRecord(request, asked)),
  ),
  get('/api/newcar/v2/matching/request/:id', (asked) => reply(requestRecord(requestOf(asked, asked.params.id), asked))),
  patch('/api/newcar/v1/matching/request/:id', (asked) => {
    const request = requestOf(asked, asked.params.id);
    const { matching_status: wanted } = asked.body as { matching_status: string };
    const isOpen = request.matching_status === 'REQUEST' || request.matching_status === 'RETRY';
    const time = now(asked.world);
    if (wanted === 'COMPLETE' && isOpen) request.matching_status = 'COMPLETE';
    else if (wanted === 'RETRY' && canRetry(request, time)) {
      // The time for quotes starts again.
      Object.assign(request, { matching_status: 'RETRY', at: time, cancelledAt: undefined, isRetried: true });
    } else throw refusal(400, `${request.matching_status} cannot become ${wanted}`);
    return reply(null);
  }),
  get('/api/newcar/v1/matching/suggestion', (asked) => {
    const request = requestOf(asked, asked.query.matching_request_id);
    const quotes = asked.world.newCarHistory.quotes
      .filter(({ requestId }) => requestId === request.id)
      .sort(quoteOrders[asked.query.sort ?? '']);
    return pageOf(quotes, asked, (quote) => quoteRecord(quote, request, asked));
  }),
  get('/api/newcar/v1/matching/suggestion/:id', (asked) => {
    const quote = asked.world.newCarHistory.quotes.find(({ id }) => id === Number(asked.params.id));
    const request = requestOf(asked, quote?.requestId);
    if (!quote) throw refusal(404);
    // Reading a quote marks it as read.
    quote.isRead = true;
    return reply(quoteRecord(quote, request, asked));
  }),
  get('/api/newcar/v1/matching/suggestion/count', givenQuotes),
  get('/api/newcar/v1/matching/suggestion/count/:account_id', (asked) => {
    const { is_read } = asked.query;
    return reply({ total: ownOf(asked).quotes.filter(({ isRead }) => !is_read || String(isRead) === is_read).length });
  }),
  get('/api/newcar/v1/autoretail/statistics/me/:accountId', (asked) => {
    const own = ownOf(asked);
    return reply({ matching_count: own.requests.length, consulting_count: own.consultations.length });
  }),
];

const consultations = [
  get('/api/newcar/v2/consulting/request', (asked) => {
    const wanted = asked.queryList('payment_type');
    const fitting = ownOf(asked).consultations.filter(
      ({ payment_type }) => wanted.length === 0 || wanted.includes(payment_type),
    );
    return pageOf(fitting, asked, (one) => consultationRecord(one, asked));
  }),
  get('/api/newcar/v2/consulting/request/:id', (asked) => {
    progress(asked.world);
    const found = asked.world.newCarHistory.consultations.find(({ id }) => id === Number(asked.params.id));
    return reply(consultationRecord(asked.mine(found), asked));
  }),
  /** Asks for a consultation on a dealer's quote or on a car in stock. */
  post('/api/newcar/v1/consulting/request', (asked) => {
    const request = asked.body as SuggestionConsultingBody | SaleCarConsultingBody;
    if (request.consulting_type === 'SALE_CAR') return reply({ consulting_request_id: askForSaleCar(request, asked) });
    const { consulting_type, matching_suggestion_id } = request;
    const quote = asked.world.newCarHistory.quotes.find(({ id }) => id === matching_suggestion_id);
    if (consulting_type !== 'MATCHING' || !quote) throw refusal(400, 'consulting_type or matching_suggestion_id');
    const { gradeId, colour, payment_type, ...wish } = requestOf(asked, quote.requestId);
    if (quote.consulting) throw refusal(400, 'asked already');
    const { consultations } = asked.world.newCarHistory;
    const { accountNm, phone } = asked.me().profile;
    const id = Math.max(0, ...consultations.map((one) => one.id)) + 1;
    quote.consulting = 'WAITING';
    consultations.push({
      id,
      accountId: wish.accountId,
      gradeId,
      colour,
      at: now(asked.world),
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
  post('/api/newcar/v1/consulting/review', (asked) => {
    const { consulting_request_id, score, detail, dealer_id } = asked.body as ConsultingReviewBody;
    const { consultations, reviews } = asked.world.newCarHistory;
    const about = asked.mine(consultations.find(({ id }) => id === Number(consulting_request_id)));
    const isReviewed = reviews.some(({ consultationId }) => consultationId === about.id);
    if (about.consulting_status !== 'COMPLETE' || isReviewed || !(score >= 1 && score <= 5)) throw refusal(400);
    const { id: accountId, profile } = asked.me();
    const id = Math.max(0, ...reviews.map((review) => review.id)) + 1;
    reviews.push({
      id,
      accountId,
      writer: profile.accountNm ?? '',
      dealerId: dealer_id,
      consultationId: about.id,
      score,
      text: detail,
      at: now(asked.world),
      status: 'WAITING',
    });
    return reply({ consulting_review_id: id });
  }),
  get('/api/newcar/v1/autoretail/dealer/:dealer_id', (asked) => {
    const dealer = dealerOf(Number(asked.params.dealer_id), asked);
    if (!dealer) throw refusal(404, 'no such dealer');
    return reply(dealer);
  }),
];

export const newCarHistoryRoutes = [
  ...keyed('x-api-key', NEW_CAR_DRIVER_KEY, [...requests, ...consultations]),
  ...keyed('x-api-key', NEW_CAR_CONTENTS_KEY, [
    /** The published reviews of a dealer, or all reviews by the caller. */
    get('/api/newcar/v1/consulting/review', (asked) => {
      const { dealer_id, account_id } = asked.query;
      progress(asked.world);
      const writer = account_id ? asked.me().id : undefined;
      const reviews = asked.world.newCarHistory.reviews
        .filter(({ dealerId }) => !dealer_id || dealerId === Number(dealer_id))
        .filter(({ accountId, status }) => (writer ? accountId === writer : status === 'PUBLISH'))
        .sort(newestFirst);
      return pageOf(reviews, asked, reviewRecord);
    }),
    del('/api/newcar/v1/consulting/review/:id', ({ world, mine, params }) => {
      const { newCarHistory } = world;
      const review = mine(newCarHistory.reviews.find(({ id }) => id === Number(params.id)));
      newCarHistory.reviews = newCarHistory.reviews.filter((one) => one !== review);
      return reply(null);
    }),
  ]),
  get('/api/platform/v1/matching/suggestion/count', givenQuotes),
  get('/api/main/car-purchase/new/notification', (asked): CarPurchaseNewNotification => {
    const own = ownOf(asked);
    const weekAgo = now(asked.world).getTime() - 7 * 24 * 60 * 60 * 1000;
    return {
      hasUnreadSuggestion: own.quotes.some(({ isRead }) => !isRead),
      isMatchingInProgress: own.requests.some(({ matching_status: is }) => is === 'REQUEST' || is === 'RETRY'),
      isConsultingRecent: own.consultations.some(({ at }) => at.getTime() > weekAgo),
    };
  }),
];
