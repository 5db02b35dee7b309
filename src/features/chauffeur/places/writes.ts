import { useWrite } from '@/api/useWrite';
import { deletion, prerequisite, type Write } from '@/api/write';
import { createSessionGuard } from '@/core/session';
import { drivingAgentApi } from '../drivingAgentApi';
import type { FavoritePlaceType, NewFavoritePlace, NewRecentSearchKeyword } from '../drivingAgentApi.types';

const changes = ['place'] as const;
const recentSearches = async () => (await drivingAgentApi.getDrivingAgentRecentSearchKeyword()).payload;

export const addRecentSearch: Write<NewRecentSearchKeyword, unknown> = {
  canResend: true,
  send: drivingAgentApi.postDrivingAgentRecentSearchKeyword,
  changes,
};

const deletingRecentSearch: Write<string, unknown> = {
  recordKey: (uid) => ['place', uid],
  ...deletion(drivingAgentApi.deleteDrivingAgentRecentSearchKeyword, async (uid) =>
    (await recentSearches()).some((search) => search.uid === uid),
  ),
  changes,
  awaitsReload: true,
};

type Marked = { uid: string; isFavorite: boolean };

/** `isFavorite`: the wanted state. The server can only switch a search from one state to the other. */
const markingRecentSearch: Write<Marked, unknown> = {
  recordKey: ({ uid }) => ['place', uid],
  send: ({ uid }) => drivingAgentApi.toggleDrivingAgentFavoritePlace(uid),
  findOutcome: async ({ uid, isFavorite }) =>
    (await recentSearches()).some((one) => one.uid === uid && one.isFavorite === isFavorite) || undefined,
  changes,
  // Before the list has loaded again it shows the old state: a second tap there would undo the change.
  awaitsReload: true,
};

const { postDrivingAgentFavoritePlace: create, deleteDrivingAgentFavoritePlace: remove } = drivingAgentApi;

const favorites = async (placeTypes: FavoritePlaceType[]) =>
  (await drivingAgentApi.getDrivingAgentFavoritePlace(placeTypes)).payload;
const removal = deletion(remove, async (uid) =>
  (await favorites(['HOME', 'OFFICE', 'ETC'])).some((place) => place.uid === uid),
);

const isSaved = async ({ placeType, address, placeName }: NewFavoritePlace) =>
  (await favorites([placeType])).some((one) => one.address === address && one.placeName === placeName) || undefined;

/** There is one home and one office: the old one is deleted first, and restored if the new one cannot be saved. */
export const savePlace: Write<NewFavoritePlace, unknown> = {
  send: async (place) => {
    const step = createSessionGuard();
    const { placeType } = place;
    const [former] = await prerequisite(favorites([placeType]));
    if (former) await step(removal.send(former.uid));
    try {
      return await create(place);
    } catch (error) {
      await step(undefined);
      // The new place may have been saved, and only the answer lost.
      if (former && !(await step(isSaved(place).catch(() => undefined)))) {
        const { uid: _, ...old } = former;
        await create({ ...old, placeType }).catch(() => {});
      }
      throw error;
    }
  },
  findOutcome: isSaved,
  changes,
  resetsLists: true,
};

const deletingPlace: Write<string, unknown> = {
  recordKey: (uid) => ['place', uid],
  ...removal,
  changes,
  resetsLists: true,
};

export const useDrivingAgentFavoritePlaceCreate = () => useWrite(savePlace);
export const useDrivingAgentFavoritePlaceDelete = () => useWrite(deletingPlace);
export const useDrivingAgentRecentSearchKeywordDelete = () => useWrite(deletingRecentSearch);
export const useDrivingAgentToggleRecentSearchKeywordFavorite = () => useWrite(markingRecentSearch);
