import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { combineQueries } from '@/api/combineQueries';
import { handleFormattedSelectedServerDate, handleFormattedServerDateToFrontDate } from '@/core/calendarDate';
import { useToday } from '@/core/clock';
import { SPONSORED_INSURANCE_COMPANY } from '@/core/constants/codes';
import { dayjs } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { policyEnd, renewalDay } from '@/core/policy';
import { FormView } from '@/design-system/FormView';
import { KVButton } from '@/design-system/KVButton';
import { KVText } from '@/design-system/KVText';
import { QueryView } from '@/design-system/QueryView';
import { useFormLock } from '@/design-system/useFormLock';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { renewalQuery, useCarWrites } from '@/features/my-car/shared';
import { PolicyHeading } from '../PolicyHeading';
import { formatPolicyDay } from '../policyDates';
import { PolicyFields } from '../registration/PolicyFields';
import { usePolicyForm } from '../registration/usePolicyForm';
import { useInsuredCar } from '../useInsuredCar';

/** Registers a car's renewal insurance: the policy that follows the current one. */
export default function GNBReNewInsuranceRegistScreen({ navigation, route }: ScreenProps<'GNBReNewInsuranceRegist'>) {
  const { car, insurers, withCar, myInsuranceInfo } = useInsuredCar(route.params?.selectedCar);
  const renewal = useQuery(renewalQuery(car?.vehicleId));
  const { updateReNewInsurance } = useCarWrites();
  const { lock, lockWhile } = useFormLock();
  const { adjustScale, gray500, green500 } = useResponsiveStyle();
  const today = useToday();
  const joinDate = myInsuranceInfo?.insuranceJoinDate;
  const { form, edits, changeForm } = usePolicyForm(
    renewal.data
      ? { insurerId: Number(renewal.data.insuranceId), day: renewal.data.expecetedDate }
      : {
          insurerId: myInsuranceInfo?.insuranceCompanyId,
          day: joinDate && renewalDay(joinDate, today).format('YYYY-MM-DD'),
        },
  );
  const { insurer, date, digit } = form;
  // When the user picks a sponsored insurer, the form asks for a digit of the resident number, as the first registration
  // does. An insurer that was filled in needs none. The digit is only asked for: the renewal is sent without it.
  const isSponsored = SPONSORED_INSURANCE_COMPANY.includes(edits.insurer?.insuranceCompanyId ?? 0);
  // The renewal follows the current policy. If none is stored, it follows one that begins today.
  const firstDay = (joinDate ? policyEnd(joinDate) : dayjs(today).add(1, 'year')).toDate();
  return (
    <QueryView query={combineQueries(car ? { insurers, renewal } : { insurers })} errorSubject="보험 정보를">
      {() => (
        <FormView
          footer={
            <KVButton
              text="갱신 보험 등록하기"
              disabled={!insurer || (isSponsored && !digit)}
              onPress={() =>
                insurer &&
                lockWhile(() =>
                  withCar(({ vehicleId }) =>
                    updateReNewInsurance(
                      {
                        insuranceId: insurer.insuranceCompanyId,
                        expecetedDate: handleFormattedSelectedServerDate(date),
                        vehicleId,
                      },
                      { onSuccess: () => navigation.goBack() },
                    ),
                  ),
                )
              }
            />
          }
        >
          <PolicyHeading
            description={
              <View style={{ gap: adjustScale(8), marginTop: adjustScale(12) }}>
                <KVText b4 color={gray500}>
                  등록 시, 기존에 등록한 보험 만료 이후 갱신 보험으로 자동 적용됩니다.
                </KVText>
                {myInsuranceInfo && (
                  <KVText b5 color={green500}>
                    {`현재 등록된 보험 : ${myInsuranceInfo.insuranceCompanyName} ${formatPolicyDay(myInsuranceInfo.insuranceJoinDate)}`}
                  </KVText>
                )}
              </View>
            }
          >
            {'갱신 보험 정보를\n선택해주세요'}
          </PolicyHeading>
          <View style={lock}>
            <PolicyFields
              form={form}
              onChange={changeForm}
              isSponsored={isSponsored}
              minDate={handleFormattedServerDateToFrontDate(firstDay, today)}
            />
          </View>
        </FormView>
      )}
    </QueryView>
  );
}
