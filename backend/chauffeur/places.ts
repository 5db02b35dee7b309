import type {
  FavoritePlaceRecord,
  NewFavoritePlace,
  NewRecentSearchKeyword,
  RecentSearchKeywordRecord,
} from '@/features/chauffeur/drivingAgentApi.types';
import { refusal } from '../refusal';
import { type Asked, del, get, post, put } from '../route';
import { now } from '../world';
import { rider } from './rider';
import type { StoredPlace } from './stored';
import { timeText } from './trips';

const KEYWORDS = '/api/platform/v2/driving-agent/search-keywords';
const LIMIT = 20;

function own(asked: Asked) {
  const { accountId } = rider(asked);
  return asked.world.chauffeur.places.filter((place) => place.accountId === accountId);
}

const namedPlace = (asked: Asked<`${string}/:uid`>) => {
  const place = own(asked).find(({ uid }) => uid === asked.params.uid);
  if (!place) throw refusal(404);
  return place;
};

function add(asked: Asked, place: Partial<StoredPlace> & NewPlace) {
  const { world } = asked;
  const { accountId } = rider(asked);
  const time = now(world);
  const { address, placeName, latitude, longitude, placeType } = place;
  const uid = `place-${accountId}-${time.getTime()}-${world.chauffeur.places.length}`;
  const kept = { address, placeName, latitude, longitude, placeType };
  world.chauffeur.places.unshift({ accountId, uid, ...kept, isFavorite: false, createdAt: timeText(time) });
  return { success: true, payload: { uid } };
}
type NewPlace = Omit<NewFavoritePlace, 'placeType'>;

export const placeRoutes = [
  get(KEYWORDS, (asked) => {
    const payload: RecentSearchKeywordRecord[] = own(asked)
      .filter(({ placeType }) => !placeType)
      .slice(0, LIMIT)
      .map(({ accountId: _, placeType: __, ...place }) => place);
    return { success: true, payload };
  }),
  /** A place that is searched for again moves to the top. */
  post(KEYWORDS, (asked) => {
    const { type: _, ...place } = asked.body as NewRecentSearchKeyword;
    const former = own(asked).find(
      (one) => !one.placeType && one.address === place.address && one.placeName === place.placeName,
    );
    const reply = add(asked, place);
    const { places } = asked.world.chauffeur;
    if (former) {
      Object.assign(places[0] as StoredPlace, { uid: former.uid, isFavorite: former.isFavorite });
      places.splice(places.indexOf(former), 1);
    }
    return reply;
  }),
  get(`${KEYWORDS}/favorite`, (asked) => {
    const wanted = asked.queryList('placeTypes');
    const payload = own(asked).flatMap(({ accountId: _, placeType, isFavorite, createdAt: __, ...place }) => {
      const type = placeType ?? (isFavorite && 'ETC');
      return type && wanted.includes(type) ? [{ ...place, placeType: type } satisfies FavoritePlaceRecord] : [];
    });
    return { success: true, payload };
  }),
  post(`${KEYWORDS}/favorite`, (asked) => add(asked, asked.body as NewFavoritePlace)),
  put(`${KEYWORDS}/favorite/:uid`, (asked) => {
    const place = namedPlace(asked);
    place.isFavorite = !place.isFavorite;
    return { success: true, payload: null };
  }),
  del(`${KEYWORDS}/:uid`, (asked) => {
    const place = namedPlace(asked);
    const { chauffeur } = asked.world;
    chauffeur.places = chauffeur.places.filter((one) => one !== place);
    return { success: true, payload: null };
  }),
];
