type Choice = { id: string; text: string };

export const INSURANCE_MILEAGE_CHOICE_LIST: Choice[] = [
  { id: 'less_10k', text: '1만Km 이하' },
  { id: 'less_12k', text: '1만2천Km 이하' },
  { id: 'less_15k', text: '1만5천Km 이하' },
  { id: 'less_17k', text: '1만7천Km 이하' },
  { id: 'less_18k', text: '1만8천Km 이하' },
  { id: 'over_18k', text: '1만8천Km 초과' },
];

export const INSURANCE_CHILDREN_CHOICE_LIST: Choice[] = [
  { id: 'less_6', text: '임신중/\n만6세 이하' },
  { id: 'less_7', text: '만7세 이하' },
  { id: 'less_9', text: '만9세 이하' },
  { id: 'less_10', text: '만10세 이하' },
  { id: 'less_11', text: '만11세 이하' },
  { id: 'less_12', text: '만12세 이하' },
  { id: 'less_15', text: '만15세 이하' },
  { id: 'none', text: '없음' },
];

/** Services of car makers and navigation apps that give points for careful driving (운전점수). */
export const INSURANCE_POINT_CHOICE_LIST: Choice[] = [
  { id: 'hyundai_kia', text: '현대/기아' },
  { id: 'genesis', text: '제네시스' },
  { id: 'kg', text: 'KG모빌리티\n(쌍용)' },
  { id: 'tmap', text: '티맵' },
  { id: 'kakao', text: '카카오네비' },
  { id: 'none', text: '없음' },
];

export const INSURANCE_ETC_CHOICE_LIST: Choice[] = [
  { id: 'none', text: '없음' },
  { id: '3year_no_acc', text: '최근 3년간\n무사고' },
];

/** One step of the questionnaire: a question and its answers. */
export type Question = { step: number; question: string; hint?: string; choices: Choice[] };

/** The answers as the partner's consultants get them: one per line, all lines but the first indented by 12 blanks. */
export const consultMemo = (mileage: string, children: string, point: string, accidents: string) =>
  [
    `1년주행거리: ${mileage}`,
    `자녀유무: ${children}`,
    `운전점수 서비스 이용: ${point}`,
    `3년 무사고 유무: ${accidents}`,
  ]
    .map((line) => line.replace('\n', ' '))
    .join(`\n${' '.repeat(12)}`);
