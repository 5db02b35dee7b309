import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useProfile } from '@/api/queries/profile';
import { useRefetchOnForeground } from '@/core/useRefetchOnFocus';
import { Sections } from '@/design-system/Sections';
import type { TopTabNavigation } from '@/design-system/top-tabs/createTopTabNavigator';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { ContentsList } from '../cards/ContentsList';
import { ContentsListSectionHeader } from '../cards/ContentsListSectionHeader';
import { contentsQuery } from '../contentsQuery';
import type { ContentsTabRoutes } from '../routes';
import { ContentsRadioCarousel } from './ContentsRadioCarousel';
import { ContentsSkeleton } from './ContentsSkeleton';
import { ContentsTop3Header, ContentsTop3List } from './ContentsTop3';
import { MainSection } from './MainSection';
import { isFirstTryRunning, useRecommendations } from './useRecommendations';

export function ContentsMainScreen({ navigation }: { navigation: TopTabNavigation<ContentsTabRoutes> }) {
  const { adjustScale, white, gray600 } = useResponsiveStyle();
  const { sendEvent } = useAnalytics();
  const { profile } = useProfile();
  const recommendations = useRecommendations(profile?.birthday);
  const top3 = useQuery(contentsQuery.top3());
  const tv = useQuery(contentsQuery.newest('tv'));
  const magazine = useQuery(contentsQuery.newest('magazine'));
  const radio = useQuery(contentsQuery.radio());
  // New episodes come out at an hour that the radio tab announces: the user may come back to the app for them.
  useRefetchOnForeground(radio);
  useEffect(() => sendEvent('CONTENTS_ALL_PAGE_VIEW'), [sendEvent]);

  const headerWithMore = (title: string, event: ActionEventKey, tab: keyof ContentsTabRoutes) => {
    const openTab = () => {
      sendEvent(event);
      navigation.jumpTo(tab);
    };
    return <ContentsListSectionHeader title={title} onPressMore={openTab} />;
  };
  return (
    <ScrollView
      // No scrolling before the upper sections have loaded: when they appear, they push down everything below.
      scrollEnabled={!recommendations.isFirstTryRunning && !isFirstTryRunning(top3)}
      style={{ flex: 1, backgroundColor: white }}
      contentContainerStyle={{ gap: adjustScale(40), paddingTop: adjustScale(32), paddingBottom: adjustScale(120) }}
    >
      <Sections>
        <MainSection
          query={recommendations}
          header={<ContentsListSectionHeader title={`${profile?.accountNm || '회원'}님을 위한 추천`} />}
          skeleton={<ContentsSkeleton height={242} />}
        >
          {(posts) => <ContentsList postData={posts} horizontal isRecommend />}
        </MainSection>
        <MainSection
          query={top3}
          header={<ContentsTop3Header />}
          skeleton={<ContentsSkeleton height={243} backgroundColor={gray600} />}
        >
          {(posts) => <ContentsTop3List postData={posts} />}
        </MainSection>
        <MainSection query={tv} header={headerWithMore('카브린 TV', 'CONTENTS_TV_MORE_BUTTON_CLICK', 'ContentsListTv')}>
          {(posts) => <ContentsList postData={posts} horizontal />}
        </MainSection>
        <MainSection
          query={magazine}
          header={headerWithMore('카브린 매거진', 'CONTENTS_MAGAZINE_MORE_BUTTON_CLICK', 'ContentsListMagazine')}
        >
          {(posts) => <ContentsList postData={posts} horizontal />}
        </MainSection>
        <MainSection
          query={radio}
          header={headerWithMore('카브린 Radio', 'CONTENTS_RADIO_MORE_BUTTON_CLICK', 'ContentsListRadio')}
        >
          {(posts) => <ContentsRadioCarousel postData={posts} />}
        </MainSection>
      </Sections>
    </ScrollView>
  );
}
