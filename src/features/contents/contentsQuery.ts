import { type QueryKey, queryOptions } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { findCachedRow } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { ContentsDetail, ContentsItem, ContentsListParams, ContentsType } from '@/api/rest/contents.types';

export const loadContents = async (params: ContentsListParams) =>
  (await kavrinApi.contents.getList(params)).payload.contents_list;

const listQuery = (queryKey: QueryKey, params: ContentsListParams) =>
  queryOptions({ queryKey, queryFn: () => loadContents(params) });

const LISTS = [
  queryKeyRegistry.CONTENTS_HOME_LIST,
  queryKeyRegistry.CONTENTS_TOP3_LIST,
  queryKeyRegistry.CONTENTS_TAG_LIST,
  queryKeyRegistry.CONTENTS_TV_LIST,
  queryKeyRegistry.CONTENTS_MAGAZINE_LIST,
];

/** The title and picture of a content, if a list has already loaded them. */
export function detailFromLists(id: number): ContentsDetail | undefined {
  const hasId = ({ contents_id }: ContentsItem) => contents_id === id;
  const contents_header = LISTS.map((name) => findCachedRow([name], hasId)).find(Boolean);
  return contents_header && { contents_header, content_detail_list: [] };
}

/** The queries for contents. Screens that use the same one share its answer. */
export const contentsQuery = {
  /** The five newest contents of a kind, without the one with `contents_id`. */
  newest: (contents_type: ContentsType, contents_id?: number) =>
    listQuery([queryKeyRegistry.CONTENTS_HOME_LIST, contents_type, ...(contents_id ? [contents_id] : [])], {
      contents_type,
      page_no: 1,
      per_page: 5,
      sorting_type: 'recent',
      contents_id,
    }),
  /** All radio episodes, newest first. */
  radio: () => listQuery([queryKeyRegistry.CONTENTS_RADIO_LIST], { contents_type: 'radio', sorting_type: 'recent' }),
  top3: () => listQuery([queryKeyRegistry.CONTENTS_TOP3_LIST], { sorting_type: 'best', page_no: 1, per_page: 3 }),
  tagged: (tag: string) => listQuery([queryKeyRegistry.CONTENTS_TAG_LIST, tag], { tag }),
  categories: () =>
    queryOptions({
      queryKey: [queryKeyRegistry.CONTENTS_CATEGORY_LIST],
      queryFn: async () => (await kavrinApi.contents.getCategory()).payload,
    }),
  /** A content, or null when it does not exist. Title and picture are there at once if a list has them. */
  detail: (contents_id: number) =>
    queryOptions({
      queryKey: [queryKeyRegistry.CONTENTS_DETAIL, contents_id],
      queryFn: async () => (await kavrinApi.contents.getDetail({ contents_id }))?.payload ?? null,
      placeholderData: () => detailFromLists(contents_id),
    }),
};
