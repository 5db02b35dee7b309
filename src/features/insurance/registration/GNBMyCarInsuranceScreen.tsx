import { View } from 'react-native';
import { useProfile } from '@/api/queries/profile';
import { useToday } from '@/core/clock';
import { SPONSORED_INSURANCE_COMPANY } from '@/core/constants/codes';
import { formatProfileGenderToRRNGender } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { hasPolicyEnded } from '@/core/policy';
import { FormView } from '@/design-system/FormView';
import { KVButton } from '@/design-system/KVButton';
import { KVLoadingModal } from '@/design-system/KVLoadingModal';
import { QueryView } from '@/design-system/QueryView';
import { useKVStyles } from '@/design-system/scaling';
import { useFormLock } from '@/design-system/useFormLock';
import { PolicyHeading } from '../PolicyHeading';
import { Renewal } from '../renewal/Renewal';
import { useInsuredCar } from '../useInsuredCar';
import { withOwnerName } from '../withUserName';
import { PolicyFields } from './PolicyFields';
import { usePolicyForm } from './usePolicyForm';
import { useRegistration } from './useRegistration';

const isSponsor = (insurerId?: number) => SPONSORED_INSURANCE_COMPANY.includes(insurerId ?? 0);

/** Registers or changes a car's policy. */
export default function GNBMyCarInsuranceScreen({ route }: ScreenProps<'GNBMyCarInsurance'>) {
  const { adjustScale } = useKVStyles();
  const { car, insurers, withCar, myInsuranceInfo } = useInsuredCar(route.params?.selectedCar);
  const { profile } = useProfile();
  const { gender, birthday } = profile ?? {};
  const today = useToday();
  const joinDate = myInsuranceInfo?.insuranceJoinDate;
  const { form, changeForm } = usePolicyForm({
    insurerId: myInsuranceInfo?.insuranceCompanyId,
    // In place of a policy that has ended, the user registers a new one: it begins today.
    day: joinDate && !hasPolicyEnded(joinDate, today) ? joinDate : undefined,
    // The user typed this digit to register a sponsored insurer. The server does not return it: the profile tells it.
    digit:
      isSponsor(myInsuranceInfo?.insuranceCompanyId) && gender && birthday
        ? formatProfileGenderToRRNGender(gender, birthday)
        : '',
  });
  const { registInsurance, isSearching } = useRegistration();
  const { lock, lockWhile } = useFormLock();
  const { insurer } = form;
  const isSponsored = isSponsor(insurer?.insuranceCompanyId);
  const isComplete = insurer && (!isSponsored || (form.digit && birthday));
  return (
    <QueryView query={insurers} errorSubject="보험 정보를">
      {() => (
        <FormView
          footer={
            <KVButton
              text={myInsuranceInfo ? '수정하기' : '보험 등록하기'}
              disabled={!isComplete}
              onPress={() =>
                insurer &&
                lockWhile(() => withCar((targetCar) => registInsurance(targetCar, { ...form, insurer, isSponsored })))
              }
            />
          }
        >
          <PolicyHeading>
            {myInsuranceInfo ? withOwnerName(profile, '의\n등록된 보험입니다') : '보험 정보를 선택해주세요'}
          </PolicyHeading>
          <View style={{ gap: adjustScale(24), ...lock }}>
            <PolicyFields form={form} onChange={changeForm} isSponsored={isSponsored} />
            {car && myInsuranceInfo && <Renewal car={car} />}
          </View>
          <KVLoadingModal visible={isSearching} desc="가입자 정보를 조회하는 중입니다" />
        </FormView>
      )}
    </QueryView>
  );
}
