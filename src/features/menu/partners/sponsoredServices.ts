import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { settings } from '@/core/settings';

type SponsoredService = {
  headerTitle: string;
  /** A file in the server's folder of promotions. */
  imageFileName: string;
  /** Width to height. */
  imageRatio: number;
  /** Sent when the promotion is seen. */
  analytics?: ActionEventKey;
  /** True: the empty strip at the picture's top is hidden under the header. */
  removeExtraPadding?: boolean;
  buttonTitle: string;
  link: string;
  buttonClickAnalytics?: ActionEventKey;
};

const { WashService, CustomFinance, SellUsedCar, ScrapCar } = settings.SPONSORED_SERVICE_PAGES;

export const SPONSORED_SERVICES_LIST: Record<string, SponsoredService> = {
  WashService: {
    headerTitle: '방문세차',
    imageFileName: 'gotcha_20230330v2.png',
    imageRatio: 720 / 9918,
    analytics: 'WASH_SERVICE_INTRO_VIEW',
    buttonTitle: '서비스 신청하기',
    link: WashService,
    buttonClickAnalytics: 'WASH_SERVICE_INTRO_BOTTOM_BUTTON_CLICK',
  },
  CustomFinance: {
    headerTitle: '추천금융',
    imageFileName: 'loan_comparison_20240320.png',
    imageRatio: 375 / 1667,
    removeExtraPadding: true,
    buttonTitle: '신청하기',
    link: CustomFinance,
  },
  SellUsedCar: {
    headerTitle: '내차팔기',
    imageFileName: 'kcar_20230703v2.png',
    imageRatio: 720 / 5920,
    analytics: 'SELL_USED_CAR_INTRO_VIEW',
    removeExtraPadding: true,
    buttonTitle: '내 차 견적 확인하기',
    link: SellUsedCar,
    buttonClickAnalytics: 'SELL_USED_CAR_INTRO_BOTTOM_BUTTON_CLICK',
  },
  ScrapCar: {
    headerTitle: '차량폐차',
    imageFileName: 'Cartree_20230404v2.png',
    imageRatio: 375 / 2431,
    analytics: 'SCRAP_CAR_INTRO_VIEW',
    buttonTitle: '폐차 견적 확인하기',
    link: ScrapCar,
    buttonClickAnalytics: 'SCRAP_CAR_INTRO_BOTTOM_BUTTON_CLICK',
  },
};

export const isSponsored = (serviceId: string) => Object.hasOwn(SPONSORED_SERVICES_LIST, serviceId);
