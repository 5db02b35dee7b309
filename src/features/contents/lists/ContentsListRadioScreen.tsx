import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { FlatList, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { QueryView } from '@/design-system/QueryView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { ContentsRadioCard } from '../cards/ContentsRadioCard';
import { contentsQuery } from '../contentsQuery';
import { ContentsListRadioHeader } from './ContentsListRadioHeader';

/** All radio episodes, newest first. */
export function ContentsListRadioScreen() {
  const { adjustScale, basePadding, white } = useResponsiveStyle();
  const { sendEvent } = useAnalytics();
  const radio = useQuery(contentsQuery.radio());
  useEffect(() => sendEvent('CONTENTS_RADIO_PAGE_VIEW'), [sendEvent]);
  return (
    <QueryView query={radio} errorSubject="에피소드를">
      {(episodes) => (
        <FlatList
          data={episodes}
          keyExtractor={({ contents_id }) => String(contents_id)}
          renderItem={({ item, index }) => (
            <View style={{ paddingHorizontal: basePadding }}>
              <ContentsRadioCard post={item} isNew={index === 0} />
            </View>
          )}
          ListHeaderComponent={ContentsListRadioHeader}
          ListEmptyComponent={
            <KVEmptyContents emptyTitle="아직 에피소드가 없어요" style={{ backgroundColor: white }} />
          }
          style={{ flex: 1, backgroundColor: white }}
          contentContainerStyle={{ flexGrow: 1, gap: adjustScale(16), paddingBottom: adjustScale(120) }}
        />
      )}
    </QueryView>
  );
}
