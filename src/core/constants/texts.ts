/** The texts that are shared together with a link. Web pages also ask for them, by these keys. */
export const SHARE_CONTENT = {
  CAR_MODEL: '이 차량 어떠세요?\n카브린의 특별가와 함께 모델의 특징과 성능을 확인해 보세요!',
  CONTENT: '요즘 인기 차, 제대로 알아보기\n신차 소개, 시승기, 혜택까지 한눈에!',
  PROMOTION_ZEDUZEROV: 'BYD부터 Tesla까지 신차 최저가 렌트\n인기 브랜드 신차를 최저가로 비교해보세요',
};

/** Rules for dealer reviews; rows without a number belong to the row above them. */
export const consultingNoticeList: { isNumber: boolean; listNumber?: number; text: string }[] = [
  { isNumber: true, listNumber: 1, text: '후기는 내부 운영진의 검토 후 최종 등록이 완료됩니다.' },
  { isNumber: true, listNumber: 2, text: '후기 운영 정책을 위반한 경우, 통보 없이 미등록 처리할 수 있습니다.' },
  { isNumber: false, text: '상담과 무관한 내용이나 사진 등 부적합한 내용을 포함한 경우' },
  { isNumber: false, text: '욕설, 비방, 명예훼손을 포함한 내용이 있는 경우' },
  { isNumber: false, text: '저작권, 초상권 등 타인의 권리, 명예, 신용, 기타 정당한 이익을 침해하는 경우' },
  { isNumber: false, text: '정상 이용 완료되지 않은 상담에 대해 후기를 작성한 경우' },
  { isNumber: true, listNumber: 3, text: '등록된 후기는 수정이 불가능합니다. 삭제 후 재등록 가능합니다.' },
];

/** The agreements for a consultation. */
export const PRIVACY_AGREE_LIST = [
  {
    id: 'consultingPrivacy',
    text: '개인정보 수집 및 이용에 관한 동의',
    title: '개인정보 수집 및 이용에 관한 동의',
    isRequired: true,
  },
  { id: 'consultingPrivacy3rd', text: '개인정보 제3자 제공 동의', title: '개인정보 제3자 제공 동의', isRequired: true },
] as const;
