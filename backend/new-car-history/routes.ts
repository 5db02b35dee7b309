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
import { updateNewCarHistory } from './progress';
import {
  consultationRecord,
  consultationRow,
  dealerOf,
  quoteRecord,
  quoteRow,
  requestRecord,
  requestRow,
  reviewRecord,
} from './records';
import type { Quote, QuoteRequest } from './seed';

const { NEW_CAR_DRIVER_KEY, NEW_CAR_CONTENTS_KEY } = localSettings('');

const reply = <Payload>(payload: Payload): ApiPayloadEnvelope<Payload> => ({ success: true, payload });

/** A page of rows. Pages count from 0; the one after the last is empty. */
function pageOf<Row, Reply>(rows: Row[], { query }: RequestContext, replyOf: (row: Row) => Reply) {
  const { page = '0', size = '20' } = query;
  const start = Number(page) * Number(size);
  return reply<PayloadPage<Reply>>({ content: rows.slice(start, start + Number(size)).map(replyOf) });
}

const newestFirst = (a: { at: Date }, b: { at: Date }) => b.at.getTime() - a.at.getTime();

function findOwnHistory({ world, requireAccount }: RequestContext) {
  const { id } = requireAccount();
  updateNewCarHistory(world);
  const { requests, quotes, consultations } = world.newCarHistory;
  const ownRequests = requests.filter(({ accountId }) => accountId === id).sort(newestFirst);
  return {
    requests: ownRequests,
    quotes: quotes.filter(({ requestId }) => ownRequests.some((request) => request.id === requestId)),
    consultations: consultations.filter(({ accountId }) => accountId === id).sort(newestFirst),
  };
}

const findOwnRequest = ({ world, requireOwn }: RequestContext, id: unknown) => {
  updateNewCarHistory(world);
  return requireOwn(world.newCarHistory.requests.find((request) => request.id === Number(id)));
};

/** The sort orders by the values of the `sort` parameter. */
const quoteOrders: Record<string, (a: Quote, b: Quote) => number> = {
  'vehicle_discount_amount,DESC': (a, b) => b.discount - a.discount,
  vehicle_discount_amount: (a, b) => a.discount - b.discount,
  'create_dt,DESC': newestFirst,
};

/** The number of quotes that dealers have sent to all users since the service began. */
const countAllQuotes = ({ world }: RequestContext) => reply({ total: 18_236 + world.newCarHistory.quotes.length });

const RETRY_TIME = 14 * 24 * 60 * 60 * 1000;
const canRetry = ({ matching_status, cancelledAt }: QuoteRequest, time: Date) =>
  matching_status === 'CANCEL' && !!cancelledAt && time.getTime() - cancelledAt.getTime() <= RETRY_TIME;

/** Whether the app no longer opens the request: the user cannot read its quotes any more. */
const isClosed = (request: QuoteRequest, time: Date) =>
  request.matching_status === 'EXPIRED' || (request.matching_status === 'CANCEL' && !canRetry(request, time));

const requestRoutes = [
  get('/api/newcar/v1/matching/request', (context) =>
    pageOf(findOwnHistory(context).requests, context, (request) => requestRow(request, context)),
  ),
  get('/api/newcar/v2/matching/request/:id', (context) =>
    reply(requestRecord(findOwnRequest(context, context.params.id), context)),
  ),
  patch('/api/newcar/v1/matching/request/:id', (context) => {
    const request = findOwnRequest(context, context.params.id);
    const { matching_status: newStatus } = context.body as { matching_status: string };
    const isOpen = request.matching_status === 'REQUEST' || request.matching_status === 'RETRY';
    const time = now(context.world);
    if (newStatus === 'COMPLETE' && isOpen) request.matching_status = 'COMPLETE';
    else if (newStatus === 'RETRY' && canRetry(request, time)) {
      // The time for quotes starts again.
      Object.assign(request, { matching_status: 'RETRY', at: time, cancelledAt: undefined, isRetried: true });
    } else throw httpError(400, `${request.matching_status} cannot become ${newStatus}`);
    return reply(null);
  }),
  get('/api/newcar/v1/matching/suggestion', (context) => {
    const request = findOwnRequest(context, context.query.matching_request_id);
    const quotes = context.world.newCarHistory.quotes
      .filter(({ requestId }) => requestId === request.id)
      .sort(quoteOrders[context.query.sort ?? '']);
    // Without a size, the first page is short.
    const query = { size: '2', ...context.query };
    return pageOf(quotes, { ...context, query }, (quote) => quoteRow(quote, context));
  }),
  get('/api/newcar/v1/matching/suggestion/count', countAllQuotes),
  get('/api/newcar/v1/matching/suggestion/count/:account_id', (context) => {
    const { is_read } = context.query;
    return reply({
      total: findOwnHistory(context).quotes.filter(({ isRead }) => !is_read || String(isRead) === is_read).length,
    });
  }),
  get('/api/newcar/v1/matching/suggestion/:id', (context) => {
    const quote = context.world.newCarHistory.quotes.find(({ id }) => id === Number(context.params.id));
    if (!quote) throw httpError(404);
    const request = findOwnRequest(context, quote.requestId);
    // Reading a quote marks it as read.
    quote.isRead = true;
    return reply(quoteRecord(quote, request, context));
  }),
  get('/api/newcar/v1/autoretail/statistics/me/:accountId', (context) => {
    const history = findOwnHistory(context);
    return reply({ matching_count: history.requests.length, consulting_count: history.consultations.length });
  }),
];

