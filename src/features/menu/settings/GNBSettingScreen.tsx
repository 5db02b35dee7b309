import { View } from 'react-native';
import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { MenuItem } from '@/design-system/MenuItem';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { system } from '@/platform/system';

const version = () =>
  settings.ENVIRONMENT === 'STAGING' ? `${system.appVersion} (${system.buildNumber})` : system.appVersion;

export default function GNBSettingScreen() {
  const { navigateByScreenTypes } = useShortcutNavigation();
  const { gray50, gray400, adjustScale } = useResponsiveStyle();
  return (
    <SubScreenView style={{ backgroundColor: gray50 }}>
      <MenuItem title="알림 설정" onNavigate={() => navigateByScreenTypes('NotificationSetting', 'screen')} />
      <MenuItem title="약관 및 개인정보 처리 동의" onNavigate={() => push('GNBTermsOfUseList')} />
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: adjustScale(16) }}>
        <KVImage img="app-icon-gray" width={adjustScale(80)} aspectRatio={1} />
        {/* The same text for every version: the app's start tells the user of a newer one. */}
        <KVText b5 color={gray400} textAlign="center">
          {`현재 앱 버전 : ${version()}\n최신 버전입니다`}
        </KVText>
      </View>
    </SubScreenView>
  );
}
