import type {
  FavoritePlaceRecord,
  NewFavoritePlace,
  NewRecentSearchKeyword,
  RecentSearchKeywordRecord,
} from '@/features/chauffeur/drivingAgentApi.types';
import { httpError } from '../httpError';
import { del, get, post, put, type RequestContext } from '../route';
import { now } from '../world';
import { rider } from './rider';
import type { StoredPlace } from './stored';
import { timeText } from './trips';

const KEYWORDS = '/api/platform/v2/driving-agent/search-keywords';
const LIMIT = 20;

function own(context: RequestContext) {
  const { accountId } = rider(context);
  return context.world.chauffeur.places.filter((place) => place.accountId === accountId);
}

const namedPlace = (context: RequestContext<`${string}/:uid`>) => {
  const place = own(context).find(({ uid }) => uid === context.params.uid);
  if (!place) throw httpError(404);
  return place;
};

function add(context: RequestContext, place: Partial<StoredPlace> & NewPlace) {
  const { world } = context;
  const { accountId } = rider(context);
  const time = now(world);
  const { address, placeName, latitude, longitude, placeType } = place;
  const uid = `place-${accountId}-${time.getTime()}-${world.chauffeur.places.length}`;
  const kept = { address, placeName, latitude, longitude, placeType };
  world.chauffeur.places.unshift({ accountId, uid, ...kept, isFavorite: false, createdAt: timeText(time) });
  return { success: true, payload: { uid } };
}
type NewPlace = Omit<NewFavoritePlace, 'placeType'>;

export const placeRoutes = [
  get(KEYWORDS, (context) => {
    const payload: RecentSearchKeywordRecord[] = own(context)
      .filter(({ placeType }) => !placeType)
      .slice(0, LIMIT)
      .map(({ accountId: _, placeType: __, ...place }) => place);
    return { success: true, payload };
  }),
  /** A place that is searched for again moves to the top. */
  post(KEYWORDS, (context) => {
    const { type: _, ...place } = context.body as NewRecentSearchKeyword;
    const former = own(context).find(
      (one) => !one.placeType && one.address === place.address && one.placeName === place.placeName,
    );
    const reply = add(context, place);
    const { places } = context.world.chauffeur;
    if (former) {
      Object.assign(places[0] as StoredPlace, { uid: former.uid, isFavorite: former.isFavorite });
      places.splice(places.indexOf(former), 1);
    }
    return reply;
  }),
  get(`${KEYWORDS}/favorite`, (context) => {
    const wanted = context.queryList('placeTypes');
    const payload = own(context).flatMap(({ accountId: _, placeType, isFavorite, createdAt: __, ...place }) => {
      const type = placeType ?? (isFavorite && 'ETC');
      return type && wanted.includes(type) ? [{ ...place, placeType: type } satisfies FavoritePlaceRecord] : [];
    });
    return { success: true, payload };
  }),
  post(`${KEYWORDS}/favorite`, (context) => add(context, context.body as NewFavoritePlace)),
  put(`${KEYWORDS}/favorite/:uid`, (context) => {
    const place = namedPlace(context);
    place.isFavorite = !place.isFavorite;
    return { success: true, payload: null };
  }),
  del(`${KEYWORDS}/:uid`, (context) => {
    const place = namedPlace(context);
    const { chauffeur } = context.world;
    chauffeur.places = chauffeur.places.filter((one) => one !== place);
    return { success: true, payload: null };
  }),
];
