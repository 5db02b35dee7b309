import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnalytics, useOpeningEvent } from '@/api/analytics/useAnalytics';
import type { ScreenProps } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVButton } from '@/design-system/KVButton';
import { KVIcon } from '@/design-system/KVIcon';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { links } from '@/platform/links';

/** Width to height of the picture. */
const PICTURE_RATIO = 0.24818001323626737;
/** Points of scrolling after which the header shows its title, for a window 375 points wide. */
const TITLE_OFFSET = 538;

const NEW_CAR_SURVEY_NOTICE_LIST = [
  '설문을 완료해주신 분 중 매달 10명을 추첨해 경품으로 네이버페이 포인트 3,000원 쿠폰을 지급합니다.',
  '추첨은 개인정보 수집 및 이용에 동의한 응답자에 한해 진행됩니다.',
  '설문조사는 중복 참여할 수 있으나, 경품은 중복 제공되지 않습니다.',
  '경품은 월별 설문조사 종료 후 10일 이내에 기프티쇼 카카오톡 알림톡으로 발송됩니다.',
  '경품의 유효기간은 발급일로부터 90일이며, 재판매하거나 양도할 수 없습니다.',
  '오타, 오기입 등 부정확한 정보 입력에 대한 불이익은 당사에서 책임지지 않습니다.',
  '본 설문조사는 당사 사정에 따라 사전 고지 없이 변경 및 종료될 수 있습니다.',
];

type HeaderProps = { onBackButtonPress: () => unknown; isVisibleTitle: boolean };

/** The header lies over the page: transparent at first, white when the title shows. */
function NewCarSurveyHeader({ onBackButtonPress, isVisibleTitle }: HeaderProps) {
  const { top } = useSafeAreaInsets();
  const { white, basePadding, navigationHeaderHeight } = useResponsiveStyle();
  return (
    <View
      style={{
        position: 'absolute',
        top: 0,
        left: 0,
        right: 0,
        zIndex: 1,
        paddingTop: top,
        backgroundColor: isVisibleTitle ? white : 'transparent',
      }}
    >
      <View style={{ height: navigationHeaderHeight, justifyContent: 'center', paddingHorizontal: basePadding }}>
        {isVisibleTitle && (
          <KVText hs weight="600" textAlign="center" accessibilityRole="header">
            서비스 만족도 조사
          </KVText>
        )}
        <View style={{ position: 'absolute', left: basePadding }}>
          <KVIconButton icon="icon-arrow-left-24" label="뒤로 가기" onPress={onBackButtonPress} />
        </View>
      </View>
    </View>
  );
}

function Notices() {
  const { gray500, gray700, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <View style={{ padding: basePadding, paddingVertical: adjustScale(32), gap: adjustScale(8) }}>
      <RowView gap={6} justifyContent="flex-start">
        <KVIcon icon="icon-info-filled-dark-gray-20" size={20} />
        <KVText b4 weight="700" color={gray700}>
          설문조사 참여 시 유의사항
        </KVText>
      </RowView>
      {NEW_CAR_SURVEY_NOTICE_LIST.map((notice) => (
        <RowView key={notice} alignItems="flex-start" justifyContent="flex-start">
          <KVIcon icon="icon-dot-gray-16" size={16} />
          <KVText dt1 weight="400" color={gray500} containerStyle={{ flex: 1 }}>
            {notice}
          </KVText>
        </RowView>
      ))}
    </View>
  );
}

/** Invites the user to the monthly survey, which opens in the browser. */
export default function NewCarSurveyEventScreen({ navigation, route }: ScreenProps<'NewCarSurveyEvent'>) {
  const from = route.params?.from;
  const [hasTitle, setHasTitle] = useState(false);
  const { sendEvent } = useAnalytics();
  const { windowWidth, gray50, gray100 } = useResponsiveStyle();
  useOpeningEvent(
    'NEW_CAR_SURVEY_EVENT_VIEW',
    from ? { mixpanel: { eventParams: { entryPoint_page: from } } } : undefined,
  );
  const threshold = (TITLE_OFFSET * windowWidth) / 375;
  return (
    <SubScreenView>
      <NewCarSurveyHeader isVisibleTitle={hasTitle} onBackButtonPress={() => navigation.goBack()} />
      <ScrollView
        scrollEventThrottle={16}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          // Exactly at the threshold the header stays as it is.
          if (contentOffset.y !== threshold) setHasTitle(contentOffset.y > threshold);
        }}
        style={{ backgroundColor: gray50 }}
      >
        <KVImage img="new-car-survey-landing" width={windowWidth} aspectRatio={PICTURE_RATIO} resizeMode="contain" />
        <Notices />
      </ScrollView>
      <View style={{ borderTopWidth: 1, borderColor: gray100 }}>
        <KVButton
          text="참여하기"
          onPress={() => {
            sendEvent('NEW_CAR_SURVEY_PARTICIPATION_CLICK');
            links.open(settings.SURVEY_URL).catch(() => {});
          }}
        />
      </View>
    </SubScreenView>
  );
}
