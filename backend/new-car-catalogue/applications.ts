import type { InstantDeliveryCar, InstantDeliveryConsultingBody } from '@/api/queries/instantDelivery.types';
import { httpError } from '../httpError';
import { get, post, type RequestContext } from '../route';
import { type SaleCar, stock } from '../sale-cars/stock';
import { now } from '../world';
import { gradeOf } from './catalogue';
import { picturesFor } from './pictures';

/** It has been sold since the list was made. */
const SOLD_CAR = 3008;

type Terms = Pick<InstantDeliveryCar, 'contractDistance' | 'contractPeriod' | 'advancePayment'>;
type Offer = Omit<SaleCar, 'type' | 'discount'> & Terms;

/** Long-term rentals that are delivered within seven days. */
const rentals: Offer[] = stock
  .filter(({ type }) => type === 'RENT')
  .map((car) => ({ ...car, contractDistance: 20_000, contractPeriod: 48, advancePayment: 30 }));

const PACKAGES = ['사다리', '스노클', '루프 랙', '견인 고리', '전동 윈치', '나침반과 고도계', '잠금식 수납함'];

/**
 * The promoted import's cars: id, grade, colour, number of packages and monthly payment in won, which is 0 when it is told
 * at the consultation.
 */
const specialCars: Offer[] = (
  [
    [3101, 40_201, '스코티시 화이트', 2, 1_590_000],
    [3102, 40_202, '잉키 블랙', 7, 1_720_000],
    [3103, 40_203, '스코티시 화이트', 5, 1_810_000],
    [3104, 40_204, '잉키 블랙', 0, 0],
  ] as const
).flatMap(([id, gradeId, colour, packages, monthlyPrice]) => {
  const grade = gradeOf(gradeId);
  if (!grade) return [];
  const colours: [string, string] = [colour, '블랙'];
  const options = PACKAGES.slice(0, packages);
  const isOnRequest = monthlyPrice === 0;
  const terms = { contractDistance: 15_000, contractPeriod: 60, advancePayment: isOnRequest ? 0 : 20 };
  return [{ id, grade, colours, options, monthlyPrice, isOnRequest, salePrice: grade.price, ...terms }];
});

function offerRecord(car: Offer, context: RequestContext): InstantDeliveryCar {
  const { id, grade, colours = ['미정', '미정'], options = [] } = car;
  const { model } = grade;
  const pictures = picturesFor(context);
  return {
    id,
    carImgPath: pictures.car(model, colours[0]),
    price: car.salePrice,
    monthlyPrice: car.isOnRequest ? null : car.monthlyPrice,
    brand: {
      id: model.brand.id,
      name: model.brand.name,
      logoImgPath: pictures.mark(model.brand),
      whiteLogoPath: pictures.whiteLogo(model.brand),
    },
    model: { id: model.id, name: model.name, category: model.category },
    grade: { id: grade.id, name: grade.name, fuelType: grade.fuel ?? '', year: grade.year },
    externalColor: { name: colours[0] },
    internalColor: { name: colours[1] },
    contractDistance: car.contractDistance,
    contractPeriod: car.contractPeriod,
    advancePayment: car.advancePayment,
    options: options.map((name, index) => ({ id: id * 10 + index, name })),
  };
}

function offerOf(offers: Offer[], id: unknown) {
  const car = offers.find((offer) => offer.id === Number(id));
  if (!car || car.id === SOLD_CAR) throw httpError(404, 'no such car');
  return car;
}

const EMPLOYMENT = { INDIVIDUAL: '개인', INDIVIDUAL_BUSINESS: '개인사업자', CORPORATION: '법인사업자', OTHER: '기타' };
const AGE = { OVER_TWENTY_ONE: '만 21세 이상', OVER_TWENTY_SIX: '만 26세 이상' };

/** Stores an application among the user's consultations and returns its id. */
function apply(offers: Offer[], context: RequestContext) {
  const { carId, name, phone, employmentType, insuranceAge, paymentType } =
    context.body as Partial<InstantDeliveryConsultingBody>;
  const { id: accountId } = context.requireAccount();
  const car = offerOf(offers, carId);
  // An application for instant delivery has no payment type: those cars can only be rented.
  const needsPaymentType = offers !== rentals;
  const isComplete = name && phone && employmentType && insuranceAge && (!needsPaymentType || paymentType);
  if (!isComplete) throw httpError(400, 'something is missing');
  const { consultations } = context.world.newCarHistory;
  const id = Math.max(0, ...consultations.map((consultation) => consultation.id)) + 1;
  const isPurchase = paymentType === 'INSTALLMENT_ONE_TIME';
  consultations.push({
    id,
    accountId,
    gradeId: car.grade.id,
    colour: car.colours?.[0] ?? '미정',
    at: now(context.world),
    consulting_type: 'SALE_CAR',
    consulting_status: 'WAITING',
    payment_type: paymentType ?? 'LEASE_RENT',
    name,
    phone,
    // A rental comes back with the form's code.
    employment_type: needsPaymentType ? EMPLOYMENT[employmentType] : employmentType,
    insurance_age: AGE[insuranceAge],
    inner_color_name: car.colours?.[1],
    options: car.options,
    sale_price: car.salePrice,
    monthly_price: car.isOnRequest ? 0 : car.monthlyPrice,
    discount_percent: Math.round((1 - car.salePrice / car.grade.price) * 100),
    ...(!isPurchase && {
      contract_period: car.contractPeriod,
      warranty_percent: car.advancePayment,
      annual_mileage: `${(car.contractDistance ?? 0) / 10_000}만 km`,
    }),
  });
  return id;
}

/** Cars with a short application form: instant delivery and the promoted import. */
export const applicationRoutes = [
  get('/api/main/instant-delivery-cars', (context) => rentals.map((car) => offerRecord(car, context))),
  get('/api/main/instant-delivery-cars/:id', (context) => offerRecord(offerOf(rentals, context.params.id), context)),
  post('/api/main/consultings/instant-delivery-car', (context) => ({ consulting_request_id: apply(rentals, context) })),
  get('/api/main/special-cars', (context) => {
    const { brandId, modelId } = context.query;
    return specialCars
      .filter(({ grade: { model } }) => model.brand.id === Number(brandId) && model.id === Number(modelId))
      .map((car) => offerRecord(car, context));
  }),
  get('/api/main/special-cars/:id', (context) => offerRecord(offerOf(specialCars, context.params.id), context)),
  post('/api/main/consultings/special-car', (context) => ({ id: apply(specialCars, context) })),
];
