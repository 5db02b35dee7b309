import type { OpenParams } from '@/core/navigation';

export type HomeRoutes = {
  Event: OpenParams;
  SponsoredBooking: OpenParams;
  ConnectedEvent: OpenParams;
  ChauffeurEvent: OpenParams;
  OutLinkService: OpenParams;
  SponsoredInsuranceEmergencyPromotion: OpenParams;
  SponsoredServicesPromotion: OpenParams;
  DomesticCarRetailEvent: OpenParams;
  CarManageEvent: OpenParams;
  GNBSetting: OpenParams;
  GNBSettingNotification: OpenParams;
  GNBTermsOfUseList: OpenParams;
  HomeNotification: OpenParams;
  CustomerCenterMenuListScreen: OpenParams;
  CustomerCenterNoticeScreen: OpenParams;
  CustomerCenterFAQScreen: OpenParams;
  CommonWebView: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HomeRoutes {}
  }
}
