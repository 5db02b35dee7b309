import type { ApiPayloadEnvelope, BarePage } from '@/api/envelopes';
import type {
  CarBrand,
  CarBrandDetail,
  CarCategory,
  CarColor,
  CarDefaultOption,
  CarGrade,
  CarGradeSpec,
  CarModel,
  CarSelectOption,
} from '@/api/queries/cars.types';
import { httpError } from '../httpError';
import { get } from '../route';
import { brandProfiles } from './brandProfiles';
import { brands, gradeOf, grades, type Model, modelOf, models } from './catalogue';
import { categories } from './classes';
import { coloursOf, defaultOptionsOf, optionsOf, PAINT_WITHOUT_CAR } from './extras';
import { picturesFor } from './pictures';
import { byPopularity } from './popular';
import { gradeRecord, modelRecord } from './records';
import { specOf } from './specs';

/** It comes without a colour for the area behind its logo. */
const BRAND_WITHOUT_COLOUR = '로터스';

/** The categories are listed from the smallest class to the largest. */
const classRank = ({ category }: Model) => categories.findIndex(({ name }) => name === category);
const byPrice = (a: Model, b: Model) => a.price - b.price;

const sortOrders: Record<string, (a: Model, b: Model) => number> = {
  RANK: (a, b) => classRank(a) - classRank(b) || byPrice(a, b),
  POPULARITY: byPopularity,
  PRICE_ASC: byPrice,
  PRICE_DESC: (a, b) => byPrice(b, a),
};

/** Returns the record, or answers 404 where the catalogue has none. */
function orNotFound<Item>(item: Item | undefined) {
  if (!item) throw httpError(404, 'not in the catalogue');
  return item;
}
const brandOf = (id: string | undefined) => orNotFound(brands.find((brand) => brand.id === Number(id)));

export const carRoutes = [
  get('/api/main/cars/brands', (context): CarBrand[] =>
    brands.map((brand) => ({
      id: brand.id,
      name: brand.name,
      whiteLogoPath: picturesFor(context).whiteLogo(brand),
      logoBackgroundColor:
        brand.name === BRAND_WITHOUT_COLOUR ? '' : (brandProfiles.get(brand.name)?.colour ?? '#374151'),
    })),
  ),
  get('/api/main/cars/brands/:id', (context): CarBrandDetail => {
    const brand = brandOf(context.params.id);
    const pictures = picturesFor(context);
    return {
      ...brand,
      description: brandProfiles.get(brand.name)?.description ?? '',
      imgPath: pictures.showroom(brand),
      logoImgPath: pictures.mark(brand),
    };
  }),
  get('/api/main/cars/categories', ({ query }): CarCategory[] => {
    const brand = brandOf(query.brandId);
    return categories.filter(({ name }) => models.some((model) => model.brand === brand && model.category === name));
  }),
  get('/api/main/cars/brands/:brandId/models', (context): BarePage<CarModel> => {
    const { categoryId, sort = 'RANK', page = '0', size = '10' } = context.query;
    const brand = brandOf(context.params.brandId);
    const category = categories.find(({ id }) => id === Number(categoryId));
    const matchingModels = models
      .filter((model) => model.brand === brand && (!category || model.category === category.name))
      .sort(sortOrders[sort]);
    const end = (Number(page) + 1) * Number(size);
    // The last model of a page comes again with the next one, as if it had just moved down the list.
    const start = Math.max(0, end - Number(size) - 1);
    return {
      data: matchingModels.slice(start, end).map((model) => modelRecord(model, context)),
      page: { hasNext: end < matchingModels.length },
    };
  }),
  get('/api/main/cars/models/:id', (context): CarModel => modelRecord(orNotFound(modelOf(context.params.id)), context)),
  get('/api/main/cars/models/:id/grades', ({ params }): CarGrade[] => {
    const model = orNotFound(modelOf(params.id));
    return grades.filter((grade) => grade.model === model).map(gradeRecord);
  }),
  get('/api/main/cars/grades/:id', ({ params }): CarGradeSpec => {
    const grade = orNotFound(gradeOf(params.id));
    return { grade: gradeRecord(grade), spec: specOf(grade) };
  }),
  get('/api/main/cars/grades/:id/default-options', ({ params }): CarDefaultOption[] =>
    defaultOptionsOf(orNotFound(gradeOf(params.id))),
  ),
  get('/api/main/cars/grades/:id/select-options', ({ params }): CarSelectOption[] =>
    optionsOf(orNotFound(gradeOf(params.id))).map(({ id, name, price = null }) => ({ id, name, price })),
  ),
  get('/api/main/cars/grades/:id/colors', (context): CarColor[] => {
    const grade = orNotFound(gradeOf(context.params.id));
    const pictures = picturesFor(context);
    return coloursOf(grade)
      .filter(({ position }) => !context.query.position || position === Number(context.query.position))
      .map((colour) => ({
        ...colour,
        series: '',
        textureImgPath: pictures.paint(colour.name),
        // Only a colour of the exterior (1) shows on the picture of the car.
        carImgPath:
          colour.name === PAINT_WITHOUT_CAR ? '' : pictures.car(grade.model, colour.position === 1 ? colour.name : ''),
      }));
  }),
  get(
    // In spite of the path, `id` is a model's id. The reply names that model's category.
    '/api/platform/v2/car/categories/:id',
    ({ params }): ApiPayloadEnvelope<{ categoryName: string }> => ({
      success: true,
      payload: { categoryName: orNotFound(modelOf(params.id)).category },
    }),
  ),
];
