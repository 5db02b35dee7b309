import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { ContentsCategory, ContentsDetail, ContentsItem } from '@/api/rest/contents.types';
import { localSettings } from '@/core/settings.types';
import { requireApiKey } from '../gateway';
import { get, type RequestContext } from '../route';
import { contentsFiles } from './files';
import { categories, contents, detailOf, itemOf, kindOf } from './library';
import { contentsPages } from './pages';

type List = ApiPayloadEnvelope<{ contents_list: ContentsItem[] }>;

const addresses =
  ({ request }: RequestContext) =>
  (path: string) =>
    new URL(path, request.url).href;

/** One page of the list, or all of it when no page is asked for. */
function list(context: RequestContext): List {
  const { contents_type, category_id, tag, contents_id, sorting_type, page_no, per_page = '10' } = context.query;
  const fitting = contents.filter(
    (content) =>
      (!contents_type || kindOf(content) === contents_type) &&
      (!category_id || content.category === Number(category_id)) &&
      (!tag || content.tags?.includes(tag)) &&
      // The open content, which is left out of the list below it.
      content.id !== Number(contents_id),
  );
  if (sorting_type === 'best') fitting.sort((one, other) => other.views - one.views);
  const start = page_no ? (Number(page_no) - 1) * Number(per_page) : 0;
  const end = page_no ? start + Number(per_page) : undefined;
  return {
    success: true,
    payload: { contents_list: fitting.slice(start, end).map((content) => itemOf(content, addresses(context))) },
  };
}

export const contentsRoutes = [
  ...requireApiKey('x-api-key', localSettings('').NEW_CAR_CONTENTS_KEY, [
    get(
      '/api/newcar/v1/contents/category',
      (): ApiPayloadEnvelope<ContentsCategory[]> => ({ success: true, payload: categories }),
    ),
    get('/api/newcar/v1/contents/list2', list),
    get('/api/newcar/v1/contents/except/list', list),
    get('/api/newcar/v1/contents/data', (context): ApiPayloadEnvelope<ContentsDetail | null> => {
      const content = contents.find(({ id }) => id === Number(context.query.contents_id));
      return { success: true, payload: content ? detailOf(content, addresses(context)) : null };
    }),
  ]),
  ...contentsPages,
  ...contentsFiles,
];
