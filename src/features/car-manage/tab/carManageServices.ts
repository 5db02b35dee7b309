import type { ServiceMenuItem } from '@/gates/shortcuts/serviceMenu';

/** The rows of the service list at the foot of the tab. */
export const CAR_MANAGE_SERVICE_ETC: ServiceMenuItem[] = [
  {
    icon: 'icon-custom-insurance-24',
    menuText: '자동차 보험',
    navigationType: 'screen',
    navigationId: 'VehicleInsurance',
    actionEvent: 'CLICK_CARMANAGE_INSURANCE',
    eventParams: { mixpanel: { eventParams: { entryPoint_page: '차량관리 홈' } } },
  },
  {
    icon: 'icon-car-wash-24',
    menuText: '방문 세차',
    navigationType: 'screen',
    navigationId: 'WashService',
    actionEvent: 'CLICK_CARMANAGE_VISITWASH',
  },
  {
    icon: 'icon-ai-inspection-24',
    menuText: 'AI 수리견적',
    navigationType: 'screen',
    navigationId: 'AiInspection',
    actionEvent: 'CLICK_CARMANAGE_AI_MAINTENANCE',
  },
  {
    icon: 'icon-car-scrap-24',
    menuText: '차량폐차',
    navigationType: 'screen',
    navigationId: 'ScrapCar',
    actionEvent: 'CLICK_CARMANAGE_CARDISPOSAL',
  },
  {
    icon: 'icon-nearby-service-24',
    menuText: '주변 서비스 찾기',
    navigationType: 'screen',
    navigationId: 'NearbyService',
    // "gnb": opened from a menu. The page then begins with its list of categories.
    option: { screen: 'gnb', category: '주유소' },
    actionEvent: 'CLICK_CARMANAGE_NEARBYSEARCH',
  },
];
