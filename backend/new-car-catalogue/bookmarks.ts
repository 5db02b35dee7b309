import type { CarEntry } from '@/api/queries/cars.types';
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
export function addBookmark({ newCarCatalogue }: World, accountId: number, gradeId: number) {
  const { bookmarks } = newCarCatalogue;
  const existingBookmark = bookmarks.find(
    (bookmark) => bookmark.accountId === accountId && bookmark.gradeId === gradeId,
  );
  if (existingBookmark) return existingBookmark;
  const newBookmark = { id: Math.max(9000, ...bookmarks.map(({ id }) => id)) + 1, accountId, gradeId };
  bookmarks.unshift(newBookmark);
  return newBookmark;
}

/** The caller's bookmarks; none for a request without a token. */
const bookmarksOfCaller = ({
  world,
  request,
  requireAccount,
}: Pick<RequestContext, 'world' | 'request' | 'requireAccount'>) => {
  const callerId = request.headers.has('authorization') ? requireAccount().id : undefined;
  return world.newCarCatalogue.bookmarks.filter(({ accountId }) => accountId === callerId);
};

const curationRecord = ({ id, keyword, title, description }: (typeof curations)[number], context: RequestContext) => ({
  id,
  keyword,
  title,
  description,
  thumbnailPath: picturesFor(context).curation(keyword),
});

export const bookmarkRoutes = [
  get('/api/main/bookmark-cars', (context): CarEntry[] => {
    context.requireAccount();
    return bookmarksOfCaller(context).flatMap(({ id, gradeId }) => {
      const grade = gradeOf(gradeId);
      return grade ? entryOf(grade, context, id) : [];
    });
  }),
  post('/api/main/bookmark-cars', ({ world, requireAccount, body }): { id: number } => {
    const grade = gradeOf((body as { gradeId?: number }).gradeId);
    if (!grade) throw httpError(404, 'no such grade');
    return { id: addBookmark(world, requireAccount().id, grade.id).id };
  }),
  del('/api/main/bookmark-cars/:id', ({ world, requireOwn, params }) => {
    const { bookmarks } = world.newCarCatalogue;
    const bookmark = requireOwn(bookmarks.find(({ id }) => id === Number(params.id)));
    bookmarks.splice(bookmarks.indexOf(bookmark), 1);
    return new Response(null, { status: 204 });
  }),
  get('/api/main/bookmark-cars/status', (context): BookmarkStatus => {
    const bookmark = bookmarksOfCaller(context).find(({ gradeId }) => gradeId === Number(context.query.gradeId));
    return { isMarked: !!bookmark, id: bookmark?.id ?? null };
  }),
  get('/api/main/curations', (context): CurationItem[] =>
    curations.map((curation) => curationRecord(curation, context)),
  ),
  get('/api/main/curations/:id', (context): Curation => {
    const curation = curations.find(({ id }) => id === Number(context.params.id));
    if (!curation) throw httpError(404, 'no such curation');
    const bookmarks = bookmarksOfCaller(context);
    const cars = curation.grades.map((grade) => {
      const entry = entryOf(grade, context);
      const bookmarkId = bookmarks.find(({ gradeId }) => gradeId === grade.id)?.id;
      const { id, name } = grade.model.brand;
      return { bookmarkId, brand: { id, name }, model: entry.model, grade: entry.grade };
    });
    return { ...curationRecord(curation, context), cars };
  }),
];
