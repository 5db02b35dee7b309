import { settings } from '@/core/settings';
import { shareLink } from '@/core/share';

/** Shares a page of the app by the path that opens it. */
export const shareCar = (path: string) => shareLink('CAR_MODEL', `${settings.APP_SCHEME}://${path}`);
