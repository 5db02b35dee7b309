import type { AppBanner } from '@/api/rest/banner.types';

export type MenuRoutes = {
  Event: { banners?: AppBanner[] } | undefined;
  SponsoredBooking: { bookingUrl: string };
  ConnectedEvent: undefined;
  ChauffeurEvent: undefined;
  /** `linkItem`: the partner's page, a key of `OutLink`. */
  OutLinkService: { linkItem: string };
  SponsoredInsuranceEmergencyPromotion: undefined;
  /** `serviceId`: a key of `SPONSORED_SERVICES_LIST`. */
  SponsoredServicesPromotion: { serviceId: string };
  DomesticCarRetailEvent: undefined;
  CarManageEvent: undefined;
  GNBSetting: undefined;
  GNBSettingNotification: undefined;
  GNBTermsOfUseList: undefined;
  HomeNotification: undefined;
  CustomerCenterMenuListScreen: undefined;
  CustomerCenterNoticeScreen: undefined;
  CustomerCenterFAQScreen: undefined;
  CommonWebView: {
    uri?: string;
    /** True: the app's header with `title` stands in place of the page's own. Links write the text "true". */
    hasHeader?: boolean | string;
    title?: string;
    /** False: the page is visible while it loads. */
    hasLoading?: boolean;
  };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MenuRoutes {}
  }
}
