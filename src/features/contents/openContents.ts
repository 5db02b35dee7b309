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

/** The page for a content's `view_type`; an unknown one has no page. */
const getContentsDetailRoute = (viewType?: ContentsViewType | null): DetailRoute | undefined =>
  viewType ? DETAIL_ROUTES[viewType] : undefined;

/**
 * Returns the handler for a tap on a content: it sends an event and opens the content's page. The cards of films and
 * radio pass their `route`, whatever `view_type` says.
 */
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
