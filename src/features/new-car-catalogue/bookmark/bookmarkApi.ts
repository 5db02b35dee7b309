import { kavrinUrl } from '@/api/clients';
import { carEntry } from '@/api/queries/cars.types';
import type { Id } from '@/api/rest/newCar.types';
import { flag, list, number, optional, type Reply } from '@/api/rest/shapes';
import { path, readBody } from '@/api/rest/wire';

export type GradeIds = { brandId: Id; modelId: Id; gradeId: Id };
/** `id`: the bookmark's id, if there is one. */
const bookmarkStatus = { isMarked: flag, id: optional(number) };
export type BookmarkStatus = Reply<typeof bookmarkStatus>;

/** The signed-in account's bookmarks of grades. */
export const bookmarkApi = {
  postBookmark: (request: { gradeId: number }) => readBody(kavrinUrl.post('/bookmark-cars', request), { id: number }),
  deleteBookmark: ({ id }: { id: number }) => readBody(kavrinUrl.delete(path`/bookmark-cars/${id}`)),
  getBookmarkList: () => readBody(kavrinUrl.get('/bookmark-cars'), list(carEntry)),
  getBookmarkStatus: (params: GradeIds) => readBody(kavrinUrl.get('/bookmark-cars/status', { params }), bookmarkStatus),
};

export const findBookmark = async (gradeId: number) =>
  (await bookmarkApi.getBookmarkList()).find(({ grade }) => grade.id === gradeId);
