import type { Screens } from '@/core/navigation';
import type { HomeRoutes } from './routes';

export const homeScreens: Screens<keyof HomeRoutes> = {
  Event: { group: 'etc', options: { title: '이벤트 전체보기' } },
  SponsoredBooking: { group: 'etc', options: { gestureEnabled: false } },
  ConnectedEvent: { group: 'etc', options: { title: '현대차그룹 커넥티드 연동' } },
  ChauffeurEvent: { group: 'etc', options: { title: '카브린 대리 이벤트 혜택' } },
  OutLinkService: { group: 'etc' },
  SponsoredInsuranceEmergencyPromotion: { group: 'etc' },
  SponsoredServicesPromotion: { group: 'etc' },
  DomesticCarRetailEvent: { group: 'etc', options: { title: '국산차 상담 이벤트' } },
  CarManageEvent: { group: 'etc' },
  GNBSetting: { group: 'gnb', options: { title: '설정' } },
  GNBSettingNotification: { group: 'gnb', options: { title: '알림 설정' } },
  GNBTermsOfUseList: { group: 'gnb', options: { title: '약관 및 개인정보 처리 동의' } },
  HomeNotification: { group: 'home', options: { title: '알림' } },
  CustomerCenterMenuListScreen: { group: 'customerCenter', options: { title: '고객센터' } },
  CustomerCenterNoticeScreen: { group: 'customerCenter', options: { title: '공지사항' } },
  CustomerCenterFAQScreen: { group: 'customerCenter', options: { title: '자주 묻는 질문' } },
  CommonWebView: { group: 'commonWeb', load: () => import('./web/CommonWebViewScreen') },
};
