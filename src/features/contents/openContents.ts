import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { ContentsItem, ContentsViewType } from '@/api/rest/contents.types';
import { push } from '@/core/navigation';

const DETAIL_ROUTES = {
  sliding: 'ContentsDetailSlide',
  blog: 'ContentsDetailHtml',
  html: 'ContentsDetailHtml',
  movie: 'ContentsDetailMovie',
  radio: 'ContentsDetailRadio',
} as const satisfies Record<ContentsViewType, string>;
type DetailRoute = (typeof DETAIL_ROUTES)[ContentsViewType];

/** How a content is shown decides its page, not its kind. A way that is unknown here has no page. */
const getContentsDetailRoute = (viewType: ContentsViewType): DetailRoute | undefined => DETAIL_ROUTES[viewType];

/** For taps on a content: tells of it, then opens its page. */
export function useOpenContents() {
  const { sendEvent } = useAnalytics();
  return (
    event: ActionEventKey,
    { contents_id, view_type }: ContentsItem,
    route = getContentsDetailRoute(view_type),
  ) => {
    sendEvent(event, { internal: { object_id: String(contents_id) }, ga: { eventParams: { contents_id } } });
    if (route) push(route, { id: contents_id });
  };
}
