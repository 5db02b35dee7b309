import { useQueries } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { Place } from '@/platform/position.types';
import { hasStationState, stationQuery } from '../detail/useStation';
import { useFavoritesList } from '../history/storedLists';
import { type NearbyPlace, placeIdOf, seenFrom, withoutPrices } from '../places';

/**
 * The favourites for the map, whose markers show prices and free chargers: a stored record has those of the day on which
 * it was stored. `places`: the list around the user. Farther charging stations load one by one while the map shows the
 * favourites, and are missing there until then.
 */
export function usePresentFavorites(
  category: NearbyServiceCategory,
  { places, location, isShown }: { places?: NearbyPlace[]; location?: Place; isShown: boolean },
) {
  const storedFavorites = useFavoritesList(category).data;
  const listedPlaces = useMemo(() => new Map(places?.map((place) => [placeIdOf(place), place])), [places]);
  const farStations =
    isShown && places && hasStationState(category)
      ? (storedFavorites ?? []).filter((favorite) => !listedPlaces.has(placeIdOf(favorite)))
      : [];
  const liveStations = useQueries({
    queries: farStations.map((station) => stationQuery(placeIdOf(station))),
    combine: (results) => results.flatMap(({ data }) => data ?? []),
  });
  return useMemo(
    () =>
      storedFavorites?.flatMap((favorite) => {
        const id = placeIdOf(favorite);
        const presentPlace = listedPlaces.get(id) ?? liveStations.find((station) => placeIdOf(station) === id);
        if (!presentPlace && hasStationState(category)) return [];
        return seenFrom(location, presentPlace ?? withoutPrices(favorite));
      }),
    [category, storedFavorites, listedPlaces, liveStations, location],
  );
}
