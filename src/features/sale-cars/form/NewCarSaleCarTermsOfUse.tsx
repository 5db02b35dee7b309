import type { StyleProp, ViewStyle } from 'react-native';
import { type PrivacyConsentFlags, PrivacyConsents } from '@/design-system/ui-kit/PrivacyConsents';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const CONSENTS = [
  { id: 'privacy', text: '개인정보 수집 및 이용에 관한 동의' },
  { id: 'privacy3rd', text: '개인정보 제3자 제공 동의' },
] as const;

type Props = PrivacyConsentFlags & {
  onNavigatePrivacy: () => unknown;
  onNavigatePrivacy3rd: () => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The consents of a request for a car in stock. The form holds their state and opens their texts. */
export function NewCarSaleCarTermsOfUse({ onNavigatePrivacy, onNavigatePrivacy3rd, ...props }: Props) {
  const { adjustScale, gray100 } = useResponsiveStyle();
  return (
    <PrivacyConsents
      {...props}
      allText="필수 약관 전체동의"
      agreementList={CONSENTS}
      onPressMore={(id) => (id === 'privacy' ? onNavigatePrivacy() : onNavigatePrivacy3rd())}
      containerStyle={[{ borderTopWidth: adjustScale(1), borderTopColor: gray100 }, props.containerStyle]}
    />
  );
}
