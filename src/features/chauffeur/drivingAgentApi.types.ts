import type { CallLocationRecord, DrivingAgentCallRecord, DrivingAgentCallStatus } from '@/core/drivingAgentCall.types';

export type StartCallRequest = {
  /** In won, before coupon and points. */
  callPrice: number;
  /** `cardUid` of the card. */
  cardId: string;
  couponAmount?: number;
  /** `coupon_id` of the coupon. */
  couponCode?: string;
  /** The length of the trip in metres. */
  distance: number;
  payMethod: 'CREDIT';
  pointAmount: number;
  startLocation: CallLocationRecord;
  endLocation: CallLocationRecord;
  /** None or one. */
  stopLocations: CallLocationRecord[];
  /** With hyphens. */
  buyerPhoneNumber: string;
};

/** The `stop1` fields are only sent for a trip with a waypoint. */
export type StandardPriceQuery = {
  startLatitude: number;
  startLongitude: number;
  startAddress: string;
  stop1Latitude?: number;
  stop1Longitude?: number;
  stop1Address?: string;
  endLatitude: number;
  endLongitude: number;
  endAddress: string;
};
/** `amount`: the price of a normal call in won. `distance`: the length of the trip in metres. */
export type StandardPriceRecord = { amount: number; distance: number };

/** "ETC": a recent search that the user has added to the favourites. */
export type FavoritePlaceType = 'HOME' | 'OFFICE' | 'ETC';
type NamedPlace = { address: string; placeName: string; latitude: number; longitude: number };
export type NewFavoritePlace = NamedPlace & { placeType: 'HOME' | 'OFFICE' };
export type FavoritePlaceRecord = NamedPlace & { uid: string; placeType: FavoritePlaceType };
/** `type`: the place of the trip that the user searched for. */
export type NewRecentSearchKeyword = NamedPlace & { type: 'DEPARTURE' | 'ARRIVAL' | 'WAYPOINT' };
/** `createdAt` is in Korean time, without a zone; the times of calls are in UTC. */
export type RecentSearchKeywordRecord = NamedPlace & { uid: string; isFavorite: boolean; createdAt: string };

/** Without a `uid` the account has not agreed to the chauffeur's terms yet. */
export type DrivingAgentAuthRecord = { uid?: string | null; authKey?: string | null };
/** "<br/>" separates the paragraphs of the description. */
export type DrivingAgentTermRecord = { code: string; title: string; description: string };

export type UsageRecord = Pick<
  DrivingAgentCallRecord,
  | 'callId'
  | 'status'
  | 'startLocation'
  | 'stopLocations'
  | 'endLocation'
  | 'cardName'
  | 'paymentAmount'
  | 'completedAt'
  | 'paymentFailedAt'
  | 'paidAt'
> & { canceledAt?: string | null };
export type UsageDetailRecord = Omit<UsageRecord, 'callId' | 'stopLocations'> &
  Pick<DrivingAgentCallRecord, 'distance' | 'totalAmount' | 'discountAmount'>;

export type LatestCallStatusRecord = { status?: DrivingAgentCallStatus | null };
