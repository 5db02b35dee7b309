import { kavrinUrl } from '@/api/clients';
import type { CarEntry } from '@/api/queries/newCar.types';
import type { Id } from '@/api/rest/newCar.types';
import { list, path, readBody, record } from '@/api/rest/wire';

export type CuratedCar = Pick<CarEntry, 'model' | 'grade'> & {
  brand: { id: number; name: string };
  /** The user's own bookmark of the grade. */
  bookmarkId?: number | null;
};

/** A curation: cars under a theme. */
export type Curation = {
  id: Id;
  keyword: string;
  thumbnailPath: string;
  title: string;
  description: string;
  cars: CuratedCar[];
};
/** A curation as the list holds it. */
export type CurationItem = Pick<Curation, 'id' | 'keyword' | 'thumbnailPath'> & Partial<Curation>;

export const curationApi = {
  getCurationList: () => readBody(kavrinUrl.get('/curations'), list<CurationItem>()),
  getCurationDetail: ({ id }: { id: Id }) => readBody(kavrinUrl.get(path`/curations/${id}`), record<Curation>('cars')),
};
