import type { ApiPayloadEnvelope, BarePage } from '@/api/envelopes';
import type { CarEntry, CarModel } from '@/api/queries/newCar.types';
import { localSettings } from '@/core/settings.types';
import { keyed } from '../gateway';
import { refusal } from '../refusal';
import { type Asked, get } from '../route';
import { brands, type Grade, gradeOf, type Model, models } from './catalogue';
import { categories } from './classes';
import { picturesFor } from './pictures';
import { byPopularity, popularGrades, similarGrades } from './popular';

const sizeOf = ({ category }: Model) => categories.findIndex(({ name }) => name === category);
const byPrice = (one: Model, other: Model) => one.price - other.price;

const orders: Record<string, (one: Model, other: Model) => number> = {
  RANK: (one, other) => sizeOf(one) - sizeOf(other) || byPrice(one, other),
  POPULARITY: byPopularity,
  PRICE_ASC: byPrice,
  PRICE_DESC: (one, other) => byPrice(other, one),
};

const entryOf = ({ id, name, price, model }: Grade, asked: Asked): CarEntry => ({
  id,
  brand: { id: model.brand.id, name: model.brand.name },
  model: { id: model.id, name: model.name, imgPath: picturesFor(asked).car(model) },
  grade: { id, name, price },
});

export const newCarCatalogueRoutes = [
  get('/api/main/cars/brands/:brandId/models', (asked): BarePage<CarModel> => {
    const { categoryId, sort = 'RANK', page = '0', size = '10' } = asked.query;
    const brand = brands.find(({ id }) => id === Number(asked.params.brandId));
    if (!brand) throw refusal(404, 'no such brand');
    const category = categories.find(({ id }) => id === Number(categoryId));
    const fitting = models
      .filter((model) => model.brand === brand && (!category || model.category === category.name))
      .sort(orders[sort]);
    const start = Number(page) * Number(size);
    const end = start + Number(size);
    const pictures = picturesFor(asked);
    return {
      data: fitting.slice(start, end).map((model) => ({
        id: model.id,
        name: model.name,
        imgPath: pictures.car(model),
        minPrice: model.price,
        category: model.category,
        fuelTypes: model.fuels,
      })),
      page: { hasNext: end < fitting.length },
    };
  }),
  get('/api/main/analytical-car/recommend', (asked): CarEntry[] => {
    const grade = gradeOf(asked.query.gradeId);
    if (!grade) throw refusal(404, 'no such grade');
    return similarGrades(grade, 6).map((one) => entryOf(one, asked));
  }),
  ...keyed('x-api-key', localSettings('').NEW_CAR_DRIVER_KEY, [
    get('/api/newcar/v1/car/popular', (asked) => ({
      success: true,
      payload: popularGrades(10).map((grade) => entryOf(grade, asked)),
    })),
    get('/api/newcar/v2/recent-view-car', (asked) => {
      asked.me();
      return { success: true, payload: popularGrades(3).map((grade) => entryOf(grade, asked)) };
    }),
    get(
      '/api/newcar/v1/autoretail/banner',
      (): ApiPayloadEnvelope<{ is_show_happy_call: boolean }> => ({
        success: true,
        payload: { is_show_happy_call: false },
      }),
    ),
  ]),
];
