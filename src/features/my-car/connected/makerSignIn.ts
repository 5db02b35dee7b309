import { toBase64 } from '@/core/base64';
import type { ConnectedCarMaker } from '@/core/constants/connectedCars';
import { settings } from '@/core/settings';

/** The maker's sign-in page for one car: it hands the car's name back to our server. */
export const signInAddress = ({ connectedUrl }: ConnectedCarMaker, vehicleId: number) =>
  `${connectedUrl}&state=${toBase64(`vehicleId:${vehicleId}`)}`;

const LAST_PAGE = `${settings.KAVRIN_WEBVIEW_URL}/connected/cardata`;

/**
 * How the maker's sign-in has ended, told by the page of ours that it leads to; nothing while it goes on. Pages of others
 * may bear the same words in their addresses.
 */
export function outcomeOf(address: string): 'linked' | 'refused' | undefined {
  const rest = address.startsWith(LAST_PAGE) ? address.slice(LAST_PAGE.length) : undefined;
  if (rest === undefined || /^[^/?#]/.test(rest)) return undefined;
  return rest.split(/[^a-z]+/i).includes('success') ? 'linked' : 'refused';
}
