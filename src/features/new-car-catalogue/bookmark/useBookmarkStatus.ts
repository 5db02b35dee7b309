import { errorReply } from '@/api/envelopes';
import { useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';
import { stepsOfSession } from '@/core/session';
import { bookmarkApi } from './bookmarkApi';

/** `isMarked`: the wanted state. `id`: the bookmark's id as the screen knows it. */
type Mark = { gradeId: number; isMarked: boolean; id?: number | null };
type Marked = { id?: number };

const bookmarkOf = async (gradeId: number) =>
  (await bookmarkApi.getBookmarkList()).find(({ grade }) => grade.id === gradeId);

async function remove({ gradeId, id }: Mark): Promise<Marked> {
  const step = stepsOfSession();
  try {
    if (id) await bookmarkApi.deleteBookmark({ id });
  } catch (error) {
    if (errorReply(error)?.status !== 404) throw error;
    id = undefined;
  }
  // The screen's id may be out of date: the grade can have a newer bookmark.
  const current = id ? undefined : await step(bookmarkOf(gradeId));
  if (current) await bookmarkApi.deleteBookmark(current);
  return {};
}

const marking: Write<Mark, Marked> = {
  record: ({ gradeId }) => ['bookmark', gradeId],
  choices: 'last',
  send: (mark) => (mark.isMarked ? bookmarkApi.postBookmark({ gradeId: mark.gradeId }) : remove(mark)),
  find: async ({ gradeId, isMarked }) => {
    const bookmark = await bookmarkOf(gradeId);
    return !!bookmark === isMarked ? { id: bookmark?.id } : undefined;
  },
  changes: ['bookmark'],
  waits: true,
};

/** Adds or removes the signed-in user's bookmark of a grade. */
export function useBookmarkStatus() {
  const { write } = useWrite(marking);
  return {
    toggle: (gradeId: number, id?: number | null) => write({ gradeId, id, isMarked: !id }),
  };
}
