import type { CouponRecord } from '@/api/rest/coupon.types';
import type { EarlierRide } from './earlier-usage/serviceHistory';
import type { DrivingAgentLocation } from './places/drivingAgentLocation';

export type Trip = {
  departureLocation: DrivingAgentLocation;
  waypointLocation?: DrivingAgentLocation;
  arrivalLocation: DrivingAgentLocation;
};
/** Which place is being chosen. */
export type PlaceKind = 'DEPARTURE' | 'ARRIVAL' | 'WAYPOINT' | 'HOME' | 'OFFICE';
/** Receives the chosen place, and closes the screens on which it was chosen. */
type OnSelectLocation = (place: DrivingAgentLocation) => unknown;

export type ChauffeurRoutes = {
  /** The rides of former years. `DrivingAgentUsage` shows those of the present service. */
  GNBUsageHistory: undefined;
  GNBUsageHistoryDetail: { history: EarlierRide };
  DrivingAgentSearchLocation: { type: PlaceKind; isShowBookmarkBar?: boolean; onSelectLocation: OnSelectLocation };
  DrivingAgentBookmarkLocationList: { onSelectLocation: OnSelectLocation };
  DrivingAgentStartCall: Trip;
  DrivingAgentConfirmLocation: {
    selectedLocation: DrivingAgentLocation;
    type: PlaceKind;
    onConfirmLocation: OnSelectLocation;
  };
  DrivingAgentCompleted: undefined;
  DrivingAgentCoupon: {
    /** The coupons that may be used for the price. */
    couponList: CouponRecord[];
    price: number;
    initialCoupon?: CouponRecord | null;
    /** Whether points pay for what the coupon leaves of the price. */
    isUsePoint?: boolean;
    /** Called once, before the screen closes itself. */
    onSubmit: (coupon: CouponRecord | null) => unknown;
  };
  DrivingAgentTerms: undefined;
  DrivingAgentCallMain: Trip & {
    /** In won, before the discount by coupon and points. */
    callPrice: number;
    discountAmount?: number;
    status: 'WAIT' | 'DISPATCH' | 'DRIVING';
  };
  DrivingAgentUsage: undefined;
  DrivingAgentUsageDetail: { callId: string };
  DrivingAgentTermsDetail: { termsTitle: string; termsDesc: string };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ChauffeurRoutes {}
  }
}
