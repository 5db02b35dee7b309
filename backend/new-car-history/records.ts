import type {
  NewCarConsultingRequest,
  NewCarConsultingRequestItem,
  NewCarDealer,
  NewCarMatchingRequest,
  NewCarMatchingRequestItem,
  NewCarMatchingSuggestion,
} from '@/api/rest/newCar.types';
import type { NewCarConsultingReview } from '@/api/rest/newCarConsultingReview.types';
import { dateArray } from '../day';
import { httpError } from '../httpError';
import { gradeOf } from '../new-car-catalogue/catalogue';
import { coloursOf, optionsOf } from '../new-car-catalogue/extras';
import { picturesFor } from '../new-car-catalogue/pictures';
import type { RequestContext } from '../route';
import { dealers, type Review } from './dealers';
import type { Consultation, Quote, QuoteRequest } from './seed';

/** The car of a request, in its colour. */
function carOf({ gradeId, colour }: Pick<QuoteRequest, 'gradeId' | 'colour'>, context: RequestContext) {
  const grade = gradeOf(gradeId);
  if (!grade) throw httpError(404, 'no such grade');
  const { model, name, year, price } = grade;
  const pictures = picturesFor(context);
  return {
    grade,
    carFields: {
      brand_img_path: pictures.logo(model.brand),
      model_img_path: pictures.car(model, colour === '미정' ? '' : colour),
      // The catalogue, on another host, also names the generation: "5시리즈 (G60)".
      model_name: model.name.replace(/ \(.*\)$/, ''),
      grade_name: name,
      year,
      grade_price: price,
    },
  };
}

export function dealerOf(id: number, { world }: RequestContext): NewCarDealer | undefined {
  const dealer = dealers.find(({ dealer_id }) => dealer_id === id);
  const scores = world.newCarHistory.reviews
    .filter(({ dealerId, status }) => dealerId === id && status === 'PUBLISH')
    .map(({ score }) => score);
  const sum = scores.reduce((total, score) => total + score, 0);
  return dealer && { ...dealer, score: scores.length ? Math.round((sum / scores.length) * 10) / 10 : null };
}

export function requestRecord(request: QuoteRequest, context: RequestContext): NewCarMatchingRequest {
  const { id, gradeId: _, colour, innerColour: __, at, cancelledAt, accountId, ...storedFields } = request;
  const { grade, carFields } = carOf(request, context);
  const { profile } = context.world.account.people.find((person) => person.id === accountId) ?? {};
  const quotes = context.world.newCarHistory.quotes.filter(({ requestId }) => requestId === id);
  return {
    ...carFields,
    name: profile?.accountNm,
    phone: profile?.phone,
    ...storedFields,
    matching_request_id: id,
    request_dt: dateArray(at),
    cancel_dt: cancelledAt && dateArray(cancelledAt),
    suggestion_count: quotes.length,
    not_read_count: quotes.filter(({ isRead }) => !isRead).length,
    exterior_color_name: colour,
    is_domestic: grade.model.brand.isDomestic,
  };
}

/** A request as a row of the list, without the buyer's answers. */
export function requestRow(request: QuoteRequest, context: RequestContext): NewCarMatchingRequestItem {
  const record = requestRecord(request, context);
  return {
    matching_request_id: record.matching_request_id,
    matching_status: record.matching_status,
    request_dt: record.request_dt,
    cancel_dt: record.cancel_dt,
    suggestion_count: record.suggestion_count,
    not_read_count: record.not_read_count,
    brand_img_path: record.brand_img_path,
    model_img_path: record.model_img_path,
    model_name: record.model_name,
    grade_name: record.grade_name,
    year: record.year,
    payment_type: record.payment_type,
  };
}

/** A quote as a row of the list. */
export function quoteRow(quote: Quote, context: RequestContext): NewCarMatchingSuggestion {
  const { dealer_name = '', location_name, suggestion_count } = dealerOf(quote.dealerId, context) ?? {};
  return {
    matching_suggestion_id: quote.id,
    matching_request_id: quote.requestId,
    dealer_response_dto: { dealer_name, location_name, suggestion_count },
    vehicle_discount_amount: quote.discount,
    add_message: quote.message,
    is_read: quote.isRead,
    consulting_status: quote.consulting,
  };
}

