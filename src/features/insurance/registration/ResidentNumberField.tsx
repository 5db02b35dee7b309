import { View } from 'react-native';
import { useProfile } from '@/api/queries/profile';
import { useUser } from '@/core/atoms';
import { dayjs } from '@/core/date';
import { KVAreaTextInput } from '@/design-system/KVAreaTextInput';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { useKVTheme } from '@/design-system/theme';

type Props = { digit: string; onChange: (digit: string) => unknown };

/** The user's resident number up to the digit after the birth date: the insurer finds the policy by it. */
export function ResidentNumberField({ digit, onChange }: Props) {
  const { isSignedIn } = useUser();
  const { profile, isProfileError, getUserProfile } = useProfile();
  const { gray300 } = useKVTheme();
  if (isProfileError) return <LoadErrorLine errorSubject="가입자 정보를" onRetry={getUserProfile} />;
  if (isSignedIn && !profile) return <Loading />;
  const birthday = profile?.birthday && dayjs(profile.birthday).format('YYMMDD');
  return (
    <View>
      <KVAreaTextInput
        label="주민등록번호 뒷 1자리"
        divider="-"
        defaultFocusIndex={1}
        inputList={[
          { value: birthday || '', editable: false, color: gray300 },
          {
            value: digit,
            placeholder: '0',
            maxLength: 1,
            keyboardType: 'numeric',
            dummyText: '••••••',
            onTextChanged: onChange,
          },
        ]}
      />
      <KVAreaTextInput.Feedback
        feedback={
          birthday
            ? { type: 'info', text: '앱 가입자 정보로만 보험 조회/등록이 가능합니다.' }
            : { type: 'error', text: '생년월일을 알 수 없어요. 프로필에서 휴대폰 번호를 인증해주세요.' }
        }
      />
    </View>
  );
}
