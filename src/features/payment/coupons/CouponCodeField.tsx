import { View } from 'react-native';
import { type FeedbackLooks, FieldFeedback } from '@/design-system/FieldFeedback';
import { KVChipButton } from '@/design-system/KVChipButton';
import { KVTextInput } from '@/design-system/KVTextInput';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CODE_LENGTH } from './couponCode';
import { useCouponCode } from './useCouponCode';

const feedbackLooks: FeedbackLooks = { error: { color: 'error', icon: 'icon-close-filled-16' } };

const createStyles = ({ adjustScale, basePadding, white }: StyleValues) => ({
  box: { paddingHorizontal: basePadding, paddingVertical: adjustScale(16), backgroundColor: white },
  field: { flex: 1 },
  button: { paddingHorizontal: adjustScale(12), paddingVertical: adjustScale(14), borderRadius: adjustScale(8) },
});

/** The field for a coupon's code, with the button that registers it. */
export function CouponCodeField() {
  const { styles, white, green500, green200 } = useResponsiveStyle(createStyles);
  const { code, changeCode, isRegistError, isRegistLoading, registCoupon } = useCouponCode();
  return (
    <View style={styles.box}>
      <RowView gap={8}>
        <KVTextInput
          accessibilityLabel="쿠폰번호"
          placeholder="쿠폰번호를 입력하세요"
          value={code}
          onChangeText={changeCode}
          maxLength={CODE_LENGTH}
          autoCapitalize="characters"
          // Opens the keyboard without Hangul, which no code has.
          keyboardType="ascii-capable"
          hasClearButton
          onClearPress={() => changeCode('')}
          containerStyle={styles.field}
        />
        {!!code && (
          <KVChipButton
            b5
            weight="600"
            text="쿠폰등록"
            color={isRegistLoading ? green200 : green500}
            textColor={white}
            isDisabled={isRegistLoading}
            onPress={registCoupon}
            containerStyle={styles.button}
          />
        )}
      </RowView>
      {isRegistError && (
        <FieldFeedback
          looks={feedbackLooks}
          feedback={{ type: 'error', text: '유효하지 않은 쿠폰번호입니다. 확인 후 다시 입력하세요' }}
        />
      )}
    </View>
  );
}
