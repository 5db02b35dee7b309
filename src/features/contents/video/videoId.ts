import { settings } from '@/core/settings';

/** Finds the id after the last of these parts of a link. */
const MARKED = /.*(?:v\/|u\/\w\/|embed\/|watch\?v=|&v=)([^#&?]*)/;

/** The id of a film, from any form of the video service's links. */
export function videoId(link?: string | null) {
  const shortHost = new URL(settings.VIDEO_LINK_HOST).host;
  // In a short link the id follows the host.
  const [, id = ''] = MARKED.exec(link?.replaceAll(`${shortHost}/`, 'embed/') ?? '') ?? [];
  // The id becomes part of an HTML page, so only an id may pass.
  return /^[\w-]{11}$/.test(id) ? id : undefined;
}
