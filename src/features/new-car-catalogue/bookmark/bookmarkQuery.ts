import { queryOptions } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import { bookmarkApi, type GradeIds } from './bookmarkApi';

const { bookmark: bookmarkKey } = queryKeyRegistry;

export const bookmarkQuery = {
  getBookmarkList: () =>
    queryOptions({ queryKey: [bookmarkKey.getBookmarkList], queryFn: bookmarkApi.getBookmarkList }),
  getBookmarkStatus: (ids: GradeIds) =>
    queryOptions({
      queryKey: [bookmarkKey.getBookmarkStatus, ids],
      queryFn: () => bookmarkApi.getBookmarkStatus(ids),
    }),
};
