import { people, type Start } from '../worlds';
import type { EarlierRide, Rider, StoredCall, StoredPlace } from './stored';
import { fareOf, spot, timeText } from './trips';

/** A ride home: under way in the world "rideunderway", weeks ago in all others. */
function lastCall({ name, now }: Start): StoredCall {
  const isUnderWay = name === 'rideunderway';
  const minutes = (count: number) => timeText(new Date(now.getTime() + (count - (isUnderWay ? 21 : 20_000)) * 60_000));
  return {
    accountId: people.minjun,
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
    createdAt: minutes(0),
    drivingStartedAt: minutes(12),
    ...(!isUnderWay && { completedAt: minutes(41), paidAt: minutes(41) }),
  };
}

export const seedChauffeur = (start: Start) => ({
  riders: [{ accountId: people.minjun, uid: 'da-1001', authKey: 'chauffeur-key-1001', expiredCount: 0 }] as Rider[],
  /** Newest first. */
  calls: [lastCall(start)] as StoredCall[],
  /** Newest first. */
  places: [] as StoredPlace[],
  /** Rides from before the present service, in no order. */
  earlier: [] as EarlierRide[],
  /** Cards that their company refuses to charge. */
  refusedCards: [] as string[],
});
