import { ScrollView } from 'react-native';
import { push } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { MenuItem } from '@/design-system/MenuItem';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useTermsNavigation } from '@/design-system/ui-kit/useTermsNavigation';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const TERMS_MENU_LIST = [
  { label: '서비스 이용약관 동의', page: 'service' },
  { label: '개인정보 처리 방침 동의', page: 'privacy' },
  { label: '개인정보 제3자 제공 동의', page: 'privacy3rd' },
  { label: '위치 기반 서비스 이용약관 동의', page: 'locationBasedService' },
] as const;

export default function GNBTermsOfUseListScreen() {
  const { navigateTermsByType } = useTermsNavigation();
  const { gray500, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <SubScreenView>
      <ScrollView>
        {TERMS_MENU_LIST.map(({ label, page }) => (
          <KVPressable
            key={page}
            onPress={() => navigateTermsByType(page, label)}
            style={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(18) }}
          >
            <KVText b4>{label}</KVText>
          </KVPressable>
        ))}
        <KVDivider size={12} />
        <KVText b5 color={gray500} containerStyle={{ paddingHorizontal: basePadding, paddingTop: adjustScale(20) }}>
          선택 동의 내용
        </KVText>
        <MenuItem title="마케팅 정보 수신 동의" onNavigate={() => push('MarketingTerms')} />
      </ScrollView>
    </SubScreenView>
  );
}
