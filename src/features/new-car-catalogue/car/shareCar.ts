import { settings } from '@/core/settings';
import { shareLink } from '@/core/share';

/** Shares a link to a page of the app; `path` is its deep-link path. */
export const shareCar = (path: string) => shareLink('CAR_MODEL', `${settings.APP_SCHEME}://${path}`);
