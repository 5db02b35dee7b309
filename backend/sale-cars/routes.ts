import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { NewCarSaleCar, NewCarSaleCarModel, SaleCarPrice } from '@/api/rest/newCarSaleCar.types';
import { localSettings } from '@/core/settings.types';
import { requireApiKey } from '../gateway';
import { httpError } from '../httpError';
import { picturesFor } from '../new-car-catalogue/pictures';
import { get, type RequestContext } from '../route';
import { catalogueModelId, type SaleCar, stock } from './stock';

const reply = <Payload>(payload: Payload): ApiPayloadEnvelope<Payload> => ({ success: true, payload });

const priceOf = ({ monthlyPrice, salePrice, discount }: SaleCar): SaleCarPrice => ({
  monthly_price: monthlyPrice,
  sale_price: salePrice,
  discount_percent: discount,
});

const carRecord = (car: SaleCar): NewCarSaleCar => ({
  sale_car_id: car.id,
  model_id: car.grade.model.id,
  sale_type: car.type,
  is_popular: car.isPopular ?? false,
  year: car.grade.year,
  grade_name: car.grade.name,
  e_color_name: car.colours?.[0] ?? null,
  i_color_name: car.colours?.[1] ?? null,
  sale_car_option_list: car.options ?? [],
  price: car.grade.price,
  is_domestic: car.grade.model.brand.isDomestic,
  sale_car_price_response_dto: priceOf(car),
});

/**
 * The cars in stock for the requested way of paying; "LEASE_RENT" includes cars that are only leased or only rented out.
 * Cars with a price on request are left out.
 */
const listCars = ({ query: { sale_type, model_id } }: RequestContext) =>
  stock.filter(
    ({ type, grade, isOnRequest }) =>
      !isOnRequest &&
      (type === sale_type || (sale_type === 'LEASE_RENT' && (type === 'LEASE' || type === 'RENT'))) &&
      (!model_id || grade.model.id === catalogueModelId(model_id)),
  );

/** The fields by which the list of models can be sorted, each with its value for a model's cars. */
const sortFields: Record<string, (cars: SaleCar[]) => number> = {
  is_popular: (cars) => Number(cars.some(({ isPopular }) => isPopular)),
  monthly_price: (cars) => Math.min(...cars.map(({ monthlyPrice }) => monthlyPrice)),
  sale_price: (cars) => Math.min(...cars.map(({ salePrice }) => salePrice)),
  // The newest car has the highest id.
  create_dt: (cars) => Math.max(...cars.map(({ id }) => id)),
};

/** Compares the cars of two models. `terms`: the sort fields with their directions, as "sale_price,asc". */
function compareModels(a: SaleCar[], b: SaleCar[], terms: string[]) {
  for (const term of terms) {
    const [name = '', direction] = term.split(',');
    const sortValue = sortFields[name];
    const difference = sortValue ? sortValue(a) - sortValue(b) : 0;
    if (difference) return direction === 'desc' ? -difference : difference;
  }
  return 0;
}

const saleCars = [
  get('/api/newcar/v1/saleCar/model', (context) => {
    const cars = listCars(context);
    const models = [...new Set(cars.map(({ grade }) => grade.model))];
    const pictures = picturesFor(context);
    const rows = models
      .map((model) => cars.filter(({ grade }) => grade.model === model))
      .sort((a, b) => compareModels(a, b, context.queryList('sort')))
      .map((group): NewCarSaleCarModel => {
        const cheapest = group.reduce((lowest, car) => (car.salePrice < lowest.salePrice ? car : lowest));
        const { model } = cheapest.grade;
        const types = group.flatMap(({ type }) => (type === 'LEASE_RENT' ? (['LEASE', 'RENT'] as const) : type));
        return {
          model_id: model.id,
          model_name: model.name,
          brand_name: model.brand.name,
          model_img_path: pictures.car(model),
          brand_img_path: pictures.logo(model.brand),
          is_popular: group.some(({ isPopular }) => isPopular),
          sale_type: context.query.sale_type ?? '',
          sale_type_list: [...new Set(types)].sort(),
          sale_car_price_response_dto: priceOf(cheapest),
        };
      });
    return reply(rows);
  }),
  get('/api/newcar/v1/saleCar', (context) =>
    reply(
      listCars(context)
        .sort((a, b) => a.salePrice - b.salePrice)
        .map(carRecord),
    ),
  ),
  get('/api/newcar/v1/saleCar/popular', (context) =>
    reply(
      listCars(context)
        .filter(({ isPopular }) => isPopular)
        .map(carRecord),
    ),
  ),
  get('/api/newcar/v1/saleCar/:id', ({ params }) => {
    const car = stock.find(({ id }) => id === Number(params.id));
    if (!car) throw httpError(404, 'no such car');
    return reply(carRecord(car));
  }),
];

export const saleCarRoutes = requireApiKey('x-api-key', localSettings('').NEW_CAR_DRIVER_KEY, saleCars);
