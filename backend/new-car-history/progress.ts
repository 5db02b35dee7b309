import { koreanDay } from '../day';
import { notify } from '../menu/notify';
import { gradeOf } from '../new-car-catalogue/catalogue';
import { now, type World } from '../world';
import { dealers } from './dealers';
import type { Consultation, QuoteRequest } from './seed';

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** Days after which a quote request expires. */
const EXPIRY_DAYS = 14;
/** Days after which an expired or cancelled one is deleted. */
const DELETION_DAYS = 180;

/** When dealers send their quotes after a request, and their discounts in percent of the price. */
const QUOTE_SCHEDULE = [
  { delay: 10 * MINUTE, percent: 4 },
  { delay: HOUR, percent: 6 },
  { delay: 3 * HOUR, percent: 5 },
];
/**
 * The last ids of the records that a world starts with. Those stay as they are: only newer records change by themselves,
 * and a cancelled request that the user has sent again.
 */
const LAST_SEEDED_IDS = { request: 7105, consultation: 7206, review: 4202 };

const nextId = (records: { id: number }[]) => Math.max(0, ...records.map(({ id }) => id)) + 1;

/** The dealers of a brand, or some others where it has none. */
function dealersOf(brandName: string) {
  const brandDealers = dealers.filter(({ brand_name }) => brand_name === brandName);
  return brandDealers.length ? brandDealers : dealers.slice(0, QUOTE_SCHEDULE.length);
}

function addQuotes(world: World, request: QuoteRequest) {
  const { quotes } = world.newCarHistory;
  const grade = gradeOf(request.gradeId);
  if (!grade) return;
  const brandDealers = dealersOf(grade.model.brand.name);
  for (const [index, { delay, percent }] of QUOTE_SCHEDULE.entries()) {
    const at = new Date(request.at.getTime() + delay);
    const dealerId = brandDealers[index]?.dealer_id;
    const hasQuoted = quotes.some((quote) => quote.requestId === request.id && quote.dealerId === dealerId);
    if (!dealerId || at > now(world) || hasQuoted) continue;
    const discount = Math.round((grade.price * percent) / 100 / 10_000) * 10_000;
    const message = index === 1 ? '썬팅과 블랙박스를 서비스로 드릴게요.' : '';
    quotes.push({
      id: nextId(quotes),
      requestId: request.id,
      dealerId,
      discount,
      optionsPrice: 0,
      message,
      at,
      isRead: false,
    });
    notify(
      world,
      request.accountId,
      {
        appStngSe: 'VHCL_MNG',
        title: '새로운 견적이 도착했어요!',
        body: `${grade.model.name} 견적을 확인하고 비교해 보세요.`,
        linkPath: 'kavrin://new-car/matching-history',
      },
      at,
    );
  }
}

/** The status of a consultation: the dealer calls after an hour, and it is over after a day. */
function statusAt({ at, consulting_status: status }: Consultation, time: number) {
  if (status === 'COMPLETE') return status;
  if (time >= at.getTime() + DAY) return 'COMPLETE';
  return time >= at.getTime() + HOUR ? 'CONSULTING' : status;
}

/** Whether the day has come that the app names for the deletion. It counts from the day of the request in UTC. */
const isDeleted = ({ at, matching_status: status }: QuoteRequest, today: string) =>
  (status === 'EXPIRED' || status === 'CANCEL') &&
  new Date(at.getTime() + DELETION_DAYS * DAY).toISOString().slice(0, 10) <= today;

/** Updates requests, consultations and reviews to the world's time. */
export function updateNewCarHistory(world: World) {
  const { requests, quotes, consultations, reviews } = world.newCarHistory;
  const time = now(world).getTime();
  for (const request of requests) {
    if (request.id <= LAST_SEEDED_IDS.request && !request.isRetried) continue;
    const age = time - request.at.getTime();
    if (request.matching_status === 'REQUEST' || request.matching_status === 'RETRY') {
      addQuotes(world, request);
      if (age >= DAY) request.matching_status = 'COMPLETE';
    }
    if (age >= EXPIRY_DAYS * DAY) request.matching_status = 'EXPIRED';
  }
  world.newCarHistory.requests = requests.filter((request) => !isDeleted(request, koreanDay(now(world))));
  for (const consultation of consultations) {
    if (consultation.id <= LAST_SEEDED_IDS.consultation) continue;
    consultation.consulting_status = statusAt(consultation, time);
    const quote = quotes.find(({ id }) => id === consultation.quoteId);
    if (quote) quote.consulting = consultation.consulting_status as typeof quote.consulting;
    // A consultation without a quote gets its dealer with the call. A car in stock has no dealer.
    else if (consultation.consulting_type !== 'SALE_CAR' && time >= consultation.at.getTime() + HOUR) {
      const brand = gradeOf(consultation.gradeId)?.model.brand.name ?? '';
      consultation.dealer_id ??= dealersOf(brand)[0]?.dealer_id;
    }
  }
  for (const review of reviews) {
    const isNew = review.status === 'WAITING' && review.id > LAST_SEEDED_IDS.review;
    if (isNew && time >= review.at.getTime() + DAY) review.status = 'PUBLISH';
  }
}
