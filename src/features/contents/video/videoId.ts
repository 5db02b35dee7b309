import { settings } from '@/core/settings';

/** Finds the id, which follows the last of these parts in a link. */
const ID_IN_LINK = /.*(?:v\/|u\/\w\/|embed\/|shorts\/|live\/|watch\?v=|&v=)([^#&?]*)/;

/** The id of a film, from any form of the video service's links. */
export function videoId(link?: string | null) {
  const shortHost = new URL(settings.VIDEO_LINK_HOST).host;
  // In a short link the id follows the host name, as it follows "embed/" in a long one.
  const [, id = ''] = ID_IN_LINK.exec(link?.trim().replaceAll(`${shortHost}/`, 'embed/') ?? '') ?? [];
  // The id becomes part of an HTML page: anything else could bring code into that page.
  return /^[\w-]{11}$/.test(id) ? id : undefined;
}
