import { queryKeyRegistry } from '@/api/queryKeys';
import { useWrite } from '@/api/useWrite';
import { orGone, type Write } from '@/api/write';
import { stepsOfSession } from '@/core/session';
import { drivingAgentApi } from '../drivingAgentApi';
import type { NewFavoritePlace, NewRecentSearchKeyword } from '../drivingAgentApi.types';

const { DRIVING_AGENT_FAVORITE_PLACE, DRIVING_AGENT_RECENT_SEARCH_KEYWORD } = queryKeyRegistry;
const both = [DRIVING_AGENT_RECENT_SEARCH_KEYWORD, DRIVING_AGENT_FAVORITE_PLACE];

export const addRecentSearch: Write<NewRecentSearchKeyword, unknown> = {
  send: drivingAgentApi.postDrivingAgentRecentSearchKeyword,
  refreshes: [DRIVING_AGENT_RECENT_SEARCH_KEYWORD],
};

const deletingRecentSearch: Write<string, unknown> = {
  send: (uid) => orGone(drivingAgentApi.deleteDrivingAgentRecentSearchKeyword(uid)),
  refreshes: both,
};

type Marked = { uid: string; isFavorite: boolean };

/** `isFavorite`: as it is to be. The server only knows how to turn the mark over. */
const markingRecentSearch: Write<Marked, unknown> = {
  send: ({ uid }) => drivingAgentApi.toggleDrivingAgentFavoritePlace(uid),
  find: async ({ uid, isFavorite }) => {
    const { payload } = await drivingAgentApi.getDrivingAgentRecentSearchKeyword();
    return payload.some((one) => one.uid === uid && one.isFavorite === isFavorite) || undefined;
  },
  refreshes: both,
};

const { postDrivingAgentFavoritePlace: create, deleteDrivingAgentFavoritePlace: remove } = drivingAgentApi;

async function isSaved({ placeType, address, placeName }: NewFavoritePlace) {
  const { payload } = await drivingAgentApi.getDrivingAgentFavoritePlace([placeType]);
  return payload.some((one) => one.address === address && one.placeName === placeName) || undefined;
}

/** There is one home and one office: a former one goes first, and comes back when the new one cannot be kept. */
export const savePlace: Write<{ place: NewFavoritePlace; former?: NewFavoritePlace & { uid: string } }, unknown> = {
  send: async ({ place, former }) => {
    const step = stepsOfSession();
    if (former) await step(orGone(remove(former.uid)));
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
  refreshes: [DRIVING_AGENT_FAVORITE_PLACE],
};

const deletingPlace: Write<string, unknown> = {
  send: (uid) => orGone(remove(uid)),
  refreshes: [DRIVING_AGENT_FAVORITE_PLACE],
};

export const useDrivingAgentFavoritePlaceCreate = () => useWrite(savePlace);
export const useDrivingAgentFavoritePlaceDelete = () => useWrite(deletingPlace);
export const useDrivingAgentRecentSearchKeywordDelete = () => useWrite(deletingRecentSearch);
export const useDrivingAgentToggleRecentSearchKeywordFavorite = () => useWrite(markingRecentSearch);
