import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useProfile } from '@/api/queries/profile';
import { push, type ScreenProps } from '@/core/navigation';
import { useRefetchOnFocus } from '@/core/useRefetchOnFocus';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVDivider } from '@/design-system/KVDivider';
import { LoadError } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { MenuItem } from '@/design-system/MenuItem';
import { TextInputView } from '@/design-system/TextInputView';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { signOut } from '../session/signOut';
import { ProfileEditor } from './ProfileEditor';

const createStyles = ({ adjustScale }: StyleValues) => ({ loading: { height: adjustScale(400) } });

export default function GNBUserProfileScreen({ navigation }: ScreenProps<'GNBUserProfile'>) {
  const { profile: cachedProfile, isProfileError, getUserProfile } = useProfile();
  // The profile may have been changed on another phone, and saving sends every field.
  useRefetchOnFocus({ refetch: getUserProfile });
  const { sendEvent } = useAnalytics();
  const { styles } = useResponsiveStyle(createStyles);
  const signOutDialog = useBottomSheet();
  // At a sign-out the cache is emptied a moment before the screen closes: until then the last profile shows.
  const [lastProfile, setLastProfile] = useState(cachedProfile);
  if (cachedProfile && cachedProfile !== lastProfile) setLastProfile(cachedProfile);
  const profile = cachedProfile ?? lastProfile;

  const openDeactivation = () => {
    const eventParams = profile && { name: profile.accountNm, email: profile.mail, account_id: profile.accountId };
    sendEvent('WITHDRAWAL_BUTTON_CLICK', { mixpanel: { eventParams } });
    push('GNBUserDeactivation');
  };

  return (
    <TextInputView>
      <ScrollView keyboardShouldPersistTaps="handled">
        {profile ? (
          <ProfileEditor key={profile.accountId} profile={profile} navigation={navigation} />
        ) : (
          <View style={styles.loading}>
            {isProfileError ? <LoadError errorSubject="프로필을" onRetry={getUserProfile} /> : <Loading />}
          </View>
        )}
        <KVDivider size={8} />
        {/* Shown without a profile too: if the server refuses the session, none loads, but the user can sign out. */}
        <MenuItem title="로그아웃" onNavigate={signOutDialog.openSheet} />
        <MenuItem title="회원탈퇴" onNavigate={openDeactivation} />
      </ScrollView>
      <KVBaseModal
        visible={signOutDialog.isVisible}
        title="로그아웃 하시겠습니까?"
        cancelTitle="취소"
        confirmTitle="로그아웃"
        onCancelPress={signOutDialog.closeSheet}
        onConfirmPress={() => {
          signOutDialog.closeSheet();
          return signOut();
        }}
      />
    </TextInputView>
  );
}
