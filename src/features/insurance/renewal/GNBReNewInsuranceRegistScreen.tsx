import { View } from 'react-native';
import { handleFormattedSelectedServerDate, handleFormattedServerDateToFrontDate } from '@/core/calendarDate';
import { useToday } from '@/core/clock';
import { SPONSORED_INSURANCE_COMPANY } from '@/core/constants/codes';
import { dayjs } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { policyEnd } from '@/core/policy';
import { FormView } from '@/design-system/FormView';
import { KVButton } from '@/design-system/KVButton';
import { KVText } from '@/design-system/KVText';
import { Loaded } from '@/design-system/Loaded';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useMyCar } from '@/features/my-car/public';
import { PolicyHeading } from '../PolicyHeading';
import { policyDay } from '../policyDates';
import { PolicyFields } from '../registration/PolicyFields';
import { usePolicyForm } from '../registration/usePolicyForm';
import { useInsuredCar } from '../useInsuredCar';

/** The insurance that is to follow a car's present one, written down in advance. */
export default function GNBReNewInsuranceRegistScreen({ navigation, route }: ScreenProps<'GNBReNewInsuranceRegist'>) {
  const { known, withCar, myInsuranceInfo, reNewInsuranceInfo } = useInsuredCar(route.params?.selectedCar);
  const { updateReNewInsurance, isWriting } = useMyCar();
  const { adjustScale } = useKVStyles();
  const today = useToday();
  const { gray500, green500 } = useKVTheme();
  const joined = myInsuranceInfo?.insuranceJoinDate;
  const { form, chosen, change } = usePolicyForm(
    reNewInsuranceInfo
      ? { insurerId: Number(reNewInsuranceInfo.insuranceId), day: reNewInsuranceInfo.expecetedDate }
      : { insurerId: myInsuranceInfo?.insuranceCompanyId, day: joined && policyEnd(joined).format('YYYY-MM-DD') },
  );
  const { insurer, date, digit } = form;
  // The holder is asked for where the sponsor was picked, not where it was known already.
  const isSponsored = SPONSORED_INSURANCE_COMPANY.includes(chosen.insurer?.insuranceCompanyId ?? 0);
  const firstDay = (joined ? policyEnd(joined) : dayjs(today).add(1, 'year')).toDate();
  return (
    <Loaded query={known} what="보험 정보를">
      {() => (
        <FormView
          footer={
            <KVButton
              text="갱신 보험 등록하기"
              disabled={!insurer || (isSponsored && !digit)}
              isLoading={isWriting}
              onPress={() =>
                insurer &&
                withCar(({ vehicleId }) =>
                  updateReNewInsurance(
                    {
                      insuranceId: insurer.insuranceCompanyId,
                      expecetedDate: handleFormattedSelectedServerDate(date),
                      vehicleId,
                    },
                    { onSuccess: () => navigation.goBack() },
                  ),
                )
              }
            />
          }
        >
          <PolicyHeading
            below={
              <View style={{ gap: adjustScale(8), marginTop: adjustScale(12) }}>
                <KVText b4 color={gray500}>
                  등록 시, 기존에 등록한 보험 만료 이후 갱신 보험으로 자동 적용됩니다.
                </KVText>
                {myInsuranceInfo && (
                  <KVText b5 color={green500}>
                    {`현재 등록된 보험 : ${myInsuranceInfo.insuranceCompanyName} ${policyDay(myInsuranceInfo.insuranceJoinDate)}`}
                  </KVText>
                )}
              </View>
            }
          >
            {'갱신 보험 정보를\n선택해주세요'}
          </PolicyHeading>
          <PolicyFields
            form={form}
            onChange={change}
            isSponsored={isSponsored}
            firstDay={handleFormattedServerDateToFrontDate(firstDay, today)}
          />
        </FormView>
      )}
    </Loaded>
  );
}
