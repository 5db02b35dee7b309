import { useState } from 'react';
import { View } from 'react-native';
import { settings } from '@/core/settings';
import { Sample } from '@/design-system/gallery/Sample';
import { KVDivider } from '@/design-system/KVDivider';
import { NextButton } from '@/design-system/NextButton';
import { NewCarConsultingDomesticInfo } from '@/features/new-car-history/car/NewCarConsultingDomesticInfo';
import { NewCarConsultingEstimationInfo } from '@/features/new-car-history/car/NewCarConsultingEstimationInfo';
import { NewCarConsultingImmediatelyInfo } from '@/features/new-car-history/car/NewCarConsultingImmediatelyInfo';
import { NewCarInfoTable } from '@/features/new-car-history/car/NewCarInfoTable';
import { NewCarLargeCarInfo } from '@/features/new-car-history/car/NewCarLargeCarInfo';
import { NewCarSelectedModelCard } from '@/features/new-car-request/car/NewCarSelectedModelCard';
import { NewCarPricePanel } from '@/features/new-car-request/price/NewCarPricePanel';

const CAR = `${settings.KAVRIN_ASSETS_URL}/models/0.png`;
const GRADE = '가솔린 터보 3.5 AWD 캘리그래피 블랙 익스테리어 7인승 (개별소비세 3.5% 적용)';
const LABELS = [
  { title: '외장색상', desc: '어비스 블랙 펄' },
  { title: '내장색상', desc: '미정' },
  { title: '추가옵션', desc: '파노라마 선루프, 빌트인 캠 2 Plus, 헤드업 디스플레이, 프리미엄 사운드' },
  // A row without a value is not drawn.
  { title: '없는 줄', desc: '' },
];
const PRICE = { sale_price: 46_900_000, monthly_price: 612_300, discount_percent: 7 };
const PRICES = { carBasicPrice: '48,200,000원', colorPrice: '+80,000원', optionPrice: '+2,150,000원' };

function Panels() {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <View style={{ height: 360, justifyContent: 'flex-end' }}>
      <NewCarPricePanel
        totalPrice={50_430_000}
        totalPriceList={PRICES}
        isOpen={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        fuelType="하이브리드"
        hasNotPriceOptions
        isDomestic
        hasTopRound
        bottom={80}
      />
      <NextButton text="다음" hasTopBorderLine={false} />
    </View>
  );
}

export default function NewCarPartsPage() {
  const model = { model_name: '그랜저', model_img_path: CAR };
  return (
    <View style={{ gap: 24 }}>
      <Sample name="NewCarSelectedModelCard, NewCarPricePanel">
        <View style={{ marginHorizontal: -20 }}>
          <NewCarSelectedModelCard brandName="현대" modelItem={model} />
          <KVDivider size={8} />
          <NewCarSelectedModelCard
            brandName="현대"
            modelItem={model}
            gradeItem={{ year: '2026', grade_name: GRADE }}
            externalColorCarImg={CAR}
            externalColor={{ color_name: '어비스 블랙 펄', color_price: 80_000 }}
            internalColor=""
            hasBenefit
          />
          <Panels />
        </View>
      </Sample>
      <Sample name="NewCarLargeCarInfo">
        <NewCarLargeCarInfo brandImgPath={CAR} modelImgPath={CAR} modelName="그랜저" year="2026" gradeName={GRADE} />
      </Sample>
      <Sample name="NewCarConsultingDomesticInfo">
        <NewCarConsultingDomesticInfo infoData={LABELS} price={50_430_000} />
      </Sample>
      <Sample name="NewCarConsultingEstimationInfo">
        <NewCarConsultingEstimationInfo
          infoData={[
            { title: '차량 기본가', desc: 48_200_000 },
            { title: '제안 할인금액', desc: 1_300_000 },
            { title: '추가 옵션', desc: '미정' },
          ]}
          totalPrice={46_900_000}
        />
      </Sample>
      <Sample name="NewCarConsultingImmediatelyInfo">
        <NewCarConsultingImmediatelyInfo
          infoData={LABELS}
          priceInfo={PRICE}
          paymentType="INSTALLMENT_PAY_IN_FULL"
          originalPrice={50_430_000}
          hasOriginalPrice
        />
        <NewCarConsultingImmediatelyInfo priceInfo={PRICE} paymentType="LEASE_RENT" />
      </Sample>
      <Sample name="NewCarInfoTable">
        <NewCarInfoTable
          tableData={[
            { title: '결제방식', desc: [{ text: '할부 (36개월)' }] },
            { title: '선납금', desc: [{ text: '20%' }, { text: '9,000,000원', color: '#6B7280' }] },
            false,
            { title: '인수 희망 지역', desc: [] },
            { title: '추가 문의사항', desc: [{ text: '주말에만 통화할 수 있어요. 평일에는 문자로 부탁드립니다.' }] },
          ]}
        />
      </Sample>
    </View>
  );
}
