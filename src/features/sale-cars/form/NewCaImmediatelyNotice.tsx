import { FoldingNotice } from '@/design-system/ui-kit/FoldingNotice';

const IMMEDIATELY_NOTICE_LIST = [
  '딜러 및 금융사의 사정에 의해 차량 출고가 지연되거나 불가할 수 있습니다.',
  '딜러의 사정에 의해 차량 할인 금액 변동이 있을 수 있습니다.',
  '상품 또는 조건 변경 시 월 납입금액이 변경될 수 있습니다.',
  '차량에 따라 구매 가능 방식의 차이가 있을 수 있습니다. (장기렌트, 리스, 할부, 일시불 등)',
  '신용점수 및 재직 여부에 따라 금융 상품 이용에 제한이 있을 수 있습니다.',
  '즉시 출고 접수 시 금융 상품 계약 중개 자격이 있는 전문 상담사의 상담이 진행되며 상담 진행 시 필요에 의해 개인 정보와 승인에 필요한 서류를 요청할 수 있습니다.',
];

/** Notes on requests for cars in stock; they fold open. */
export const NewCaImmediatelyNotice = (props: { isOpen: boolean; onPress: () => unknown }) => (
  <FoldingNotice {...props} title="즉시출고 유의사항" lineList={IMMEDIATELY_NOTICE_LIST} isNumbered />
);
