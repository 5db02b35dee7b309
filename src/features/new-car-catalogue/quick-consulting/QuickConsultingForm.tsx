import { View } from 'react-native';
import { phoneDigitsOf } from '@/core/format';
import { FormView } from '@/design-system/FormView';
import { KVButton } from '@/design-system/KVButton';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVRadioButton } from '@/design-system/KVRadioButton';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { CONSULTING_PURCHASE_METHOD_TAB_LIST, InputValidation, InputWrapper } from '@/design-system/ui-kit';
import { useFieldLock } from '@/design-system/useFormLock';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { useQuickConsultingForm } from './useQuickConsultingForm';

type Props = { form: ReturnType<typeof useQuickConsultingForm>; onOpenPolicy: () => void };

const createStyles = ({ adjustScale, basePadding, gray100 }: StyleValues) =>
  ({
    page: { gap: adjustScale(32) },
    heading: { gap: adjustScale(8) },
    fields: { gap: adjustScale(8) },
    method: {
      flex: 1,
      justifyContent: 'center',
      paddingVertical: adjustScale(14),
      paddingHorizontal: adjustScale(12),
      borderWidth: 1,
      borderRadius: adjustScale(8),
      borderColor: gray100,
    },
    policy: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(2), alignSelf: 'flex-start' },
    button: { paddingHorizontal: basePadding, paddingVertical: adjustScale(12) },
    buttonBox: { borderRadius: adjustScale(8) },
  }) as const;

export function QuickConsultingForm({ form, onOpenPolicy }: Props) {
  const { styles, gray500, gray700 } = useResponsiveStyle(createStyles);
  const applyButton = (
    <KVButton
      text="무료 상담 신청"
      isIrreversible
      disabled={!form.canApply}
      onPress={form.apply}
      containerStyle={styles.button}
      buttonStyle={styles.buttonBox}
    />
  );
  return (
    <FormView footer={applyButton}>
      <View style={[styles.page, useFieldLock(form.isSending)]}>
        <View style={styles.heading}>
          <KVText b1 weight="700" accessibilityRole="header">
            신차 구매 고민중이신가요?
          </KVText>
          <KVText b5 color={gray700}>
            {'이번 달 프로모션부터 가장 빠른 출고일까지\n전문 상담원이 쉽고 빠르게 안내해 드려요.'}
          </KVText>
        </View>
        <InputWrapper label="고객 정보" isRequired>
          <View style={styles.fields}>
            <KVTextInput
              value={form.name}
              placeholder="이름"
              accessibilityLabel="이름"
              autoFocus
              returnKeyType="done"
              onChangeText={(name) => form.change({ name })}
            />
            <KVTextInput
              value={form.phone}
              placeholder="휴대폰 번호"
              accessibilityLabel="휴대폰 번호"
              keyboardType="numeric"
              returnKeyType="done"
              onChangeText={(phone) => form.change({ phone: phoneDigitsOf(phone) })}
            />
            {form.hasPhoneError && <InputValidation type="error" message="휴대폰번호 형식을 확인해주세요." />}
          </View>
        </InputWrapper>
        <InputWrapper label="구매 방식" isRequired>
          <KVRadioButton
            gap={8}
            textSize="b5"
            buttonList={CONSULTING_PURCHASE_METHOD_TAB_LIST}
            selectedId={form.purchaseMethod}
            itemContainerStyle={styles.method}
            onPress={(purchaseMethod) => form.change({ purchaseMethod })}
          />
        </InputWrapper>
        <KVPressable onPress={onOpenPolicy} style={styles.policy}>
          <KVText b5 color={gray500}>
            개인정보 처리 안내
          </KVText>
          <KVIcon icon="icon-caret-right-16" size={16} />
        </KVPressable>
      </View>
    </FormView>
  );
}
