import { accountIds, type SeedOptions } from '../worlds';
import type { EarlierRide, Rider, StoredCall, StoredPlace } from './stored';
import { fareOf, spot, timeText } from './trips';

/** A ride home: under way in the world "rideunderway", weeks ago in all others. */
function lastCall({ name, now }: SeedOptions): StoredCall {
  const isUnderWay = name === 'rideunderway';
  const minutesAgo = isUnderWay ? 21 : 20_000;
  /** The time so many minutes after the call. */
  const timeAfter = (minutes: number) => timeText(new Date(now.getTime() + (minutes - minutesAgo) * 60_000));
  return {
    accountId: accountIds.minjun,
    callId: 'call-1',
    status: isUnderWay ? 'DRIVING' : 'COMPLETE',
    cardId: 'card-1001-1',
    cardName: '신한',
    distance: 16_851,
    totalAmount: fareOf(16_851),
    discountAmount: 0,
    paymentAmount: fareOf(16_851),
    startLocation: spot('달빛포차 강남점'),
    endLocation: spot('백현마을3단지'),
    stopLocations: [],
    driver: { name: '오세진', phoneNumber: '010-7788-1200' },
    createdAt: timeAfter(0),
    drivingStartedAt: timeAfter(12),
    ...(!isUnderWay && { completedAt: timeAfter(41), paidAt: timeAfter(41) }),
  };
}

export const seedChauffeur = (start: SeedOptions) => ({
  riders: [{ accountId: accountIds.minjun, uid: 'da-1001', authKey: 'chauffeur-key-1001', expiredCount: 0 }] as Rider[],
  /** Newest first. */
  calls: [lastCall(start)] as StoredCall[],
  /** Newest first. */
  places: [] as StoredPlace[],
  /** Rides from before the present service, in no order. */
  earlierRides: [] as EarlierRide[],
});
