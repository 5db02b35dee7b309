import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { KVDivider } from '@/design-system/KVDivider';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVText } from '@/design-system/KVText';
import { useBackKey } from '@/design-system/overlay/useBackKey';
import { PageHeading } from '@/design-system/PageHeading';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { useDrivingAgentTermsData } from './registration';
import { TermsForm } from './TermsForm';

/** The terms, shown before the first call. Going back opens another tab: the chauffeur's would show them again. */
export default function DrivingAgentTermsScreen({ navigation }: ScreenProps<'DrivingAgentTerms'>) {
  const { gray500, adjustScale, basePadding } = useResponsiveStyle();
  const { navigateByScreenTypes } = useShortcutNavigation();
  const openNewCarTab = () => void navigateByScreenTypes('NewCarTab', 'tab');
  useBackKey({ isActive: useIsOnTop(), onBack: openNewCarTab });
  return (
    <SubScreenView>
      <KVNavigationHeader navigation={navigation} onGoBackPress={openNewCarTab} />
      <View style={{ padding: basePadding, paddingBottom: adjustScale(24) }}>
        <PageHeading>{'서비스 이용을 위해\n이용약관에 동의해주세요'}</PageHeading>
        <KVText b5 color={gray500} containerStyle={{ marginTop: adjustScale(8) }}>
          정책 및 약관의 모든 내용을 반드시 확인해주세요
        </KVText>
      </View>
      <KVDivider size={12} />
      <QueryView query={useDrivingAgentTermsData()} errorSubject="약관을">
        {(terms) => (
          // When the number of terms changes while the screen is open, the user agrees to all of them again.
          <TermsForm key={terms.length} terms={terms} />
        )}
      </QueryView>
    </SubScreenView>
  );
}
