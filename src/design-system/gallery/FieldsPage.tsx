import { useState } from 'react';
import { View } from 'react-native';
import { KVAreaTextInput } from '../KVAreaTextInput';
import { KVDropDown } from '../KVDropDown';
import { KVIconButton } from '../KVIconButton';
import { KVNavigationHeaderButton } from '../KVNavigationHeaderButton';
import { KVTextInput, type KVTextInputProps } from '../KVTextInput';
import { KVTextInputDisabledStatic } from '../KVTextInputDisabledStatic';
import { Sample } from './Sample';

function Field({ value: initialValue = '', ...rest }: KVTextInputProps) {
  const [value, setValue] = useState(initialValue);
  return <KVTextInput {...rest} value={value} onChangeText={setValue} onClearPress={() => setValue('')} />;
}

const CARD = ['0000', '0000', '0000', '0000'];
function CardNumber() {
  const [groups, setGroups] = useState(CARD.map(() => ''));
  return (
    <View>
      <KVAreaTextInput
        label="카드 번호"
        isRequired
        divider="-"
        dividerWidth={16}
        inputList={CARD.map((placeholder, index) => ({
          placeholder,
          value: groups[index],
          maxLength: 4,
          keyboardType: 'numeric',
          textAlign: 'center',
          onTextChanged: (text) => setGroups((previous) => previous.with(index, text)),
        }))}
        rightButton={<KVIconButton icon="icon-camera-line-24" label="카드 스캔" />}
      />
      <KVAreaTextInput.Feedback feedback={{ type: 'info', text: '본인 명의의 카드만 쓸 수 있어요.' }} />
    </View>
  );
}

function ResidentNumber() {
  const [birth, setBirth] = useState('');
  const [digit, setDigit] = useState('');
  return (
    <KVAreaTextInput
      label="주민등록번호"
      divider="-"
      // The digit tells the century and the sex: 9 is for men born before 1900.
      isError={birth.length === 6 && digit === '9'}
      inputList={[
        { placeholder: '900101', value: birth, maxLength: 6, keyboardType: 'numeric', onTextChanged: setBirth },
        {
          placeholder: '0',
          value: digit,
          maxLength: 1,
          keyboardType: 'numeric',
          onTextChanged: setDigit,
          dummyText: '••••••',
          inputStyle: { flex: 0, flexBasis: 14 },
        },
      ]}
    />
  );
}

const cycle = { keyboardType: 'numeric', inputStyle: { width: 64 } } as const;

export default function FieldsPage() {
  return (
    <View style={{ gap: 24 }}>
      <Sample name="KVTextInput">
        <Field label="차량번호" isRequired placeholder="12가 3456" hasClearButton hasList />
        <Field label="별명" isOptional placeholder="내 차를 뭐라고 부를까요?" hasClearButton />
        <Field label="주행거리" value="12,300" unit="km" keyboardType="numeric" />
        <Field label="인증번호" placeholder="6자리 숫자" time="02:59" keyboardType="numeric" maxLength={6} />
        <Field isSearch placeholder="브랜드, 모델을 검색해 보세요" hasClearButton />
        <Field
          label="이메일"
          value="kavrin@"
          isError
          feedback={{ type: 'error', text: '이메일 주소를 다시 확인해 주세요.' }}
        />
        <Field label="닉네임" value="드라이버" feedback={{ type: 'success', text: '쓸 수 있는 닉네임이에요.' }} />
        <Field label="소유자" value="김민준" editable={false} feedback={{ text: '소유자는 바꿀 수 없어요.' }} />
        <Field label="메모" multiline placeholder="여러 줄로 적을 수 있어요" style={{ height: 96 }} />
        <Field label="흰 칸" placeholder="회색 바탕에서" isDefaultReverseStyle />
        <Field label="테두리 없이" placeholder="테두리 없이" hasBorder={false} />
      </Sample>
      <Sample name="KVAreaTextInput">
        <CardNumber />
        <ResidentNumber />
        <KVAreaTextInput
          label="교체 주기"
          divider="・"
          dividerWidth={24}
          fullWidth={false}
          inputList={[
            { ...cycle, value: '10,000', dummyText: 'km', dummyTextSize: 16 },
            { ...cycle, placeholder: '12', dummyText: '개월', dummyTextSize: 16 },
          ]}
        />
      </Sample>
      <Sample name="KVDropDown">
        <KVDropDown label="연료" isRequired placeholder="연료를 골라 주세요" />
        <KVDropDown label="모델" value="아주 긴 이름의 모델 하이브리드 프레스티지 스페셜 에디션" />
        <KVDropDown />
      </Sample>
      <Sample name="KVTextInputDisabledStatic">
        <KVTextInputDisabledStatic
          label="연동한 차"
          leftIcon="icon-car-24"
          text="아반떼"
          feedback={{ type: 'success', text: '연동했어요.' }}
        />
        <KVTextInputDisabledStatic text="쏘나타" feedback={{ type: 'error', text: '연동이 끊겼어요.' }} />
      </Sample>
      <Sample name="KVNavigationHeaderButton">
        <View style={{ flexDirection: 'row' }}>
          <KVNavigationHeaderButton text="설정" onPress={() => {}} />
        </View>
      </Sample>
    </View>
  );
}
