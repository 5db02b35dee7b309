import { ScrollView } from 'react-native';
import { useOpeningEvent } from '@/api/analytics/useAnalytics';
import type { ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { useResultExit } from '@/design-system/useResultExit';
import { Outcome } from '../Outcome';

export default function InsuranceConsultRequestCompleteScreen({
  navigation,
}: ScreenProps<'InsuranceConsultRequestComplete'>) {
  const { adjustScale, basePadding } = useKVStyles();
  useOpeningEvent('CUSTOM_INSURANCE_REQUEST_COMPLETE_VIEW');
  const leave = () => navigation.popToTop();
  useResultExit(navigation, leave);
  return (
    <SubScreenView>
      {/* With the usual margin the longest line would lose its last word to a line of its own. */}
      <ScrollView contentContainerStyle={{ paddingVertical: basePadding, paddingHorizontal: adjustScale(16) }}>
        <Outcome
          icon="icon-checked-filled-80"
          title={'맞춤 보험 신청이\n완료되었습니다!'}
          description={'입력하신 정보로 전문 상담원이\n곧 연락드릴 예정입니다'}
          note={'카브린 맞춤 보험을 통해 계약 시, 가입 내역을 바탕으로\n보험 정보와 지출기록이 자동 업데이트됩니다'}
        />
      </ScrollView>
      <KVButton text="확인" onPress={leave} />
    </SubScreenView>
  );
}