const consultationRoutes = [
  get('/api/newcar/v2/consulting/request', (context) => {
    const paymentTypes = context.queryList('payment_type');
    const matchingConsultations = findOwnHistory(context).consultations.filter(
      ({ payment_type }) => paymentTypes.length === 0 || paymentTypes.includes(payment_type),
    );
    return pageOf(matchingConsultations, context, (consultation) => consultationRow(consultation, context));
  }),
  get('/api/newcar/v2/consulting/request/:id', (context) => {
    updateNewCarHistory(context.world);
    const consultation = context.world.newCarHistory.consultations.find(({ id }) => id === Number(context.params.id));
    return reply(consultationRecord(context.requireOwn(consultation), context));
  }),
  /** Asks for a consultation on a dealer's quote or on a car in stock. */
  post('/api/newcar/v1/consulting/request', (context) => {
    const request = context.body as SuggestionConsultingBody | SaleCarConsultingBody;
    if (request.consulting_type === 'SALE_CAR')
      return reply({ consulting_request_id: addSaleCarConsultation(request, context) });
    const { consulting_type, matching_suggestion_id } = request;
    const quote = context.world.newCarHistory.quotes.find(({ id }) => id === matching_suggestion_id);
    if (consulting_type !== 'MATCHING' || !quote) throw httpError(400, 'consulting_type or matching_suggestion_id');
    const { gradeId, colour, innerColour, payment_type, ...requestAnswers } = findOwnRequest(context, quote.requestId);
    if (quote.consulting) throw httpError(400, 'asked already');
    const { consultations } = context.world.newCarHistory;
    const { accountNm, phone } = context.requireAccount().profile;
    const id = Math.max(0, ...consultations.map((consultation) => consultation.id)) + 1;
    quote.consulting = 'WAITING';
    consultations.push({
      id,
      accountId: requestAnswers.accountId,
      gradeId,
      colour,
      at: now(context.world),
      quoteId: quote.id,
      consulting_type,
      consulting_status: 'WAITING',
      payment_type,
      name: requestAnswers.name ?? accountNm ?? '',
      phone: requestAnswers.phone ?? phone ?? '',
      hope_acceptance_region: requestAnswers.hope_acceptance_region,
      interest_services: requestAnswers.interest_services,
      add_request: requestAnswers.add_request,
      inner_color_name: innerColour,
    });
    return reply({ consulting_request_id: id });
  }),
  post('/api/newcar/v1/consulting/review', (context) => {
    const { consulting_request_id, score, detail, dealer_id } = context.body as ConsultingReviewBody;
    const { consultations, reviews } = context.world.newCarHistory;
    const consultation = context.requireOwn(consultations.find(({ id }) => id === Number(consulting_request_id)));
    const isReviewed = reviews.some(({ consultationId }) => consultationId === consultation.id);
    if (consultation.consulting_status !== 'COMPLETE' || isReviewed || !(score >= 1 && score <= 5))
      throw httpError(400);
    const { id: accountId, profile } = context.requireAccount();
    const id = Math.max(0, ...reviews.map((review) => review.id)) + 1;
    reviews.push({
      id,
      accountId,
      writer: profile.accountNm ?? '',
      dealerId: dealer_id,
      consultationId: consultation.id,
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
  ...requireApiKey('x-api-key', NEW_CAR_DRIVER_KEY, [...requestRoutes, ...consultationRoutes]),
  ...requireApiKey('x-api-key', NEW_CAR_CONTENTS_KEY, [
    /** The published reviews of a dealer, or all reviews by the caller. */
    get('/api/newcar/v1/consulting/review', (context) => {
      const { dealer_id, account_id } = context.query;
      updateNewCarHistory(context.world);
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
      newCarHistory.reviews = newCarHistory.reviews.filter((item) => item !== review);
      return reply(null);
    }),
  ]),
  get('/api/platform/v1/matching/suggestion/count', countAllQuotes),
  get('/api/main/car-purchase/new/notification', (context): CarPurchaseNewNotification => {
    const history = findOwnHistory(context);
    const time = now(context.world);
    const weekAgo = time.getTime() - 7 * 24 * 60 * 60 * 1000;
    const canBeRead = (quote: Quote) =>
      history.requests.some((request) => request.id === quote.requestId && !isClosed(request, time));
    return {
      hasUnreadSuggestion: history.quotes.some((quote) => !quote.isRead && canBeRead(quote)),
      isMatchingInProgress: history.requests.some(
        ({ matching_status: status }) => status === 'REQUEST' || status === 'RETRY',
      ),
      isConsultingRecent: history.consultations.some(({ at }) => at.getTime() > weekAgo),
    };
  }),
];
