import { ScrollView, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { push, type ScreenProps } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVButton } from '@/design-system/KVButton';
import { KVImage } from '@/design-system/KVImage';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { PageTitle } from './PageTitle';

/** Offers help to a user who does not know how to use the app. */
export default function GNBUserDeactivationNoGuideLineScreen({ route }: ScreenProps<'GNBUserDeactivationNoGuideLine'>) {
  const { adjustScale, gray700 } = useResponsiveStyle();
  const { reasonId } = route.params;
  const { sendEvent } = useAnalytics();
  const halfWidth = { flex: 1 };
  return (
    <SubScreenView>
      <ScrollView>
        <PageTitle title={'상담 문의를 남겨주시면\n앱 이용을 도와드릴 수 있어요.'} hasDivider={false} />
        <KVImage img="chatbot-image" fullWidth height={adjustScale(427)} resizeMode="contain" />
      </ScrollView>
      <View style={{ flexDirection: 'row' }}>
        <KVButton
          text="문의하기"
          containerStyle={halfWidth}
          onPress={() => {
            sendEvent('WITHDRAWAL_DONT_KNOW_MANUAL_INQUIRY_CLICK');
            push('CommonWebView', { uri: settings.CHANNEL_TALK_URL, hasHeader: true, title: '문의하기' });
          }}
        />
        <KVButton
          text="다음"
          color={gray700}
          containerStyle={halfWidth}
          onPress={() => {
            sendEvent('WITHDRAWAL_DONT_KNOW_MANUAL_NEXT_CLICK');
            push('GNBUserDeactivationSubmit', { reasonId });
          }}
        />
      </View>
    </SubScreenView>
  );
}
