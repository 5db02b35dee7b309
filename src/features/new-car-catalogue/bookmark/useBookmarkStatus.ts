import { changedData } from '@/api/answers';
import { errorReply } from '@/api/envelopes';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';
import { createSessionGuard, inSameSession } from '@/core/session';
import { type BookmarkStatus, bookmarkApi, findBookmark, type GradeIds } from './bookmarkApi';

/** `isMarked`: the new state. `id`: the bookmark's id as the screen knows it. */
type BookmarkChange = {
  gradeId: number;
  isMarked: boolean;
  id?: number | null;
  /** The user has just signed in: the grade may have a bookmark already. */
  isStateUnknown?: true;
};
/** The bookmark's id; none after a removal. */
type Result = { id?: number | null };

async function addBookmark({ gradeId, isStateUnknown }: BookmarkChange): Promise<Result> {
  const existingBookmark = isStateUnknown && (await inSameSession(findBookmark(gradeId)));
  return existingBookmark || bookmarkApi.postBookmark({ gradeId });
}

async function removeBookmark({ gradeId, id }: BookmarkChange): Promise<Result> {
  const guardSession = createSessionGuard();
  try {
    if (id) {
      await bookmarkApi.deleteBookmark({ id });
      return {};
    }
  } catch (error) {
    if (errorReply(error)?.status !== 404) throw error;
  }
  // The screen's id was out of date: the grade may have a newer bookmark.
  const newerBookmark = await guardSession(findBookmark(gradeId));
  if (newerBookmark?.id) await bookmarkApi.deleteBookmark({ id: newerBookmark.id });
  return {};
}

const bookmarkWrite: Write<BookmarkChange, Result> = {
  recordKey: ({ gradeId }) => ['bookmark', gradeId],
  queue: 'last',
  send: (change) => (change.isMarked ? addBookmark(change) : removeBookmark(change)),
  findOutcome: async ({ gradeId, isMarked }) => {
    const bookmark = await findBookmark(gradeId);
    return !!bookmark === isMarked ? { id: bookmark?.id } : undefined;
  },
  accept: ({ id = null }, { gradeId, isMarked }) =>
    changedData<BookmarkStatus>(
      {
        queryKey: [queryKeyRegistry.bookmark.getBookmarkStatus],
        predicate: ({ queryKey }) => Number((queryKey[1] as GradeIds).gradeId) === gradeId,
      },
      (status) => (status.isMarked === isMarked ? status : { isMarked, id }),
    ),
  changes: ['bookmark'],
  awaitsReload: true,
};

/** Adds or removes the signed-in user's bookmark of a grade. */
export function useBookmarkStatus() {
  const { write } = useWrite(bookmarkWrite);
  return {
    toggle: (gradeId: number, id?: number | null) => write({ gradeId, id, isMarked: !id }),
    /** For a tap before the sign-in. */
    addAfterSignIn: (gradeId: number) => write({ gradeId, isMarked: true, isStateUnknown: true }),
  };
}
