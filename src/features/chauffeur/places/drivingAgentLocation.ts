import type { CallLocationRecord } from '@/core/drivingAgentCall.types';
import type { NewFavoritePlace } from '../drivingAgentApi.types';

/** A place as the chauffeur's screens pass it on. */
export type DrivingAgentLocation = {
  /** The road address. */
  address: string;
  /** The name of the building or place; may be empty. */
  buildingName: string;
  latitude: number;
  longitude: number;
  /** For a departure: whether the phone is there. */
  isCurrentPosition?: boolean;
};

export const nameOf = (place?: DrivingAgentLocation) => place?.buildingName || place?.address || '';

/** The part of a road address that tells places apart where there is little room: "테헤란로 152" without city and district. */
export const streetOf = (address: string) => address.match(/\S+[로길] .+/)?.[0] ?? address;

export const fromCallLocation = ({ name, address, latitude, longitude }: CallLocationRecord): DrivingAgentLocation => ({
  address,
  buildingName: name,
  latitude,
  longitude,
});

export const toCallLocation = (place: DrivingAgentLocation): CallLocationRecord => ({
  latitude: place.latitude,
  longitude: place.longitude,
  address: place.address,
  name: place.buildingName,
});

type SavedPlace = { address: string; placeName: string; latitude: number; longitude: number };
/** Converts a favourite or a recent search. */
export const fromSavedPlace = ({ placeName, ...place }: SavedPlace) => fromCallLocation({ ...place, name: placeName });

/** Converts a place for the favourites. Without a name, it gets its address as name. */
export const toNewFavorite = (
  { buildingName, address, latitude, longitude }: DrivingAgentLocation,
  placeType: 'HOME' | 'OFFICE',
): NewFavoritePlace => ({ address, placeName: buildingName || address, placeType, latitude, longitude });
