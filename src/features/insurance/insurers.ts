import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { settings } from '@/core/settings';
import type { IconKey } from '@/design-system/assetRegistry';

/** Examples of discounts for the tutorial. */
export const INSURANCE_GUIDE_EXAMPLE_LIST = [
  '마일리지 할인 (최대 37% 할인)',
  '운전 점수 특약 (8% 할인)',
  '인터넷 가입 (평균 17.8% 할인)',
  '3년 무사고 특약 할인',
  '자녀 할인 특약 (최대 14% 할인)',
];

/** `phone` is the last part of the number. */
type Applicant = { name?: string; phone?: string; carNum?: string };

export type InsuranceInfoRow = { mainText: string; mainHighlightText: string; subText?: string };

export type DirectInsurerInfo = {
  companyIcon: IconKey;
  companyName: string;
  desc: string;
  /** The approval of this advertisement, which the law requires. */
  footer: string;
  actionEvent: ActionEventKey;
  /** Address of the page that counts the visit and leads on to the insurer. */
  url: (applicant: Applicant) => string;
  infoList: InsuranceInfoRow[];
};

/** The `url` of one insurer. The parameters' names and the insurers' codes are those of the page. */
const insurerPage =
  (insurerCode: string) =>
  ({ name = '', phone = '', carNum = '' }: Applicant) => {
    const query = Object.entries({
      gubun: 'insure',
      sub_gubun: 'tracking_page',
      site_path: 'B2C',
      insure_company_shot_name: insurerCode,
      contract_channel: 'CM',
      customer_name: name,
      customer_hp3: phone,
      car_num: carNum,
    }).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
    return `${settings.DIRECT_INSURANCE_URL}/index.php?${query.join('&')}`;
  };

