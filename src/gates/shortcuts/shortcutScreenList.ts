import type { RouteName, SkipProcess } from '@/core/navigation';
import { DEFAULT_SIGN_IN_TITLE } from '@/core/signInSheet';
import type { PermissionKey } from '@/platform/permissions.types';

/** What a screen or page needs before it opens: a signed-in user, a registered car, permissions. */
export type Gates = {
  requiredSign?: boolean;
  /** Title of the sheet that asks for the sign-in. Without it the sheet invites users to manage their cars. */
  requiredSignTitle?: string;
  requiredRegistedCar?: boolean;
  permissions?: { permissionKey: PermissionKey; required: boolean }[];
  /**
   * Names the service in the notice about a refused permission, with an object particle: "주변 서비스 찾기 이용을". Without
   * it a refusal does not stop the user.
   */
  requiredPermissionTitle?: string;
  /** Where the user goes after the sign-in that this gate has asked for. */
  skipProcess?: SkipProcess;
};

/** The row of an id from outside, if there is one. */
export const rowOf = <Row>(table: Record<string, Row>, id: string) =>
  Object.hasOwn(table, id) ? table[id] : undefined;

export type ShortcutScreenEntry = Gates & {
  screenName: RouteName;
  /** Used when the caller passes none. */
  params?: object;
  /** The screen needs a car's id: it gets the main car's, unless the caller passes parameters. */
  isOfMainCar?: true;
  /** Signed out, the sign-in page opens at once, without the sheet. */
  postToSignPage?: boolean;
};

