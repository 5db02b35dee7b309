import { type Answers, useWrite } from '@/api/useWrite';
import { orGone, type Write } from '@/api/write';
import { bookmarkApi } from './bookmarkApi';

type Made = { id: number };

const making: Write<{ gradeId: number }, Made> = {
  send: bookmarkApi.postBookmark,
  find: async ({ gradeId }) => (await bookmarkApi.getBookmarkList()).find(({ grade }) => grade.id === gradeId),
};
const removing: Write<{ id: number }, unknown> = { send: (bookmark) => orGone(bookmarkApi.deleteBookmark(bookmark)) };

/**
 * Makes and removes the signed-in person's bookmarks, one request at a time for each. Whoever calls renews what it shows:
 * `onSuccess` belongs to `toggle`, the others take their own.
 */
export function useBookmarkStatus({ onSuccess }: Answers<unknown> = {}) {
  const { write: make } = useWrite(making, ({ gradeId }) => gradeId);
  const { write: remove } = useWrite(removing, ({ id }) => id);
  return {
    toggle: (gradeId: number, bookmarkId?: number | null) =>
      bookmarkId ? remove({ id: bookmarkId }, { onSuccess }) : make({ gradeId }, { onSuccess }),
    post: (gradeId: number, answers?: Answers<Made>) => make({ gradeId }, answers),
    delete: (id: number, answers?: Answers<unknown>) => remove({ id }, answers),
  };
}