/** The insurers that sell policies online, with their discounts. */
export const CUSTOM_INSURANCE_INFO_ARRAY: DirectInsurerInfo[] = [
  {
    companyIcon: 'icon-insurance-company-hyundai',
    companyName: '현대해상',
    desc: '든든한 보상서비스는 그대로! 가격은 다이렉트!',
    footer: '손해보험협회 심의필 제20252138호(2025.05.07 ~ 2026.05.06)',
    actionEvent: 'DIRECT_INSURANCE_HYUNDAI_CM_CLICK',
    url: insurerPage('HD'),
    infoList: [
      { mainText: '자녀할인 ~16%', mainHighlightText: '~16%' },
      { mainText: '주행거리 ~46%', mainHighlightText: '~46%' },
      { mainText: '3년이상무사고 평균 12.7%', mainHighlightText: '평균 12.7%' },
      { mainText: '블랙박스 ~6.7%', mainHighlightText: '~6.7%' },
      { mainText: '커넥티드카 ~7.1%', mainHighlightText: '~7.1%' },
      { mainText: '첨단안전장치 ~19.2%', mainHighlightText: '~19.2%' },
      { mainText: 'UBI ~30.5%', mainHighlightText: '~30.5%' },
      { mainText: '교통법규준수 ~7.5%', mainHighlightText: '~7.5%' },
    ],
  },
  {
    companyIcon: 'icon-insurance-company-kb',
    companyName: 'KB손해보험',
    desc: '믿을 수 있는 선택, 합리적인 가격, 든든한 보장!',
    footer: '준법감시인 심의필 제2025-0939호(2025.04.18~2026.04.17)',
    actionEvent: 'DIRECT_INSURANCE_KB_CM_CLICK',
    url: insurerPage('KB'),
    infoList: [
      { mainText: '자녀할인 ~15.3%', mainHighlightText: '~15.3%', subText: '태아~만1세 미만/다자녀/1인,부부한정' },
      { mainText: '주행거리 ~35%', mainHighlightText: '~35%', subText: '연간 2천km이하' },
      { mainText: '블랙박스 ~7%', mainHighlightText: '~7%', subText: '내장형,차량등록 22년 이후' },
      {
        mainText: '커넥티드카 ~24.1%',
        mainHighlightText: '~24.1%',
        subText: '90일내 1천km이상/90점이상/만30세미만/현대,기아,KG',
      },
      { mainText: 'TMAP ~27.8%', mainHighlightText: '~27.8%', subText: '95점이상/만29세이하/1인,부부한정' },
      {
        mainText: '첨단안전장치 ~8.8%',
        mainHighlightText: '~8.8%',
        subText: '차선&전방 모두 장착/신차/가솔린,디젤,하이브리드,LPG/65세 미만',
      },
      { mainText: '어라운드뷰 ~4%', mainHighlightText: '~4%', subText: '출고시 어라운드뷰 모니터 장착' },
      { mainText: '헤드업디스플레이 4%', mainHighlightText: '4%', subText: '자동차 최초 출고 시 기본부속,옵션 장착' },
      { mainText: '스마트크루즈 ~4.2%', mainHighlightText: '~4.2%', subText: '만29세이하' },
      { mainText: '차량보유대수 ~5%', mainHighlightText: '~5%', subText: '3대 이상/1인,부부한정' },
      {
        mainText: '걸음수 ~5.3%',
        mainHighlightText: '~5.3%',
        subText: '30일 내 하루 5천보 달성일 17일 이상/1인,부부한정',
      },
      { mainText: '대중교통 ~9%', mainHighlightText: '~9%', subText: '직접 3개월 7만원 이상/1인 한정/만30세 이상' },
    ],
  },
  {
    companyIcon: 'icon-insurance-company-db',
    companyName: 'DB손해보험',
    desc: '나에게 꼭 맞는 다이렉트 자동차보험!',
    footer: '준법감시인확인필_제2025-4713호(2025.05.19~2026.05.18)',
    actionEvent: 'DIRECT_INSURANCE_DB_CM_CLICK',
    url: insurerPage('DB'),
    infoList: [
      {
        mainText: '자녀할인 0.9~17.1%',
        mainHighlightText: '0.9~17.1%',
        subText: '태아 또는 만 11세 이하 자녀 有자녀 2명 이상인 경우 2% 추가 할인',
      },
      { mainText: '주행거리할인 8~47%', mainHighlightText: '8~47%', subText: '연간 1만5천km 이하 주행 시' },
      { mainText: '무사고운전 최대 15.5%', mainHighlightText: '15.5%', subText: '3년 연속 무사고 시' },
      { mainText: '블랙박스 1.4~4%', mainHighlightText: '1.4~4%', subText: '차종, 연식에 따라 장치 장착 시' },
      {
        mainText: '커넥티드카 3~4.6%',
        mainHighlightText: '3~4.6%',
        subText: '출고 시 사고통보장치 장착, 대상 제조사 한정(개인용)',
      },
      {
        mainText: 'TMAP,카카오 0.1~28.3%',
        mainHighlightText: '0.1~28.3%',
        subText: '최근 6개월 내 500km이상 주행, 안전운전점수 61점 이상 시',
      },
      {
        mainText: '네이버지도 안전운전 5.7~22.4%',
        mainHighlightText: '5.7~22.4%',
        subText: '최근 6개월 내 500km이상 주행, 안전운전점수 71점 이상 시',
      },
      { mainText: '차선이탈경고장치 1.4~5.9%', mainHighlightText: '1.4~5.9%' },
      { mainText: '전방충돌경고장치 4~7.9%', mainHighlightText: '4~7.9%' },
      { mainText: '후측방충돌경고장치 2.4~5%', mainHighlightText: '2.4~5%' },
      { mainText: '어라운드뷰 4~6%', mainHighlightText: '4~6%', subText: '장치 장착 시' },
      {
        mainText: '걸음수 2.6~8.8%',
        mainHighlightText: '2.6~8.8%',
        subText: '토스 만보기에서 5천보 달성일이 기준 이상인 경우',
      },
    ],
  },
  {
    companyIcon: 'icon-insurance-company-hana',
    companyName: '하나손해보험',
    desc: '하나하나 든든하게, 다이렉트로 더 저렴하게!',
    footer: '준법감시인 확인필 제202503-037호(2025.03.11~2026.03.10)',
    actionEvent: 'DIRECT_INSURANCE_HANA_CM_CLICK',
    url: insurerPage('HN'),
    infoList: [
      { mainText: '자녀할인 ~15%', mainHighlightText: '~15%' },
      { mainText: '주행거리 ~42%', mainHighlightText: '~42%' },
      { mainText: '3년이상무사고 23.5%', mainHighlightText: '23.5%' },
      { mainText: '커넥티드카 ~8%', mainHighlightText: '~8%' },
      { mainText: 'TMAP ~20.6%', mainHighlightText: '~20.6%' },
      { mainText: '세컨카 11%', mainHighlightText: '11%' },
    ],
  },
  {
    companyIcon: 'icon-insurance-company-axa',
    companyName: 'AXA손해보험',
    desc: '필요한 보장을 빠짐없이 챙겨도 보험료는 합리적인!',
    footer: '손해보험협회 심의필 제147169호(2025.04.24~2026.04.23)',
    actionEvent: 'DIRECT_INSURANCE_AXA_CM_CLICK',
    url: insurerPage('AXA'),
    infoList: [
      {
        mainText: '자녀할인특약 2.4%',
        mainHighlightText: '2.4%',
        subText: '만 7세 이하 2.4%, 만8세~만12세 0.9%, 만13세~만15세 0.6%',
      },
      {
        mainText: '마일리지특약할인 49.0%',
        mainHighlightText: '49.0%',
        subText: '전기/수소/하이브리드 차량, 그 외 40.2% 2,000km/개인용 후 할인',
      },
      { mainText: '3년 무사고 할인 최대 12.2%', mainHighlightText: '최대 12.2%' },
      { mainText: '블랙박스 할인특약 5.9%', mainHighlightText: '5.9%', subText: '3년 이내 5.9%, 3년 초과 1.4%' },
      { mainText: '커넥티드카 할인 특약 6.7%', mainHighlightText: '6.7%', subText: '커넥티드 장착/서비스 가입 차량' },
      {
        mainText: '커넥티드카 안전운전 특약 18.4%',
        mainHighlightText: '18.4%',
        subText: '안전운전점수 70점 이상, 90일 이내 500km 이상 주행\n*안전운전 할인특약간의 중복가입 불가',
      },
      {
        mainText: 'TMAP/카카오내비 안전운전 특약 5~8.5%',
        mainHighlightText: '5~8.5%',
        subText:
          '티맵 안전운전 점수 80점 이상 8.5%\n카카오내비 안전운전점수 70점 이상 5%\n*6개월 이내 1,000km 이상 주행\n*안전운전할인특약간의 중복가입 불가',
      },
      {
        mainText: '안전장치장착 할인특약 7.7%',
        mainHighlightText: '7.7%',
        subText: '자동비상제동장치, 차선이탈경보장치 특약 모두 가입 시',
      },
      {
        mainText: '3049 특약 평균 14.9%',
        mainHighlightText: '14.9%',
        subText: '운전자 연령 만30세~49세, 기명1인, 부부한정',
      },
    ],
  },
  {
    companyIcon: 'icon-insurance-company-heungkuk',
    companyName: '흥국화재',
    desc: '나에게 딱 맞는 자동차보험 발견!',
    footer: '손해보험협회 심의필 제148781호(2025.05.19 ~ 2026.05.18)',
    actionEvent: 'DIRECT_INSURANCE_HEUNGKUK_CLICK',
    url: insurerPage('HK'),
    infoList: [
      { mainText: '주행거리할인특약 44% 할인', mainHighlightText: '44%', subText: '1~2천km 주행 시' },
      { mainText: '무사고운전 13.5% 할인', mainHighlightText: '13.5%', subText: '3년 연속 무사고시' },
      { mainText: '블랙박스 특약 2~6% 할인', mainHighlightText: '2~6%', subText: '차량연식 신차 6%, 1년식~5년식 2%' },
      {
        mainText: '자녀할인 특약 6.8~10.4% 할인',
        mainHighlightText: '6.8~10.4%',
        subText: '태아 10.4%, 만0세 9.4%, 만1~5세 7.8%, 만6~12세 6.8%, 1인 및 부부한정',
      },
      { mainText: '다자녀할인 특약 4% 할인', mainHighlightText: '4%', subText: '자녀 2명 이상, 자녀할인특약 가입시' },
      {
        mainText: '전방충돌방지장치특약 4% 할인',
        mainHighlightText: '4%',
        subText: '출고시 전방충돌경고장치 또는 자동비상제동장치 장착시',
      },
      {
        mainText: '차선이탈경고장치특약 자차 2%, 자차외 5% 할인',
        mainHighlightText: '2%, 자차외 5%',
        subText: '출고시 차선유지보조장치 또는 경고장치 장착시',
      },
      { mainText: '어라운드뷰 모니터할인 특약 4% 할인', mainHighlightText: '4%', subText: '최초 출고시 장착' },
      {
        mainText: 'UBI안전운전할인 특약 2%~17% 할인',
        mainHighlightText: '2%~17%',
        subText:
          '티맵운전점수 95점 이상 17%, 81~94점 9%, 70~80점 2%, 기명1인 부부 한정, 최근 6개월 500km 이상, 누적 1,000km이상',
      },
    ],
  },
  {
    companyIcon: 'icon-insurance-company-carrot',
    companyName: '캐롯손해보험',
    desc: '탄 만큼 매월 후불로 내는(특약) 자동차보험은 오직 캐롯!',
    footer: '손해보험협회 심의필 제147115호(2025.04.23 ~ 2026.04.22)',
    actionEvent: 'DIRECT_INSURANCE_CARROT_CM_CLICK',
    url: insurerPage('CR'),
    infoList: [
      { mainText: '자녀할인특약 19%', mainHighlightText: '19%', subText: '1인/부부한정, 태아 19%, 만 10세이하 6%' },
      {
        mainText: '주행거리 할인특약 39.8%',
        mainHighlightText: '39.8%',
        subText: '개인용, 전담보평균, 월정산형 특약(연간2천 Km이하 주행시), 내용증빙 필요',
      },
      {
        mainText: '커넥티드카 3.5% 특약할인',
        mainHighlightText: '3.5%',
        subText: '현대, 기아, 르노(그랑콜레오스), 벤츠, BMW(2018년 이후), 볼보(2023년 이후)',
      },
      {
        mainText: '티맵 안전운전 18% 특약할인',
        mainHighlightText: '18%',
        subText: '86점이상, 최근6개월 500km이상, 만29세이하(1인/부부한정)',
      },
      { mainText: '차선이탈방지장치 4.5% 특약할인', mainHighlightText: '4.5%', subText: '전담보 평균' },
      { mainText: '전방충돌방지장치 5.5% 특약할인', mainHighlightText: '5.5%', subText: '전담보 평균' },
      {
        mainText: '할인이 쌓이는 굿드라이브 특약 20% 할인',
        mainHighlightText: '20%',
        subText: '월 100km 이상 주행, 70점 이상, 10회 달성시',
      },
    ],
  },
];
