import { useWrite } from '@/api/useWrite';
import { deletion, type Write } from '@/api/write';
import { stepsOfSession } from '@/core/session';
import { drivingAgentApi } from '../drivingAgentApi';
import type { NewFavoritePlace, NewRecentSearchKeyword } from '../drivingAgentApi.types';

const changes = ['place'] as const;
const recentSearches = async () => (await drivingAgentApi.getDrivingAgentRecentSearchKeyword()).payload;

export const addRecentSearch: Write<NewRecentSearchKeyword, unknown> = {
  send: drivingAgentApi.postDrivingAgentRecentSearchKeyword,
  changes,
};

const deletingRecentSearch: Write<string, unknown> = {
  record: (uid) => ['place', uid],
  ...deletion(drivingAgentApi.deleteDrivingAgentRecentSearchKeyword, async (uid) =>
    (await recentSearches()).some((search) => search.uid === uid),
  ),
  changes,
};

type Marked = { uid: string; isFavorite: boolean };

/** `isFavorite`: as it is to be. The server only knows how to turn the mark over. */
const markingRecentSearch: Write<Marked, unknown> = {
  record: ({ uid }) => ['place', uid],
  send: ({ uid }) => drivingAgentApi.toggleDrivingAgentFavoritePlace(uid),
  find: async ({ uid, isFavorite }) =>
    (await recentSearches()).some((one) => one.uid === uid && one.isFavorite === isFavorite) || undefined,
  changes,
};

const { postDrivingAgentFavoritePlace: create, deleteDrivingAgentFavoritePlace: remove } = drivingAgentApi;

const isKept = async (uid: string) => {
  const { payload } = await drivingAgentApi.getDrivingAgentFavoritePlace(['HOME', 'OFFICE', 'ETC']);
  return payload.some((place) => place.uid === uid);
};
const removal = deletion(remove, isKept);

async function isSaved({ placeType, address, placeName }: NewFavoritePlace) {
  const { payload } = await drivingAgentApi.getDrivingAgentFavoritePlace([placeType]);
  return payload.some((one) => one.address === address && one.placeName === placeName) || undefined;
}

/** There is one home and one office: a former one goes first, and comes back when the new one cannot be kept. */
export const savePlace: Write<{ place: NewFavoritePlace; former?: NewFavoritePlace & { uid: string } }, unknown> = {
  send: async ({ place, former }) => {
    const step = stepsOfSession();
    if (former) await step(removal.send(former.uid));
    try {
      return await create(place);
    } catch (error) {
      // Only its answer may have been lost.
      if (former && !(await step(isSaved(place).catch(() => undefined)))) {
        const { uid: _, ...old } = former;
        await create(old).catch(() => {});
      }
      throw error;
    }
  },
  find: ({ place }) => isSaved(place),
  changes,
};

const deletingPlace: Write<string, unknown> = {
  record: (uid) => ['place', uid],
  ...removal,
  changes,
};

export const useDrivingAgentFavoritePlaceCreate = () => useWrite(savePlace);
export const useDrivingAgentFavoritePlaceDelete = () => useWrite(deletingPlace);
export const useDrivingAgentRecentSearchKeywordDelete = () => useWrite(deletingRecentSearch);
export const useDrivingAgentToggleRecentSearchKeywordFavorite = () => useWrite(markingRecentSearch);
