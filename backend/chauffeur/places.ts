import type {
  FavoritePlaceRecord,
  NewFavoritePlace,
  NewRecentSearchKeyword,
  RecentSearchKeywordRecord,
} from '@/features/chauffeur/drivingAgentApi.types';
import { koreanTime } from '../day';
import { httpError } from '../httpError';
import { del, get, post, put, type RequestContext } from '../route';
import { now } from '../world';
import { requireRider } from './requireRider';
import type { StoredPlace } from './stored';

const KEYWORDS = '/api/platform/v2/driving-agent/search-keywords';
const MAX_RECENT_SEARCHES = 20;

function findOwnPlaces(context: RequestContext) {
  const { accountId } = requireRider(context);
  return context.world.chauffeur.places.filter((place) => place.accountId === accountId);
}

const findPlace = (context: RequestContext<`${string}/:uid`>) => {
  const place = findOwnPlaces(context).find(({ uid }) => uid === context.params.uid);
  if (!place) throw httpError(404);
  return place;
};

/** A favourite, or a search, which has no `placeType`. */
type NewPlace = Omit<NewFavoritePlace, 'placeType'> & Pick<StoredPlace, 'placeType'>;

/** `previousSearch`: the same place, searched for before. The new record replaces it and keeps its id and its star. */
function addPlace(context: RequestContext, place: NewPlace, previousSearch?: StoredPlace) {
  const { world } = context;
  const { chauffeur } = world;
  const { accountId } = requireRider(context);
  const time = now(world);
  const { address, placeName, latitude, longitude, placeType } = place;
  const { uid, isFavorite } = previousSearch ?? {
    uid: `place-${accountId}-${time.getTime()}-${chauffeur.places.length}`,
    isFavorite: false,
  };
  const placeFields = { address, placeName, latitude, longitude, placeType };
  // In Korean time, unlike the times of calls: the app shows this day as it comes.
  const newPlace = { accountId, uid, ...placeFields, isFavorite, createdAt: koreanTime(time) };
  chauffeur.places = [newPlace, ...chauffeur.places.filter((other) => other !== previousSearch)];
  return { success: true, payload: { uid } };
}

export const placeRoutes = [
  get(KEYWORDS, (context) => {
    const payload: RecentSearchKeywordRecord[] = findOwnPlaces(context)
      .filter(({ placeType }) => !placeType)
      .slice(0, MAX_RECENT_SEARCHES)
      .map(({ accountId: _, placeType: __, ...place }) => place);
    return { success: true, payload };
  }),
  /** A place that is searched for again moves to the top. */
  post(KEYWORDS, (context) => {
    const place = context.body as NewRecentSearchKeyword;
    const previousSearch = findOwnPlaces(context).find(
      (search) => !search.placeType && search.address === place.address && search.placeName === place.placeName,
    );
    return addPlace(context, place, previousSearch);
  }),
  get(`${KEYWORDS}/favorite`, (context) => {
    const placeTypes = context.queryList('placeTypes');
    const payload = findOwnPlaces(context).flatMap(
      ({ accountId: _, placeType, isFavorite, createdAt: __, ...place }) => {
        const type = placeType ?? (isFavorite && 'ETC');
        return type && placeTypes.includes(type) ? [{ ...place, placeType: type } satisfies FavoritePlaceRecord] : [];
      },
    );
    return { success: true, payload };
  }),
  post(`${KEYWORDS}/favorite`, (context) => addPlace(context, context.body as NewFavoritePlace)),
  put(`${KEYWORDS}/favorite/:uid`, (context) => {
    const place = findPlace(context);
    place.isFavorite = !place.isFavorite;
    return { success: true, payload: null };
  }),
  del(`${KEYWORDS}/:uid`, (context) => {
    const place = findPlace(context);
    const { chauffeur } = context.world;
    chauffeur.places = chauffeur.places.filter(({ uid }) => uid !== place.uid);
    return { success: true, payload: null };
  }),
];
