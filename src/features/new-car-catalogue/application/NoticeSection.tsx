import { useState } from 'react';
import { View } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';
import { FoldingNotice } from '@/design-system/ui-kit/FoldingNotice';

const INSTANT_DELIVERY_NOTICE_LIST = [
  '딜러 및 금융사의 사정에 의해 차량 출고가 지연되거나 불가할 수 있습니다.',
  '딜러의 사정에 의해 차량 할인금액 변동이 있을 수 있습니다.',
  '차량에 따라 구매 가능 방식의 차이가 있을 수 있습니다. (리스,렌트,할부 등)',
  '신용점수 및 재직여부에 따라 금융 상품 이용에 제한이 있을 수 있습니다.',
  '즉시 출고 접수 시 금융 상품 계약 중개 자격이 있는 전문 상담사의 상담이 진행되며 상담 진행 시 필요에 의해 개인 정보와 승인에 필요한 서류를 요청할 수 있습니다.',
];

/** Notes on instant delivery. The service calls it "즉시 출고" here, which elsewhere means the cars in stock. */
export function NoticeSection() {
  const { basePadding } = useKVStyles();
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={{ paddingHorizontal: basePadding }}>
      <FoldingNotice
        title="즉시 출고 유의사항"
        lineList={INSTANT_DELIVERY_NOTICE_LIST}
        isNumbered
        isOpen={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
    </View>
  );
}
