import { queryOptions } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import { type BookmarkStatus, bookmarkApi, findBookmark, type GradeIds } from './bookmarkApi';

const { bookmark: bookmarkKey } = queryKeyRegistry;

/** The server tells the state only for all three ids, and some cars come without that of their brand. */
async function loadStatus(ids: GradeIds): Promise<BookmarkStatus> {
  if (Object.values(ids).every(Number)) return bookmarkApi.getBookmarkStatus(ids);
  const bookmark = await findBookmark(Number(ids.gradeId));
  return { isMarked: !!bookmark, id: bookmark?.id };
}

export const bookmarkQuery = {
  getBookmarkList: () =>
    queryOptions({ queryKey: [bookmarkKey.getBookmarkList], queryFn: bookmarkApi.getBookmarkList }),
  getBookmarkStatus: (ids: GradeIds) =>
    queryOptions({
      queryKey: [bookmarkKey.getBookmarkStatus, ids],
      queryFn: () => loadStatus(ids),
    }),
};
