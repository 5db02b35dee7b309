import { kavrinUrl } from '@/api/clients';
import type { CarEntry } from '@/api/queries/newCar.types';
import type { Id } from '@/api/rest/newCar.types';
import { list, path, readBody, record } from '@/api/rest/wire';

export type GradeIds = { brandId: Id; modelId: Id; gradeId: Id };
/** `id`: the bookmark's id, if there is one. */
export type BookmarkStatus = { isMarked: boolean; id?: number | null };

/** The signed-in account's bookmarks of grades. */
export const bookmarkApi = {
  postBookmark: (request: { gradeId: number }) =>
    readBody(kavrinUrl.post('/bookmark-cars', request), record<{ id: number }>('id')),
  deleteBookmark: ({ id }: { id: number }) => readBody(kavrinUrl.delete(path`/bookmark-cars/${id}`)),
  getBookmarkList: () => readBody(kavrinUrl.get('/bookmark-cars'), list<CarEntry>()),
  getBookmarkStatus: (params: GradeIds) =>
    readBody(kavrinUrl.get('/bookmark-cars/status', { params }), record<BookmarkStatus>('isMarked')),
};
