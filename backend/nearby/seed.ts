import type { ChargerStatus } from '@/api/rest/nearby.types';

type Like = { accountId: number; placeId: number };

export const seedNearby = () => ({
  likes: [] as Like[],
  /** The states of a station's chargers, by the station's id. They are created when a user first opens the station. */
  chargers: {} as Record<number, ChargerStatus[]>,
});
