import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { ContentsCategory, ContentsDetail, ContentsItem } from '@/api/rest/contents.types';
import { localSettings } from '@/core/settings.types';
import { requireApiKey } from '../gateway';
import { get, type RequestContext } from '../route';
import { contentsFiles } from './files';
import { categories, contents, detailOf, itemOf, kindOf } from './library';
import { contentsPages } from './pages';

type List = ApiPayloadEnvelope<{ contents_list: ContentsItem[] }>;

const urlsFor =
  ({ request }: RequestContext) =>
  (path: string) =>
    new URL(path, request.url).href;

/** One page of the list, or the whole list if the request names no page. */
function listContents(context: RequestContext): List {
  const { contents_type, category_id, tag, contents_id, sorting_type, page_no, per_page = '10' } = context.query;
  const matches = contents.filter(
    (content) =>
      (!contents_type || kindOf(content) === contents_type) &&
      (!category_id || content.category === Number(category_id)) &&
      (!tag || content.tags?.includes(tag)) &&
      // The content that is open in the app: the list below it leaves it out.
      content.id !== Number(contents_id),
  );
  if (sorting_type === 'best') matches.sort((a, b) => b.views - a.views);
  const startIndex = page_no ? (Number(page_no) - 1) * Number(per_page) : 0;
  const endIndex = page_no ? startIndex + Number(per_page) : undefined;
  return {
    success: true,
    payload: { contents_list: matches.slice(startIndex, endIndex).map((content) => itemOf(content, urlsFor(context))) },
  };
}

export const contentsRoutes = [
  ...requireApiKey('x-api-key', localSettings('').NEW_CAR_CONTENTS_KEY, [
    get(
      '/api/newcar/v1/contents/category',
      (): ApiPayloadEnvelope<ContentsCategory[]> => ({ success: true, payload: categories }),
    ),
    get('/api/newcar/v1/contents/list2', listContents),
    get('/api/newcar/v1/contents/except/list', listContents),
    get('/api/newcar/v1/contents/data', (context): ApiPayloadEnvelope<ContentsDetail | null> => {
      const content = contents.find(({ id }) => id === Number(context.query.contents_id));
      return { success: true, payload: content ? detailOf(content, urlsFor(context)) : null };
    }),
  ]),
  ...contentsPages,
  ...contentsFiles,
];
