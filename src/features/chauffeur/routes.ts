import type { OpenParams } from '@/core/navigation';

export type ChauffeurRoutes = {
  GNBUsageHistory: OpenParams;
  GNBUsageHistoryDetail: OpenParams;
  DrivingAgentSearchLocation: OpenParams;
  DrivingAgentBookmarkLocationList: OpenParams;
  DrivingAgentStartCall: OpenParams;
  DrivingAgentConfirmLocation: OpenParams;
  DrivingAgentCompleted: OpenParams;
  DrivingAgentCoupon: OpenParams;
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