export function quoteRecord(quote: Quote, request: QuoteRequest, context: RequestContext): NewCarMatchingSuggestion {
  const { id, requestId, dealerId, discount, optionsPrice, message, deliveryDate, consulting } = quote;
  const { grade } = carOf(request, context);
  return {
    matching_suggestion_id: id,
    matching_request_id: requestId,
    dealer_id: dealerId,
    vehicle_base_amount: grade.price,
    vehicle_add_amount: optionsPrice,
    vehicle_discount_amount: discount,
    vehicle_total_amount: grade.price + optionsPrice - discount,
    expected_delivery_date: deliveryDate,
    add_message: message,
    consulting_status: consulting,
    payment_type: request.payment_type,
  };
}

export function consultationRecord(consultation: Consultation, context: RequestContext): NewCarConsultingRequest {
  const { id, gradeId: _, colour, at: __, accountId: ___, quoteId, ...storedFields } = consultation;
  const { grade, carFields } = carOf(consultation, context);
  const { quotes, requests, reviews } = context.world.newCarHistory;
  const quote = quotes.find((item) => item.id === quoteId);
  const request = requests.find((item) => item.id === quote?.requestId);
  const advancePayment = request?.installment_original_price ?? 0;
  const dealerId = quote?.dealerId ?? storedFields.dealer_id ?? 0;
  const dealer = dealerOf(dealerId, context);
  const review = reviews.find(({ consultationId }) => consultationId === id);
  const extras = [
    // Position 1: the exterior colours.
    ...coloursOf(grade).filter(({ name, position }) => position === 1 && name === colour),
    ...optionsOf(grade).filter(({ name }) => storedFields.options?.includes(name)),
  ];
  return {
    name: '',
    phone: '',
    ...carFields,
    car_img_path: carFields.model_img_path,
    exterior_color_name: colour,
    expected_car_price: extras.reduce((sum, { price = 0 }) => sum + price, grade.price),
    ...storedFields,
    consulting_request_id: id,
    dealer_id: dealerId,
    dealer_response_dto: dealer ?? null,
    consulting_review_count: review ? 1 : 0,
    ...(review && { consulting_review_response_dto: reviewRecord(review) }),
    ...(quote && {
      vehicle_discount_amount: quote.discount,
      discount_price: quote.discount,
      matching_suggestion_response_dto: {
        vehicle_base_amount: grade.price,
        vehicle_discount_amount: quote.discount,
        total_amount: grade.price + quote.optionsPrice - quote.discount,
      },
      matching_request_response_dto: { installment_period: request?.installment_period },
      warranty_price: advancePayment,
      warranty_percent: Math.round((advancePayment / grade.price) * 100),
    }),
  };
}

/** A consultation as a row of the list, without the buyer's answers. */
export function consultationRow(consultation: Consultation, context: RequestContext): NewCarConsultingRequestItem {
  const record = consultationRecord(consultation, context);
  return {
    consulting_request_id: record.consulting_request_id,
    consulting_type: record.consulting_type,
    consulting_status: record.consulting_status,
    payment_type: record.payment_type,
    contract_period: record.contract_period,
    installment_period: record.installment_period,
    vehicle_discount_amount: record.vehicle_discount_amount,
    brand_img_path: record.brand_img_path,
    model_img_path: record.model_img_path,
    car_img_path: record.car_img_path,
    model_name: record.model_name,
    grade_name: record.grade_name,
    year: record.year,
    exterior_color_name: record.exterior_color_name,
    inner_color_name: record.inner_color_name,
    options: record.options,
    expected_car_price: record.expected_car_price,
    consulting_review_count: record.consulting_review_count,
  };
}

export const reviewRecord = ({
  id,
  accountId,
  writer,
  dealerId,
  score,
  text,
  at,
  status,
}: Review): NewCarConsultingReview => ({
  consulting_review_id: id,
  account_id: accountId,
  account_nm: writer,
  dealer_id: dealerId,
  score,
  detail: text,
  create_dt: dateArray(at),
  inspection_status: status,
});
