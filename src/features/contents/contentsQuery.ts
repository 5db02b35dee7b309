import { type QueryKey, queryOptions } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { listedRow } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { ContentsDetail, ContentsItem, ContentsListParams, ContentsType } from '@/api/rest/contents.types';

export const loadContents = async (params: ContentsListParams) =>
  (await kavrinApi.contents.getList(params)).payload.contents_list;

const list = (queryKey: QueryKey, params: ContentsListParams) =>
  queryOptions({ queryKey, queryFn: () => loadContents(params) });

const LISTS = [
  queryKeyRegistry.CONTENTS_HOME_LIST,
  queryKeyRegistry.CONTENTS_TOP3_LIST,
  queryKeyRegistry.CONTENTS_TAG_LIST,
  queryKeyRegistry.CONTENTS_TV_LIST,
  queryKeyRegistry.CONTENTS_MAGAZINE_LIST,
];

/** What the lists know of a content: its title and picture. */
function listed(id: number): ContentsDetail | undefined {
  const isIt = ({ contents_id }: ContentsItem) => contents_id === id;
  const contents_header = LISTS.map((name) => listedRow([name], isIt)).find(Boolean);
  return contents_header && { contents_header, content_detail_list: [] };
}

/** Screens that ask for the same share one answer. */
export const contentsQuery = {
  /** The five newest of a kind, on a content's own page without that one. */
  newest: (contents_type: ContentsType, contents_id?: number) =>
    list([queryKeyRegistry.CONTENTS_HOME_LIST, contents_type, ...(contents_id ? [contents_id] : [])], {
      contents_type,
      page_no: 1,
      per_page: 5,
      sorting_type: 'recent',
      contents_id,
    }),
  /** All episodes, newest first. */
  radio: () => list([queryKeyRegistry.CONTENTS_RADIO_LIST], { contents_type: 'radio', sorting_type: 'recent' }),
  top3: () => list([queryKeyRegistry.CONTENTS_TOP3_LIST], { sorting_type: 'best', page_no: 1, per_page: 3 }),
  tagged: (tag: string) => list([queryKeyRegistry.CONTENTS_TAG_LIST, tag], { tag }),
  categories: () =>
    queryOptions({
      queryKey: [queryKeyRegistry.CONTENTS_CATEGORY_LIST],
      queryFn: async () => (await kavrinApi.contents.getCategory()).payload,
    }),
  /** Null when there is no such content. Its title and picture stand at once. */
  detail: (contents_id: number) =>
    queryOptions({
      queryKey: [queryKeyRegistry.CONTENTS_DETAIL, contents_id],
      queryFn: async () => (await kavrinApi.contents.getDetail({ contents_id }))?.payload ?? null,
      placeholderData: () => listed(contents_id),
    }),
};
