import { toBase64 } from '@/core/base64';
import type { ConnectedCarMaker } from '@/core/constants/connectedCars';
import { settings } from '@/core/settings';

/** Address of the maker's sign-in page for one car. The page sends `state`, the car's id, back to our server. */
export const signInAddress = ({ connectedUrl }: ConnectedCarMaker, vehicleId: number) =>
  `${connectedUrl}&state=${toBase64(`vehicleId:${vehicleId}`)}`;

const LAST_PAGE = `${settings.KAVRIN_WEBVIEW_URL}/connected/cardata`;

/**
 * How the maker's sign-in has ended, by the address of the open page; undefined while the sign-in goes on. Only our own
 * last page counts: the maker's addresses may contain the same words.
 */
export function outcomeOf(address: string): 'linked' | 'refused' | undefined {
  const rest = address.startsWith(LAST_PAGE) ? address.slice(LAST_PAGE.length) : undefined;
  // The second check leaves out pages whose name only begins alike, as `cardatabase`.
  if (rest === undefined || /^[^/?#]/.test(rest)) return undefined;
  return /(?<!un)success/.test(rest) ? 'linked' : 'refused';
}
