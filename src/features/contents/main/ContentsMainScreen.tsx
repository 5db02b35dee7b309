import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useProfile } from '@/api/queries/profile';
import { Sections } from '@/design-system/Sections';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import type { TopTabNavigation } from '@/design-system/top-tabs/createTopTabNavigator';
import { ContentsList } from '../cards/ContentsList';
import { ContentsListSectionHeader } from '../cards/ContentsListSectionHeader';
import { contentsQuery } from '../contentsQuery';
import type { ContentsTabRoutes } from '../routes';
import { ContentsRadioCarousel } from './ContentsRadioCarousel';
import { ContentsSkeleton } from './ContentsSkeleton';
import { ContentsTop3Header, ContentsTop3List } from './ContentsTop3';
import { MainSection } from './MainSection';
import { isAwaited, useRecommendations } from './useRecommendations';

export function ContentsMainScreen({ navigation }: { navigation: TopTabNavigation<ContentsTabRoutes> }) {
  const { adjustScale } = useKVStyles();
  const { white, gray600 } = useKVTheme();
  const { sendEvent } = useAnalytics();
  const { profile } = useProfile();
  const recommended = useRecommendations(profile?.birthday);
  const top3 = useQuery(contentsQuery.top3());
  const tv = useQuery(contentsQuery.newest('tv'));
  const magazine = useQuery(contentsQuery.newest('magazine'));
  const radio = useQuery(contentsQuery.radio());
  useEffect(() => sendEvent('CONTENTS_ALL_PAGE_VIEW'), [sendEvent]);

  const more = (title: string, event: ActionEventKey, tab: keyof ContentsTabRoutes) => {
    const open = () => {
      sendEvent(event);
      navigation.jumpTo(tab);
    };
    return <ContentsListSectionHeader title={title} onPressMore={open} />;
  };
  return (
    <ScrollView
      // No scrolling before the upper sections have loaded: they would push down what the user reads.
      scrollEnabled={!recommended.isAwaited && !isAwaited(top3)}
      style={{ flex: 1, backgroundColor: white }}
      contentContainerStyle={{ gap: adjustScale(40), paddingTop: adjustScale(32), paddingBottom: adjustScale(120) }}
    >
      <Sections>
        <MainSection
          query={recommended}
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
        <MainSection query={tv} header={more('카브린 TV', 'CONTENTS_TV_MORE_BUTTON_CLICK', 'ContentsListTv')}>
          {(posts) => <ContentsList postData={posts} horizontal />}
        </MainSection>
        <MainSection
          query={magazine}
          header={more('카브린 매거진', 'CONTENTS_MAGAZINE_MORE_BUTTON_CLICK', 'ContentsListMagazine')}
        >
          {(posts) => <ContentsList postData={posts} horizontal />}
        </MainSection>
        <MainSection
          query={radio}
          header={more('카브린 Radio', 'CONTENTS_RADIO_MORE_BUTTON_CLICK', 'ContentsListRadio')}
        >
          {(posts) => <ContentsRadioCarousel postData={posts} />}
        </MainSection>
      </Sections>
    </ScrollView>
  );
}
