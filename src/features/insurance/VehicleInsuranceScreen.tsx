import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { push } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const INSURANCE_METHOD_LIST = [
  {
    id: 'customInsurance',
    title: '맞춤 보험',
    method: '전문 상담원 연결',
    description: '전문 상담원이 보험사별 혜택을 비교하여\n어려운 보험 용어와 조건을 쉽게 설명드려요',
    navigateId: 'InsuranceConsultRequestUserInfoForm',
  },
  {
    id: 'directInsurance',
    title: '다이렉트 보험',
    method: '온라인 직접 가입',
    description: '다양한 보험사들을 알려드리며\n온라인에서 직접 보험사를 선택할 수 있어요',
    navigateId: 'DirectInsuranceList',
  },
] as const;

type Method = (typeof INSURANCE_METHOD_LIST)[number];

function InsuranceBox(props: { insurance: Method; isActive: boolean; onPress: () => unknown }) {
  const { insurance, isActive, onPress } = props;
  const { 'primary-green500': primaryGreen500, gray100, gray500, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <KVPressable
      accessibilityRole="radio"
      aria-checked={isActive}
      onPress={onPress}
      style={{
        gap: adjustScale(6),
        marginHorizontal: basePadding,
        padding: adjustScale(16),
        borderRadius: adjustScale(12),
        borderWidth: 1.5,
        borderColor: isActive ? primaryGreen500 : gray100,
      }}
    >
      <KVText dt1 color={gray500}>
        {insurance.method}
      </KVText>
      <KVText b3 weight="600">
        {insurance.title}
      </KVText>
      <KVText b5 color={gray500}>
        {insurance.description}
      </KVText>
    </KVPressable>
  );
}

/** The choice between a consultant's call and the insurers' own pages. */
export default function VehicleInsuranceScreen() {
  const [selectedMethod, setSelectedMethod] = useState<Method>(INSURANCE_METHOD_LIST[0]);
  const { sendEvent } = useAnalytics();
  const { adjustScale } = useKVStyles();
  return (
    <SubScreenView>
      <ScrollView contentContainerStyle={{ paddingBottom: adjustScale(24) }}>
        <KVImage img="image-insurance-event-top-banner" fullWidth aspectRatio={375 / 140} />
        <View accessibilityRole="radiogroup" style={{ gap: adjustScale(8), marginTop: adjustScale(24) }}>
          {INSURANCE_METHOD_LIST.map((method) => (
            <InsuranceBox
              key={method.id}
              insurance={method}
              isActive={method.id === selectedMethod.id}
              onPress={() => setSelectedMethod(method)}
            />
          ))}
        </View>
      </ScrollView>
      <KVButton
        text="다음"
        onPress={() => {
          sendEvent('INSURANCE_METHOD_NEXT_CLICK', {
            mixpanel: { eventParams: { insurance_method: selectedMethod.title } },
          });
          push(selectedMethod.navigateId);
        }}
      />
    </SubScreenView>
  );
}
