import { FlatList, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { ContentsItem } from '@/api/rest/contents.types';
import { push } from '@/core/navigation';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { placeNames } from '../cards/contentsLabels';
import { Picture } from '../cards/Picture';

const createStyles = ({ adjustScale, windowWidth }: StyleValues) =>
  ({
    page: { width: windowWidth, alignItems: 'center' },
    banner: { width: adjustScale(335), borderRadius: adjustScale(8), overflow: 'hidden' },
    texts: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      gap: adjustScale(4),
      padding: adjustScale(16),
      backgroundColor: 'rgba(41, 41, 41, 0.80)',
    },
  }) as const;

function ContentsRadioBanner({ post }: { post: ContentsItem }) {
  const { styles, white, gray300 } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  const openEpisode = () => {
    sendEvent('CONTENTS_MAIN_RADIO_CLICK', { internal: { object_id: String(post.contents_id) } });
    push('ContentsDetailRadio', { id: post.contents_id });
  };
  return (
    <View style={styles.page}>
      <KVPressable onPress={openEpisode} style={styles.banner}>
        <Picture uri={post.thumbnail} fullWidth aspectRatio={1} />
        <View style={styles.texts}>
          <KVText b3 weight="600" color={white} numberOfLines={2}>
            {post.title}
          </KVText>
          <KVText b5 weight="400" color={gray300} numberOfLines={1}>
            {placeNames(post)}
          </KVText>
        </View>
      </KVPressable>
    </View>
  );
}

/** Radio episodes to swipe through, one on each page. */
export const ContentsRadioCarousel = ({ postData }: { postData: ContentsItem[] }) => (
  <FlatList
    // When the width of the window changes, the old list would stop between two pages: a new one replaces it.
    key={useKVStyles().windowWidth}
    data={postData}
    keyExtractor={({ contents_id }) => String(contents_id)}
    renderItem={({ item }) => <ContentsRadioBanner post={item} />}
    horizontal
    scrollsToTop={false}
    pagingEnabled
    nestedScrollEnabled
    showsHorizontalScrollIndicator={false}
    initialNumToRender={2}
  />
);
