import { kavrinUrl } from '@/api/clients';
import { carEntry } from '@/api/queries/cars.types';
import type { Id } from '@/api/rest/newCar.types';
import { editedLabel, label, list, number, optional, type Reply } from '@/api/rest/shapes';
import { path, readBody } from '@/api/rest/wire';

const curatedCar = {
  brand: carEntry.brand,
  model: carEntry.model,
  grade: carEntry.grade,
  /** The user's own bookmark of the grade. */
  bookmarkId: optional(number),
};
export type CuratedCar = Reply<typeof curatedCar>;

/** A curation as the list holds it. */
const curationItem = { id: number, keyword: label, thumbnailPath: label };
export type CurationItem = Reply<typeof curationItem>;

/** A curation: cars under a theme. */
const curation = {
  ...curationItem,
  id: optional(number),
  title: editedLabel,
  description: editedLabel,
  cars: list(curatedCar),
};
export type Curation = Reply<typeof curation>;

export const curationApi = {
  getCurationList: () => readBody(kavrinUrl.get('/curations'), list(curationItem)),
  getCurationDetail: ({ id }: { id: Id }) => readBody(kavrinUrl.get(path`/curations/${id}`), curation),
};
