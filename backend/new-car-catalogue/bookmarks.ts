import type { CarEntry } from '@/api/queries/newCar.types';
import type { BookmarkStatus } from '@/features/new-car-catalogue/bookmark/bookmarkApi';
import type { Curation, CurationItem } from '@/features/new-car-catalogue/curation/curationApi';
import { httpError } from '../httpError';
import { del, get, post, type RequestContext } from '../route';
import type { World } from '../world';
import { gradeOf } from './catalogue';
import { curations } from './curations';
import { picturesFor } from './pictures';
import { entryOf } from './records';

/** Adds a bookmark, or returns the one that the grade already has. */
export function bookmark({ newCarCatalogue }: World, accountId: number, gradeId: number) {
  const { bookmarks } = newCarCatalogue;
  const known = bookmarks.find((one) => one.accountId === accountId && one.gradeId === gradeId);
  if (known) return known;
  const made = { id: Math.max(9000, ...bookmarks.map(({ id }) => id)) + 1, accountId, gradeId };
  bookmarks.unshift(made);
  return made;
}

/** The reader's bookmarks; none for a request without a token. */
const ownOf = ({ world, request, me }: Pick<RequestContext, 'world' | 'request' | 'me'>) => {
  const reader = request.headers.has('authorization') ? me().id : undefined;
  return world.newCarCatalogue.bookmarks.filter(({ accountId }) => accountId === reader);
};

type Curated = (typeof curations)[number];

const wordsOf = ({ id, keyword, title, description }: Curated, context: RequestContext) => ({
  id,
  keyword,
  title,
  description,
  thumbnailPath: picturesFor(context).curation(keyword),
});

export const bookmarkRoutes = [
  get('/api/main/bookmark-cars', (context): CarEntry[] => {
    context.me();
    return ownOf(context).flatMap(({ id, gradeId }) => {
      const grade = gradeOf(gradeId);
      return grade ? entryOf(grade, context, id) : [];
    });
  }),
  post('/api/main/bookmark-cars', ({ world, me, body }): { id: number } => {
    const grade = gradeOf((body as { gradeId?: number }).gradeId);
    if (!grade) throw httpError(404, 'no such grade');
    return { id: bookmark(world, me().id, grade.id).id };
  }),
  del('/api/main/bookmark-cars/:id', ({ world, mine, params }) => {
    const { bookmarks } = world.newCarCatalogue;
    const found = mine(bookmarks.find(({ id }) => id === Number(params.id)));
    bookmarks.splice(bookmarks.indexOf(found), 1);
    return new Response(null, { status: 204 });
  }),
  get('/api/main/bookmark-cars/status', (context): BookmarkStatus => {
    const found = ownOf(context).find(({ gradeId }) => gradeId === Number(context.query.gradeId));
    return { isMarked: !!found, id: found?.id ?? null };
  }),
  get('/api/main/curations', (context): CurationItem[] => curations.map((one) => wordsOf(one, context))),
  get('/api/main/curations/:id', (context): Curation => {
    const found = curations.find(({ id }) => id === Number(context.params.id));
    if (!found) throw httpError(404, 'no such curation');
    const own = ownOf(context);
    const cars = found.grades.map((grade) => {
      const { model, grade: shown } = entryOf(grade, context);
      const bookmarkId = own.find(({ gradeId }) => gradeId === grade.id)?.id;
      return { bookmarkId, brand: { id: grade.model.brand.id, name: grade.model.brand.name }, model, grade: shown };
    });
    return { ...wordsOf(found, context), cars };
  }),
];
