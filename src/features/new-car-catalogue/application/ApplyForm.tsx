import { View, type ViewProps } from 'react-native';
import { push } from '@/core/navigation';
import { InputLabel } from '@/design-system/InputLabel';
import { KVDropDown } from '@/design-system/KVDropDown';
import { KVRadioButton } from '@/design-system/KVRadioButton';
import { KVRadioButtonBar } from '@/design-system/KVRadioButtonBar';
import { KVTextInput } from '@/design-system/KVTextInput';
import { LoadErrorLine } from '@/design-system/LoadError';
import { InputWrapper, RadioBottomSheet, SectionLayout } from '@/design-system/ui-kit';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NO_NAME } from '@/features/new-car-request/shared';
import { CONTRACT_TYPE_LIST, EMPLOYMENT_TYPE_LIST, INSURANCE_AGE_LIST } from './choices';
import type { ApplicationForm } from './useApplicationForm';

type Props = { form: ApplicationForm; asksPaymentType: boolean; onLayout: ViewProps['onLayout'] };

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    fields: { gap: adjustScale(28), paddingBottom: adjustScale(12) },
    buyer: { gap: adjustScale(8) },
    ages: { justifyContent: 'flex-start', paddingVertical: adjustScale(8) },
  }) as const;

export function ApplyForm({ form, asksPaymentType, onLayout }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const { employmentType, requireSignIn, choose } = form;
  const employmentPicker = useBottomSheet();
  // Name and phone can be changed in the profile only. A tap on them asks a signed-out user to sign in.
  const readOnly = { editable: false, onPress: requireSignIn(() => {}) };
  const isNameMissing = !!form.profile && !form.profile.accountNm;
  const isPhoneMissing = !!form.profile && !form.profile.phone;
  return (
    <SectionLayout title="상담 신청 정보" onLayout={onLayout}>
      <View style={styles.fields}>
        <InputWrapper label="고객정보" isRequired>
          <View style={styles.buyer}>
            <KVTextInput
              {...readOnly}
              accessibilityLabel="고객명"
              placeholder="고객명"
              value={form.profile?.accountNm}
              feedback={isNameMissing ? NO_NAME : undefined}
            />
            <KVTextInput
              {...readOnly}
              onPress={isPhoneMissing ? () => push('GNBUserProfile') : readOnly.onPress}
              accessibilityLabel="휴대폰 번호"
              placeholder="휴대폰 번호 입력"
              value={form.profile?.phone ?? undefined}
              feedback={{ type: 'info', text: '휴대폰 번호는 프로필에서 변경 가능합니다' }}
            />
            {form.onRetryProfile && <LoadErrorLine errorSubject="고객정보를" onRetry={form.onRetryProfile} />}
          </View>
        </InputWrapper>
        {asksPaymentType && (
          <InputWrapper label="구매방식">
            <KVRadioButtonBar
              buttonList={CONTRACT_TYPE_LIST}
              selectedId={form.paymentType}
              onSelect={(paymentType) => choose({ paymentType })}
            />
          </InputWrapper>
        )}
        <KVDropDown
          label="재직구분"
          isRequired
          placeholder="재직구분 선택"
          value={employmentType?.text}
          onPress={requireSignIn(employmentPicker.openSheet)}
        />
        <View>
          <InputLabel label="보험연령" isRequired />
          <KVRadioButton
            gap={32}
            buttonList={INSURANCE_AGE_LIST}
            selectedId={form.insuranceAge}
            onPress={(insuranceAge) => choose({ insuranceAge })}
            containerStyle={styles.ages}
          />
        </View>
      </View>
      <RadioBottomSheet
        {...employmentPicker.sheet}
        headerTitle="재직구분"
        buttonList={EMPLOYMENT_TYPE_LIST}
        selectedId={employmentType?.id}
        selectButtonText="선택하기"
        onPressSelectButton={({ id }) => {
          choose({ employmentType: EMPLOYMENT_TYPE_LIST.find((row) => row.id === id) });
          employmentPicker.slideOut();
        }}
      />
    </SectionLayout>
  );
}
