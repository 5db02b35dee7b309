import type { NewCarDealer } from '@/api/rest/newCar.types';
import type { SeedOptions } from '../worlds';

export const dealers: Omit<NewCarDealer, 'score'>[] = [
  {
    dealer_id: 6001,
    dealer_name: '박정우',
    brand_name: 'BMW',
    location_name: '서울 강남구 테헤란로 삼성동 본점 전시장',
    suggestion_count: 1284,
  },
  { dealer_id: 6002, dealer_name: '윤서진', brand_name: 'BMW', location_name: '경기 성남시', suggestion_count: 412 },
  { dealer_id: 6003, dealer_name: '남궁혁', brand_name: 'BMW', location_name: '인천 연수구', suggestion_count: 37 },
  { dealer_id: 6004, dealer_name: '서민아', brand_name: '벤츠', location_name: '서울 서초구', suggestion_count: 903 },
  { dealer_id: 6005, dealer_name: '강태오', brand_name: '벤츠', location_name: '부산 해운대구', suggestion_count: 655 },
  { dealer_id: 6006, dealer_name: '임도현', brand_name: '볼보', location_name: '대전 유성구', suggestion_count: 128 },
  { dealer_id: 6007, dealer_name: '홍유찬', brand_name: '현대', location_name: '서울 송파구', suggestion_count: 530 },
  { dealer_id: 6008, dealer_name: '차은솔', brand_name: '기아', location_name: '경기 수원시', suggestion_count: 476 },
  {
    dealer_id: 6009,
    dealer_name: '민가람',
    brand_name: '제네시스',
    location_name: '서울 강남구',
    suggestion_count: 219,
  },
];

export type Review = {
  accountId: number;
  id: number;
  writer: string;
  /** 0 without a dealer. */
  dealerId: number;
  /** The consultation of the review. Missing if the writer has no account in this world. */
  consultationId?: number;
  score: number;
  text: string;
  at: Date;
  status: 'WAITING' | 'REJECT' | 'PUBLISH';
};

type ReviewSeed = [dealerId: number, score: number, writer: string, text: string];

/** The reviews by other users, newest first. */
const reviewSeeds: ReviewSeed[] = [
  [6001, 5, '정하윤', '궁금한 점을 먼저 짚어 주셔서 편하게 상담했어요. 답도 빨랐습니다.'],
  [6001, 5, '오세진', '다른 곳보다 할인도 많았고 출고 일정도 약속한 대로였어요.'],
  [6001, 4, '김나래', '친절하셨는데 주말에는 연락이 조금 늦었어요.'],
  [6004, 5, '한지민', '재고 차량을 솔직하게 설명해 주셔서 믿음이 갔어요.'],
  [6001, 5, '이준', ''],
  [6001, 3, '최유리', '처음 견적과 최종 금액이 조금 달랐어요. 이유는 설명해 주셨습니다.'],
  [6002, 4, '장민석', '시승까지 잡아 주셔서 결정하는 데 도움이 됐어요.'],
  [6001, 5, '배수현', '썬팅과 블랙박스까지 꼼꼼하게 챙겨 주셨어요.'],
  [6001, 5, '문지호', '두 번째 구매인데 이번에도 만족합니다.'],
  [6004, 4, '신예은', '할부 조건을 표로 정리해 주셔서 비교하기 쉬웠어요.'],
  [6001, 4, '노태윤', '설명이 자세해서 좋았어요.'],
  [6001, 5, '권소라', '부담 주지 않고 기다려 주셔서 감사했어요.'],
  [6006, 5, '류성민', '지방이라 걱정했는데 탁송까지 문제없었어요.'],
  [6001, 4, '황보미', '견적서가 깔끔했고 추가 비용이 없었어요.'],
  [6001, 5, '구본재', '질문이 많았는데 끝까지 친절하셨습니다.'],
  [6001, 2, '안도경', '원하는 색상이 없다는 걸 늦게 알려 주셨어요.'],
  [6002, 5, '조은별', '퇴근 후 시간에 맞춰 상담해 주셨어요.'],
];

const DAY = 24 * 60 * 60 * 1000;

export const reviewsOfOthers = ({ now }: SeedOptions): Review[] =>
  reviewSeeds.map(([dealerId, score, writer, text], index) => ({
    // Ids that no account has.
    accountId: 2001 + index,
    id: 4100 - index,
    writer,
    dealerId,
    score,
    text,
    at: new Date(now.getTime() - (4 + index * 9) * DAY),
    status: 'PUBLISH',
  }));
