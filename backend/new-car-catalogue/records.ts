import type { CarEntry, CarGrade, CarModel } from '@/api/queries/cars.types';
import type { RequestContext } from '../route';
import type { Grade, Model } from './catalogue';
import { picturesFor } from './pictures';

export const modelRecord = (model: Model, context: RequestContext): CarModel => ({
  id: model.id,
  name: model.name,
  imgPath: picturesFor(context).car(model),
  minPrice: model.price,
  category: model.category,
  fuelTypes: model.fuels,
});

export const gradeRecord = ({ id, name, year, price, fuel }: Grade): CarGrade => ({
  id,
  name,
  year,
  price,
  fuelType: fuel,
});

/** A car as a row of a list. `entryId`: the bookmark's id in the list of bookmarks; other lists have the grade's. */
export const entryOf = ({ id, name, price, model }: Grade, context: RequestContext, entryId = id): CarEntry => ({
  id: entryId,
  brand: { id: model.brand.id, name: model.brand.name },
  model: { id: model.id, name: model.name, imgPath: picturesFor(context).car(model) },
  grade: { id, name, price },
});
