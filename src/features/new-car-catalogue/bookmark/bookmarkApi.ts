import { kavrinUrl } from '@/api/clients';
import type { CarEntry } from '@/api/queries/newCar.types';
import type { Id } from '@/api/rest/newCar.types';
import { body, path } from '@/api/rest/wire';

export type GradeIds = { brandId: Id; modelId: Id; gradeId: Id };
/** `id`: of the bookmark, while there is one. */
export type BookmarkStatus = { isMarked: boolean; id?: number | null };

/** The signed-in account's bookmarks of grades. */
export const bookmarkApi = {
  postBookmark: (request: { gradeId: number }) => body<{ id: number }>(kavrinUrl.post('/bookmark-cars', request)),
  deleteBookmark: ({ id }: { id: number }) => body<unknown>(kavrinUrl.delete(path`/bookmark-cars/${id}`)),
  getBookmarkList: () => body<CarEntry[]>(kavrinUrl.get('/bookmark-cars')),
  getBookmarkStatus: (params: GradeIds) => body<BookmarkStatus>(kavrinUrl.get('/bookmark-cars/status', { params })),
};
