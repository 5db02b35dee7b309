import type { ChargerStatus } from '@/api/rest/nearby.types';

type Like = { accountId: number; placeId: number };

export const seedNearby = () => ({
  likes: [] as Like[],
  /** The chargers of stations that somebody has looked at, by the station's id. */
  chargers: {} as Record<number, ChargerStatus[]>,
});
