import type { CouponRecord } from '@/api/rest/coupon.types';
import type { OpenParams } from '@/core/navigation';

export type ChauffeurRoutes = {
  GNBUsageHistory: OpenParams;
  GNBUsageHistoryDetail: OpenParams;
  DrivingAgentSearchLocation: OpenParams;
  DrivingAgentBookmarkLocationList: OpenParams;
  DrivingAgentStartCall: OpenParams;
  DrivingAgentConfirmLocation: OpenParams;
  DrivingAgentCompleted: OpenParams;
  DrivingAgentCoupon: {
    /** Those that may be used for the price. */
    couponList: CouponRecord[];
    price: number;
    initialCoupon?: CouponRecord | null;
    /** Called once, before the screen closes itself. */
    onSubmit: (coupon: CouponRecord | null) => unknown;
  };
  DrivingAgentTerms: OpenParams;
  DrivingAgentCallMain: OpenParams;
  DrivingAgentUsage: OpenParams;
  DrivingAgentUsageDetail: OpenParams;
  DrivingAgentTermsDetail: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ChauffeurRoutes {}
  }
}
