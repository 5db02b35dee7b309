import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { KVButton } from '@/design-system/KVButton';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { PageHeading } from '@/design-system/PageHeading';
import { useKVStyles } from '@/design-system/scaling';
import { TextInputView } from '@/design-system/TextInputView';
import { useFormLock } from '@/design-system/useFormLock';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { TYPED_PLATE_LENGTH } from '@/features/my-car/shared';
import { CustomInsuranceTutorial } from './CustomInsuranceTutorial';
import { useConsultForm } from './useConsultForm';
import { useTutorial } from './useTutorial';

/**
 * Scrolls each field near the top of the screen when it gets the focus; `TextInputView` does so only when the keyboard
 * opens. `renderField` wraps each field to learn its position.
 */
function useFocusedField() {
  const { adjustScale } = useKVStyles();
  const scrollRef = useRef<ScrollView>(null);
  const fieldTops = useRef<Record<string, number>>({});
  const focusedField = useRef<string>(undefined);
  const scrollToFocusedField = () => {
    const top = focusedField.current && fieldTops.current[focusedField.current];
    if (typeof top === 'number') scrollRef.current?.scrollTo({ y: top - adjustScale(16), animated: true });
  };
  const renderField = (name: string, render: (onFocus: () => void) => ReactNode) => (
    <View
      onLayout={({ nativeEvent }) => {
        fieldTops.current[name] = nativeEvent.layout.y;
      }}
    >
      {render(() => {
        focusedField.current = name;
        scrollToFocusedField();
      })}
    </View>
  );
  return { scrollRef, scrollToFocusedField, renderField };
}

/** Asks for the name, the phone and the car about which the insurance consultant calls back. */
export default function InsuranceConsultRequestUserInfoFormScreen() {
  const form = useConsultForm();
  const tutorial = useTutorial();
  const { lock, lockWhile } = useFormLock();
  const { scrollRef, scrollToFocusedField, renderField } = useFocusedField();
  const [isTyping, setIsTyping] = useState(false);
  const { adjustScale, basePadding, gray500 } = useResponsiveStyle();
  return (
    <TextInputView onKeyboardWillShow={() => setIsTyping(true)} onKeyboardWillHide={() => setIsTyping(false)}>
      <ScrollView
        ref={scrollRef}
        // Without the keyboard the whole form is in sight.
        bounces={isTyping}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        // An error message that appears or goes moves the fields below it.
        onContentSizeChange={scrollToFocusedField}
        contentContainerStyle={{ padding: basePadding, gap: adjustScale(20), ...lock }}
      >
        <View style={{ gap: adjustScale(8), marginBottom: adjustScale(12) }}>
          <PageHeading>{'상담받을 분의\n정보를 입력해 주세요'}</PageHeading>
          <KVText b4 color={gray500}>
            입력한 정보로 전문 상담원이 직접 연락드려요
          </KVText>
        </View>
        {renderField('name', (onFocus) => (
          <KVTextInput
            label="이름"
            isRequired
            placeholder="실명 입력"
            value={form.name}
            onChangeText={form.changeName}
            onFocus={onFocus}
          />
        ))}
        {renderField('phone', (onFocus) => (
          <KVTextInput
            label="휴대폰 번호"
            isRequired
            placeholder="-없이 입력"
            inputMode="tel"
            value={form.phone}
            onChangeText={form.changePhone}
            onFocus={onFocus}
            isError={form.isPhoneInvalid}
            feedback={
              form.isPhoneInvalid ? { type: 'error', text: '휴대폰 번호 형식을 다시 확인해 주세요' } : undefined
            }
          />
        ))}
        {renderField('carNumber', (onFocus) => (
          <KVTextInput
            label="차량번호"
            isRequired
            placeholder="123가1234"
            maxLength={TYPED_PLATE_LENGTH}
            value={form.carNumber}
            onChangeText={form.changeCarNumber}
            onFocus={onFocus}
          />
        ))}
      </ScrollView>
      <KVButton text="신청하기" isIrreversible disabled={!form.isComplete} onPress={() => lockWhile(form.send)} />
      <CustomInsuranceTutorial {...tutorial} />
    </TextInputView>
  );
}
