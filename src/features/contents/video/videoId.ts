import { settings } from '@/core/settings';

/** The last of the marks that an id follows. */
const MARKED = /.*(?:v\/|u\/\w\/|embed\/|watch\?v=|&v=)([^#&?]*)/;

/** The film that a link of the video service leads to, in whatever form it was copied. */
export function videoId(link?: string | null) {
  const shortHost = new URL(settings.VIDEO_LINK_HOST).host;
  const [, id = ''] = MARKED.exec(link?.replaceAll(`${shortHost}/`, 'embed/') ?? '') ?? [];
  // It goes into a page's text: nothing else may get there.
  return /^[\w-]{11}$/.test(id) ? id : undefined;
}
