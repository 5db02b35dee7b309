import { View } from 'react-native';
import { KVAreaTextInput } from '@/design-system/KVAreaTextInput';
import { useKVTheme } from '@/design-system/theme';

type Props = {
  /** "880412"; nothing when the account has none. */
  birthday?: string | null;
  digit: string;
  onChange: (digit: string) => unknown;
};

/** As much of the holder's resident number as the insurer needs to find the policy. */
export function ResidentNumberField({ birthday, digit, onChange }: Props) {
  const { gray300 } = useKVTheme();
  return (
    <View>
      <KVAreaTextInput
        label="주민등록번호 뒷 1자리"
        divider="-"
        defaultFocusIndex={1}
        inputList={[
          { value: birthday ?? '', editable: false, color: gray300 },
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
