import type { ChargerStatus } from '@/api/rest/nearby.types';

type Like = { accountId: number; placeId: number };

export const seedNearby = () => ({
  likes: [] as Like[],
  /** The chargers of the stations that have been opened, by the station's id. */
  chargers: {} as Record<number, ChargerStatus[]>,
});
