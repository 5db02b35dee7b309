import type { ChargerStatus } from '@/api/rest/nearby.types';

type Like = { accountId: number; placeId: number };

export const seedNearby = () => ({
  likes: [] as Like[],
  /** The chargers' states by the station's id, made up when a user first opens the station. */
  chargers: {} as Record<number, ChargerStatus[]>,
});
