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
  CommonWebView: {
    uri?: string;
    /** On: the app's header with `title`, without the page's own. Links write it as "true". */
    hasHeader?: boolean | string;
    title?: string;
    /** Off: the page shows while it loads. */
    hasLoading?: boolean;
  };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HomeRoutes {}
  }
}
