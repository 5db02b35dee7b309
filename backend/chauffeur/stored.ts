import type { ServiceHistoryRecord } from '@/api/rest/payment.types';
import type { DriverRecord, DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import type { RecentSearchKeywordRecord } from '@/features/chauffeur/drivingAgentApi.types';

type Owned = { accountId: number };

/** A user who has agreed to the chauffeur's terms. */
export type Rider = Owned & {
  uid: string;
  authKey: string;
  /** How often in a row no driver was found. */
  expiredCount: number;
  /** This user's rides go on only by the buttons on `/__world/people` or by a test. */
  movesByHand?: boolean;
};

export type StoredCall = Owned &
  DrivingAgentCallRecord & {
    canceledAt?: string;
    driver?: DriverRecord;
    /** Whether a card is being charged. The record itself keeps the time of the last refusal until the call is paid. */
    isCharging?: boolean;
    /** No driver was found in time, and the app offers the user to call again. */
    isRetryOffered?: boolean;
  };

/** A recent search, or a place that was registered as home or office. */
export type StoredPlace = Owned & RecentSearchKeywordRecord & { placeType?: 'HOME' | 'OFFICE' };
/** A ride from before the present chauffeur service. */
export type EarlierRide = Owned & ServiceHistoryRecord;
