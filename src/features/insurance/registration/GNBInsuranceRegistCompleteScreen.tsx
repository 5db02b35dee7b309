import { ScrollView } from 'react-native';
import { useOpeningEvent } from '@/api/analytics/useAnalytics';
import { useProfile } from '@/api/queries/profile';
import type { ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { InfoBox } from '../InfoBox';
import { Outcome } from '../Outcome';
import { withOwnerName } from '../withUserName';

/** Confirms a registered policy: the insurer, the car and the first day. */
export default function GNBInsuranceRegistCompleteScreen({
  navigation,
  route,
}: ScreenProps<'GNBInsuranceRegistComplete'>) {
  const { isSponsored, insuranceCompanyName, insuranceRegistedDate, registedCar } = route.params;
  const { profile } = useProfile();
  const { adjustScale, basePadding } = useKVStyles();
  useOpeningEvent('INSURANCE_REGISTER_COMPLETE_VIEW', {
    mixpanel: { eventParams: { insurance_name: insuranceCompanyName } },
  });
  return (
    <SubScreenView>
      <ScrollView contentContainerStyle={{ padding: basePadding, gap: adjustScale(32) }}>
        <Outcome icon="icon-checked-filled-80" title={withOwnerName(profile, '의 보험 등록이\n완료되었습니다!')} />
        <InfoBox
          rows={[
            { label: '보험사', value: insuranceCompanyName },
            { label: '보험차량', value: `${registedCar?.vehicleNumber ?? ''} / ${registedCar?.makerName ?? ''}` },
            { label: '보험 시작일', value: insuranceRegistedDate },
          ]}
        />
      </ScrollView>
      {isSponsored && (
        <KVButton
          text="상세내역 확인"
          onPress={() => navigation.replace('GNBInsuranceDetail', registedCar && { selectedCar: registedCar })}
        />
      )}
    </SubScreenView>
  );
}
