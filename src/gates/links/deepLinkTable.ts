import { getStateFromPath, type LinkingOptions } from '@react-navigation/native';
import { type CompactAutoWriteForm, decompressAutoWriteFormData } from '@/core/entryForm';
import type { RouteName, Routes } from '@/core/navigation';
import { settings } from '@/core/settings';

const SCHEME = `${settings.APP_SCHEME}://`;

const numberId = { id: Number };

/** Reads an expense's form from a link. The value is JSON; the navigation library has decoded its percent signs. */
const entryForm = (text: string) => decompressAutoWriteFormData(JSON.parse(text) as CompactAutoWriteForm);

type Rows = NonNullable<LinkingOptions<Routes>['config']>['screens'];

/** Screens of the user's own records: their links ask for the sign-in. */
const ownRecords: Rows = {
  DrivingLogList: 'drivingLog/:vehicleId',
  InspectionList: 'inspection/:vehicleId',
  InspectionDetail: 'inspection/detail/:vehicleId/:inspectionId',
  NewCarConsultingHistoryDetail: 'new-car/review/:consultingRequestId',
  ExpenditureLogList: 'expenditure-log',
  ExpenditureLogDetail: { path: 'expenditure-log/detail/:id?', parse: { id: Number, form: entryForm } },
  DrivingAgentUsage: 'driving-agent/history',
};

const screens: Rows = {
  ...ownRecords,
  MainBottomTab: {
    // Older links name a part of the home. Today the home has no parts: it opens whatever the link names.
    screens: { NewCarTab: 'home/:initialSubTab', CarManageTab: 'carManage', GNBTab: 'gnb' },
  },
  NewCarHistoryTab: {
    screens: { NewCarMatchingHistory: 'new-car/matching-history' },
  },
  LoginSelectType: 'login',
  CarRegistMain: 'car-regist',
  GNBMyCarList: 'my-car-list',
  SearchNearbyServicScreen: 'nearby-service/:screen/:category',
  OutLinkService: 'external-service/:linkItem',
  SponsoredServicesPromotion: 'sponsored-service/:serviceId',
  CustomerCenterFAQScreen: 'faq',
  CommonWebView: 'event',
  ContentsTab: { screens: { ContentsMain: 'contents' } },
  ContentsDetailSlide: { path: 'contents/sliding/:id', parse: numberId },
  // "blog" is the contents' own word for articles.
  ContentsDetailHtml: { path: 'contents/html/:id', alias: ['contents/blog/:id'], parse: numberId },
  ContentsDetailMovie: { path: 'contents/movie/:id', parse: numberId },
  ContentsDetailRadio: { path: 'contents/radio/:id', parse: numberId },
  ConnectedEvent: 'event/connected',
  ChauffeurEvent: 'event/chauffeur',
  DomesticCarRetailEvent: 'event/domestic-car',
  NewCarImmediatelyCar: 'new-car/immediately',
  NewCarPurchaseSelectBrand: 'new-car/brand',
  // Always the same car: the existing links were made for one campaign.
  NewCarImmediatelyCarDetail: {
    path: 'new-car/immediately/detail/:paymentType/:modelId',
    parse: { paymentType: () => 'INSTALLMENT_PAY_IN_FULL', modelId: () => 2 },
  },
  NewCarSurveyEvent: 'new-car/survey',
  CustomerCenterNoticeScreen: 'customer-center/notice',
  CarManageEvent: 'event/car-manage',
  CarGradeDetail: 'brand/:brandId/model/:modelId/grade/:gradeId',
  CurationDetail: 'curation/:id',
  ApplyInstantDelivery: 'instant-delivery/:id',
  ApplySpecialCarConsulting: 'special-car-consulting/:id',
  // For tests and development; not in releases.
  ...(process.env.EXPO_PUBLIC_TESTING === '1' && { Gallery: 'gallery/:page?' }),
};

const DEEP_LINK_CONFIG = { prefixes: [SCHEME], config: { screens } };

type LinkTarget = { name: RouteName; params?: object };

/** The screen that a link opens; undefined when the link has no row, or a value in it cannot be read. */
export function targetOf(link: string): LinkTarget | undefined {
  if (!link.startsWith(SCHEME)) return undefined;
  try {
    const route = getStateFromPath(`/${link.slice(SCHEME.length)}`, DEEP_LINK_CONFIG.config)?.routes[0];
    if (!route) return undefined;
    const child = route.state?.routes.at(-1);
    const params = child ? { screen: child.name, params: child.params } : route.params;
    return { name: route.name as RouteName, params };
  } catch {
    return undefined;
  }
}

/**
 * More links that ask for the sign-in: all with one of these fragments, also where it stands in the address of a web
 * page that the link opens.
 */
const SIGN_REQUIRED = [
  'car-regist',
  'my-car-list',
  'kavrin-market',
  'nearby-service',
  'external-service',
  'event/connected',
  'new-car/matching-history',
  'new-car/brand',
  'new-car/survey',
];

/** Whether the link contains one of the fragments. */
export const signRequiredLink = (link: string) => SIGN_REQUIRED.some((fragment) => link.includes(fragment));

/** Whether the link needs a signed-in user. */
export function needsAccount(link: string) {
  const target = targetOf(link);
  return signRequiredLink(link) || (target !== undefined && target.name in ownRecords);
}
