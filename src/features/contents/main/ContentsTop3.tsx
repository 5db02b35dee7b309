import { View } from 'react-native';
import type { ContentsItem } from '@/api/rest/contents.types';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { channelLabel } from '../cards/contentsLabels';
import { WholePicture } from '../cards/WholePicture';
import { useOpenContents } from '../openContents';

const createStyles = ({ adjustScale, basePadding, gray600, 'primary-green500': green, gray500 }: StyleValues) => {
  const edge = adjustScale(13);
  return {
    header: {
      paddingHorizontal: basePadding,
      paddingTop: adjustScale(24),
      paddingBottom: adjustScale(16),
      backgroundColor: gray600,
    },
    list: {
      gap: adjustScale(8),
      paddingHorizontal: basePadding,
      paddingBottom: adjustScale(32),
      backgroundColor: gray600,
    },
    card: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(12) },
    texts: { flex: 1, gap: adjustScale(2) },
    rank: {
      position: 'absolute',
      top: 0,
      left: 0,
      width: edge,
      height: edge,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      backgroundColor: green,
      borderColor: gray500,
    },
    rankText: { fontSize: adjustScale(8), lineHeight: adjustScale(11) },
  } as const;
};

/** The title of the list, on the same dark background. */
export function ContentsTop3Header() {
  const { styles, white } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.header}>
      <KVText b2 weight="700" color={white} accessibilityRole="header">
        인기 TOP 3
      </KVText>
    </View>
  );
}

function ContentsTop3Card({ post, idx }: { post: ContentsItem; idx: number }) {
  const { styles, white, gray300 } = useResponsiveStyle(createStyles);
  const openContents = useOpenContents();
  return (
    <KVPressable onPress={() => openContents('CONTENTS_MAIN_TOP_THREE_CLICK', post)} style={styles.card}>
      <View>
        <WholePicture uri={post.thumbnail} width={120} height={65} />
        <View style={styles.rank}>
          <KVText weight="700" color={white} style={styles.rankText}>
            {idx + 1}
          </KVText>
        </View>
      </View>
      <View style={styles.texts}>
        <KVText b4 weight="600" color={white} numberOfLines={2}>
          {post.title}
        </KVText>
        <KVText dt1 weight="400" color={gray300} numberOfLines={1}>
          {channelLabel(post)}
        </KVText>
      </View>
    </KVPressable>
  );
}

export function ContentsTop3List({ postData }: { postData: ContentsItem[] }) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.list}>
      {postData.map((post, idx) => (
        <ContentsTop3Card key={post.contents_id} post={post} idx={idx} />
      ))}
    </View>
  );
}
