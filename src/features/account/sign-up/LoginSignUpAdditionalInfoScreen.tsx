import { StackActions, useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { Job } from '@/api/rest/account.types';
import { useWrite } from '@/api/useWrite';
import { IS_SIGN_UP_PROCESS, state } from '@/core/atoms';
import type { ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVDropDown } from '@/design-system/KVDropDown';
import { useFormLock } from '@/design-system/useFormLock';
import { FormScreen } from '../FormScreen';
import { DrivingYearsInput } from '../job/DrivingYearsInput';
import { JobBottomSheet } from '../job/JobBottomSheet';
import { accountWrites } from '../session/accountWrites';

/** The last step of a sign-up. The registration of the first car lies above this screen until the user leaves it. */
export default function LoginSignUpAdditionalInfoScreen({ navigation }: ScreenProps<'LoginSignUpAdditionalInfo'>) {
  const { write: updateUserProfile } = useWrite(accountWrites.updateUserProfile);
  const { sendEvent } = useAnalytics();
  const { lock, lockWhile } = useFormLock();
  const [job, setJob] = useState<Job>();
  const [drivingYears, setDrivingYears] = useState('');
  const [isJobListOpen, setJobListOpen] = useState(false);

  // Runs when this screen shows, not when it is mounted: while the car's registration lies above, the sign-up goes on.
  useFocusEffect(useCallback(() => state.set(IS_SIGN_UP_PROCESS, false), []));

  const finish = () => {
    const name = job?.jobClassifiedName ?? '';
    sendEvent('SIGN_UP_ADDITIONAL_INFO_REGIST_CLICK', {
      internal: { object_properties: `${name} ${drivingYears}` },
      mixpanel: { eventParams: { job_type: name, drivingExperience: drivingYears } },
    });
    navigation.dispatch(StackActions.popToTop());
  };

  return (
    <FormScreen
      lock={lock}
      title={'더 나은 서비스 제공을 위해\n추가 정보를 입력해주세요!'}
      button={
        <KVButton
          text="입력하기"
          onPress={() => lockWhile(() => updateUserProfile({ job, drivingYears }, { onSuccess: finish }))}
        />
      }
    >
      <KVDropDown
        label="직업"
        placeholder="직업 선택"
        value={job?.jobClassifiedName}
        onPress={() => setJobListOpen(true)}
      />
      <DrivingYearsInput value={drivingYears} onChange={setDrivingYears} />
      <JobBottomSheet
        visible={isJobListOpen}
        selected={job}
        onClose={() => setJobListOpen(false)}
        onPress={(selectedJob) => {
          setJob(selectedJob);
          setJobListOpen(false);
        }}
      />
    </FormScreen>
  );
}
