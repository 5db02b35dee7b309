import { useUser } from '@/core/atoms';
import { addCommas } from '@/core/format';
import { useRefetchOnFocus } from '@/core/useRefetchOnFocus';
import { usePaymentCoupon, usePaymentPoint } from '@/features/payment/public';
import type { ServiceMenuItem } from '@/gates/shortcuts/serviceMenu';
import { SectionSubText } from './SectionSubText';

export type GnbMenuSection = { header: string; menuList: ServiceMenuItem[] };

const MENU_SECTIONS: GnbMenuSection[] = [
  {
    header: '차량관리',
    menuList: [
      {
        icon: 'icon-car-info-24',
        menuText: '내차정보',
        navigationType: 'screen',
        navigationId: 'MyCarInfo',
        actionEvent: 'GNB_MENU_MY_CAR_INFO_CLICK',
      },
      {
        icon: 'icon-my-car-list-24',
        menuText: '내차목록',
        navigationType: 'screen',
        navigationId: 'MyCarList',
        actionEvent: 'GNB_MENU_MY_CAR_LIST_CLICK',
      },
      {
        icon: 'icon-driving-history-24',
        menuText: '주행 기록',
        navigationType: 'screen',
        navigationId: 'MyCarMileage',
        actionEvent: 'GNB_MENU_DRIVING_DIARY_CLICK',
      },
      {
        icon: 'icon-expenditure-history-24',
        menuText: '지출 기록',
        navigationType: 'screen',
        navigationId: 'ExpenditureLogList',
        actionEvent: 'GNB_MENU_EXPENDITURE_DIARY_CLICK',
      },
      {
        icon: 'icon-inspection-item-24',
        menuText: '정비 항목',
        navigationType: 'screen',
        navigationId: 'MyCarMaintenanceList',
        actionEvent: 'GNB_MENU_INSPECTION_LIST_CLICK',
      },
    ],
  },
  {
    header: '운전자 라이프 서비스',
    menuList: [
      {
        icon: 'icon-ai-inspection-24',
        menuText: 'AI수리견적',
        navigationType: 'screen',
        navigationId: 'AiInspection',
      },
      { icon: 'icon-chauffeur-24', menuText: '대리호출', navigationType: 'tab', navigationId: 'DrivingAgentTab' },
      { icon: 'icon-car-wash-24', menuText: '방문세차', navigationType: 'screen', navigationId: 'WashService' },
      { icon: 'icon-rent-24', menuText: '렌터카', navigationType: 'webview', navigationId: 'RentACar' },
      {
        icon: 'icon-nearby-service-24',
        menuText: '주변 서비스 찾기',
        navigationType: 'screen',
        navigationId: 'NearbyService',
        option: { screen: 'gnb', category: '주유소' },
        actionEvent: 'GNB_MENU_NEARBY_SERVICE_CLICK',
      },
    ],
  },
  {
    header: '스마트하게 사고팔기',
    menuList: [
      {
        icon: 'icon-buy-new-car-24',
        menuText: '신차구매',
        navigationType: 'tab',
        navigationId: 'NewCarTab',
        actionEvent: 'GNB_MENU_NEW_CAR_CLICK',
      },
      {
        icon: 'icon-custom-insurance-24',
        menuText: '자동차 보험',
        navigationType: 'screen',
        navigationId: 'VehicleInsurance',
        actionEvent: 'CLICK_CARMANAGE_INSURANCE',
        eventParams: { mixpanel: { eventParams: { entryPoint_page: '전체 홈' } } },
      },
      {
        icon: 'icon-car-scrap-24',
        menuText: '차량폐차',
        navigationType: 'screen',
        navigationId: 'ScrapCar',
        actionEvent: 'GNB_MENU_SCRAP_CAR_CLICK',
      },
    ],
  },
  {
    header: '카브린의 선택',
    menuList: [
      {
        icon: 'icon-contents-gnb-24',
        menuText: '콘텐츠',
        navigationType: 'screen',
        navigationId: 'ContentsTab',
        actionEvent: 'GNB_MENU_CONTENTS_CLICK',
      },
    ],
  },
];

const paymentSection = (totalPoint?: number, couponCount?: number): GnbMenuSection => ({
  header: '결제관리',
  menuList: [
    {
      icon: 'icon-expenditure-gray-24',
      menuText: '이용내역',
      navigationType: 'screen',
      navigationId: 'DrivingAgentUsage',
    },
    {
      icon: 'icon-point-circle-gray-24',
      menuText: '포인트',
      navigationType: 'screen',
      navigationId: 'PaymentPoint',
      subComponent: () => (totalPoint ? <SectionSubText title={`${addCommas(totalPoint)}P`} /> : null),
    },
    {
      icon: 'icon-coupon-gray-24',
      menuText: '쿠폰',
      navigationType: 'screen',
      navigationId: 'PaymentCoupon',
      subComponent: () => (couponCount ? <SectionSubText title={`${couponCount}장`} /> : null),
    },
  ],
});

export function useGnbMenuList() {
  const { isSignedIn } = useUser();
  const { couponList, couponQuery } = usePaymentCoupon();
  const { totalPoint, pointQuery } = usePaymentPoint();
  // The service's web pages hand out coupons and points too.
  useRefetchOnFocus(couponQuery, isSignedIn);
  useRefetchOnFocus(pointQuery, isSignedIn);
  return {
    gnbMenuSectionList: MENU_SECTIONS,
    /** Only for signed-in users. */
    gnbPaymentSection: paymentSection(totalPoint, couponList?.length),
  };
}