const rows = {
  AiInspection: {
    screenName: 'VehicleInspectMain',
    requiredSign: true,
    requiredSignTitle: '로그인하고 AI 견적 받아보세요',
    permissions: [
      { permissionKey: 'CAMERA', required: true },
      { permissionKey: 'ALBUM', required: true },
    ],
    requiredPermissionTitle: 'AI수리견적 서비스 이용을',
  },
  MyCarMileage: { screenName: 'DrivingLogList', requiredSign: true, requiredRegistedCar: true, isOfMainCar: true },
  MyCarMaintenanceList: {
    screenName: 'InspectionList',
    requiredSign: true,
    requiredRegistedCar: true,
    isOfMainCar: true,
  },
  MyCarList: { screenName: 'GNBMyCarList', requiredSign: true },
  MyCarInfo: { screenName: 'GNBMyCarInfo', requiredSign: true, requiredRegistedCar: true },
  NearbyService: {
    screenName: 'SearchNearbyServicScreen',
    requiredSign: true,
    permissions: [{ permissionKey: 'LOCATION', required: true }],
    requiredPermissionTitle: '주변 서비스 찾기 이용을',
  },
  KavrinEvent: { screenName: 'Event' },
  ServiceUsedHistory: { screenName: 'GNBUsageHistory', requiredSign: true },
  PaymentMethod: { screenName: 'GNBPaymentMethod', requiredSign: true },
  PaymentPoint: { screenName: 'GNBPaymentPoint', requiredSign: true },
  PaymentCoupon: { screenName: 'GNBPaymentCouponList', requiredSign: true },
  RegistInsurance: { screenName: 'GNBMyCarInsurance', requiredSign: true, requiredRegistedCar: true },
  ContentsDetailHtml: { screenName: 'ContentsDetailHtml' },
  ContentsDetailMovie: { screenName: 'ContentsDetailMovie' },
  ContentsDetailSlide: { screenName: 'ContentsDetailSlide' },
  NotificationSetting: { screenName: 'GNBSettingNotification', postToSignPage: true },
  ConnectedBenefit: { screenName: 'ConnectedEvent', requiredSign: true },
  ChauffeurEvent: { screenName: 'ChauffeurEvent' },
  InsuranceSponsoredEmergency: { screenName: 'GNBInsuranceSponsoredEmergency' },
  SponsoredInsuranceEmergencyPromotion: { screenName: 'SponsoredInsuranceEmergencyPromotion', requiredSign: true },
  AutoRetail: {
    screenName: 'NewCarPurchaseSelectBrand',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
    skipProcess: { tab: 'new-car', nextScreen: 'NewCarPurchaseSelectBrand' },
  },
  NewCarChoiceBrandInConsulting: {
    screenName: 'NewCarPurchaseSelectBrand',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
    skipProcess: { tab: 'new-car', nextScreen: 'NewCarPurchaseSelectBrand' },
  },
  NewCarChoiceBrandInMatching: {
    screenName: 'NewCarPurchaseSelectBrand',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
    skipProcess: { tab: 'new-car', nextScreen: 'NewCarPurchaseSelectBrand' },
  },
  NewCarMatchingHistory: {
    screenName: 'NewCarHistoryTab',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
    skipProcess: { tab: 'new-car', nextScreen: 'NewCarHistoryTab' },
  },
  NewCarConsultingHistory: {
    screenName: 'NewCarHistoryTab',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
    params: { screen: 'NewCarConsultingHistory' },
    skipProcess: { tab: 'new-car', nextScreen: 'NewCarHistoryTab' },
  },
  NewCarTab: { screenName: 'MainBottomTab', params: { screen: 'NewCarTab' } },
  NewCarImmediately: { screenName: 'NewCarImmediatelyCar' },
  NewCarImmediatelyForm: {
    screenName: 'NewCarImmediatelyForm',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
    // The list of cars: the form cannot open without a car.
    skipProcess: { tab: 'new-car', nextScreen: 'NewCarImmediatelyCar' },
  },
  // Opens any car, despite its name: the caller passes `paymentType` and `modelId`.
  NewCarImmediatelyDetailBMW5: { screenName: 'NewCarImmediatelyCarDetail' },
  WashService: {
    screenName: 'SponsoredServicesPromotion',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
    params: { serviceId: 'WashService' },
  },
  MaintenanceService: {
    screenName: 'SponsoredServicesPromotion',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
    params: { serviceId: 'MaintenanceService' },
  },
  CustomFinance: {
    screenName: 'SponsoredServicesPromotion',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
    params: { serviceId: 'CustomFinance' },
  },
  SellUsedCar: {
    screenName: 'SponsoredServicesPromotion',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
    params: { serviceId: 'SellUsedCar' },
  },
  ScrapCar: {
    screenName: 'SponsoredServicesPromotion',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
    params: { serviceId: 'ScrapCar' },
  },
  GNBSettingNotification: {
    screenName: 'GNBSettingNotification',
    requiredSign: true,
    requiredSignTitle: DEFAULT_SIGN_IN_TITLE,
  },
  DomesticCarRetailEvent: { screenName: 'DomesticCarRetailEvent' },
  InsuranceConsultRequest: { screenName: 'InsuranceConsultRequestUserInfoForm' },
  DirectInsuranceList: { screenName: 'DirectInsuranceList' },
  // Without parameters, the next two screens take the main car by themselves.
  RegistReNewInsurance: { screenName: 'GNBReNewInsuranceRegist', requiredSign: true, requiredRegistedCar: true },
  InsuranceDetail: { screenName: 'GNBInsuranceDetail', requiredSign: true, requiredRegistedCar: true },
  CustomerCenterNotice: { screenName: 'CustomerCenterNoticeScreen' },
  ExpenditureLogList: {
    screenName: 'ExpenditureLogList',
    requiredSign: true,
    requiredRegistedCar: true,
  },
  ExpenditureLogDetail: {
    screenName: 'ExpenditureLogDetail',
    requiredSign: true,
    requiredRegistedCar: true,
  },
  DataConnectSetting: {
    screenName: 'DataConnectSetting',
    requiredSign: true,
    requiredRegistedCar: true,
  },
  ExpenditureLogSelectCategory: {
    screenName: 'ExpenditureLogSelectCategory',
    requiredSign: true,
    requiredRegistedCar: true,
  },
  ExpenditureLogSelectRepair: {
    screenName: 'ExpenditureLogSelectRepair',
    requiredSign: true,
    requiredRegistedCar: true,
    params: { form: { expenditureType: 'REPAIR' } },
  },
  ExpenditureLogRepairPrice: {
    screenName: 'ExpenditureLogRepairPrice',
    requiredSign: true,
    requiredRegistedCar: true,
    params: { form: { expenditureType: 'REPAIR', repairLogList: [] } },
  },
  CarManageEvent: { screenName: 'CarManageEvent' },
  VehicleInsurance: { screenName: 'VehicleInsurance' },
  ContentsTab: { screenName: 'ContentsTab' },
  DrivingAgentUsage: { screenName: 'DrivingAgentUsage', requiredSign: true },
} satisfies Record<string, ShortcutScreenEntry>;

export type ScreenShortcut = keyof typeof rows;

/** The ids by which banners, web pages and menus name the app's screens: exact, and known outside the app. */
export const ShortcutScreenList: Record<ScreenShortcut, ShortcutScreenEntry> = rows;
