import type { Screens } from '@/core/navigation';
import type { MenuRoutes } from './routes';

export const menuScreens: Screens<keyof MenuRoutes> = {
  Event: { group: 'etc', options: { title: '이벤트 전체보기' }, load: () => import('./events/EventScreen') },
  SponsoredBooking: {
    group: 'etc',
    options: { title: '', gestureEnabled: false },
    load: () => import('./partners/SponsoredBookingScreen'),
    needs: ['bookingUrl'],
  },
  ConnectedEvent: {
    group: 'etc',
    options: { title: '현대차그룹 커넥티드 연동' },
    load: () => import('./events/ConnectedEventScreen'),
  },
  ChauffeurEvent: {
    group: 'etc',
    options: { title: '카브린 대리 이벤트 혜택' },
    load: () => import('./events/ChauffeurEventScreen'),
  },
  OutLinkService: { group: 'etc', load: () => import('./partners/OutLinkServiceScreen'), needs: ['linkItem'] },
  SponsoredInsuranceEmergencyPromotion: {
    group: 'etc',
    load: () => import('./partners/SponsoredInsuranceEmergencyPromotionScreen'),
  },
  SponsoredServicesPromotion: {
    group: 'etc',
    load: () => import('./partners/SponsoredServicesPromotionScreen'),
    needs: ['serviceId'],
  },
  DomesticCarRetailEvent: {
    group: 'etc',
    options: { title: '국산차 상담 이벤트' },
    load: () => import('./events/DomesticCarRetailEventScreen'),
  },
  CarManageEvent: { group: 'etc', load: () => import('./events/CarManageEventScreen') },
  GNBSetting: { group: 'gnb', options: { title: '설정' }, load: () => import('./settings/GNBSettingScreen') },
  GNBSettingNotification: {
    group: 'gnb',
    options: { title: '알림 설정' },
    load: () => import('./settings/GNBSettingNotificationScreen'),
  },
  GNBTermsOfUseList: {
    group: 'gnb',
    options: { title: '약관 및 개인정보 처리 동의' },
    load: () => import('./settings/GNBTermsOfUseListScreen'),
  },
  HomeNotification: {
    group: 'home',
    options: { title: '알림' },
    load: () => import('./inbox/HomeNotificationScreen'),
  },
  CustomerCenterMenuListScreen: {
    group: 'customerCenter',
    options: { title: '고객센터' },
    load: () => import('./customer-centre/CustomerCenterMenuListScreen'),
  },
  CustomerCenterNoticeScreen: {
    group: 'customerCenter',
    options: { title: '공지사항' },
    load: () => import('./customer-centre/CustomerCenterNoticeScreen'),
  },
  CustomerCenterFAQScreen: {
    group: 'customerCenter',
    options: { title: '자주 묻는 질문' },
    load: () => import('./customer-centre/CustomerCenterFAQScreen'),
  },
  CommonWebView: { group: 'commonWeb', load: () => import('./web/CommonWebViewScreen') },
};
