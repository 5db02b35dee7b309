import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useProfile } from '@/api/queries/profile';
import { useUser } from '@/core/atoms';
import { push } from '@/core/navigation';
import { KVBottomTabHeader } from '@/design-system/KVBottomTabHeader';
import { Sections } from '@/design-system/Sections';
import { TabScrollView } from '@/design-system/TabScrollView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { PaymentSection } from '@/features/payment/public';
import type { ServiceMenuItem } from '@/gates/shortcuts/serviceMenu';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { withCars } from '@/gates/withMainCar';
import { GNBIcons } from './GNBIcons';
import { GNBMenuSection } from './GNBMenuSection';
import { GNBUserProfile } from './GNBUserProfile';
import { useGnbMenuList } from './useGnbMenuList';

const createStyles = ({ adjustScale, basePadding, gray50 }: StyleValues) =>
  ({
    ground: { flex: 1, backgroundColor: gray50 },
    sections: { paddingHorizontal: basePadding, paddingBottom: adjustScale(32), gap: adjustScale(12) },
    /** For signed-out users: with the gap above and below it, an empty strip of 24 points. */
    space: { height: 0 },
  }) as const;

/** The menu tab: everything that is in none of the other tabs. */
export function GNBListScreen() {
  const { styles, gray50 } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  const { isSignedIn } = useUser();
  const { profile, isProfileError } = useProfile();
  const { navigateByScreenTypes } = useShortcutNavigation();
  const { gnbMenuSectionList, gnbPaymentSection } = useGnbMenuList();

  const openProfile = () => {
    if (!isSignedIn) return push('LoginSelectType');
    sendEvent('GNB_MENU_MY_CLICK');
    return push('GNBUserProfile');
  };
  const openMenuRow = ({ navigationId, navigationType, actionEvent, option, eventParams }: ServiceMenuItem) => {
    // Sent before any gate: taps that lead to the sign-in count too.
    if (actionEvent) sendEvent(actionEvent, eventParams);
    const openRow = () => navigateByScreenTypes(navigationId, navigationType, option);
    if (navigationId !== 'WashService' || !isSignedIn) return openRow();
    // Cars that are linked to their maker have a wash service of their own.
    return withCars(
      (mainCar) => (mainCar?.vehicleConnected ? navigateByScreenTypes('WashServiceConnected', 'webview') : openRow()),
      openRow,
    );
  };

  return (
    <View style={styles.ground}>
      <KVBottomTabHeader title="더보기" color={gray50} rightComponent={<GNBIcons />} />
      <TabScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.sections}>
        <Sections>
          <GNBUserProfile
            userName={profile?.accountNm ?? ''}
            userProfileImg={profile?.profileImageUrl ?? ''}
            isSignedIn={isSignedIn}
            hasFailed={isProfileError}
            onPress={openProfile}
          />
          {isSignedIn && <PaymentSection />}
          {isSignedIn ? <GNBMenuSection {...gnbPaymentSection} onPress={openMenuRow} /> : <View style={styles.space} />}
          {gnbMenuSectionList.map((section) => (
            <GNBMenuSection key={section.header} {...section} onPress={openMenuRow} />
          ))}
        </Sections>
      </TabScrollView>
    </View>
  );
}
