import { View } from 'react-native';
import type { ContentsItem } from '@/api/rest/contents.types';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useOpenContents } from '../openContents';
import { channelLabel } from './contentsLabels';
import { WholePicture } from './WholePicture';

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    card: { width: adjustScale(240), gap: adjustScale(12) },
    texts: { gap: adjustScale(4) },
    kind: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(4) },
    channel: { flex: 1 },
  }) as const;

export function ContentsRecommendCard({ post }: { post: ContentsItem }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const openContents = useOpenContents();
  return (
    <KVPressable onPress={() => openContents('CONTENTS_MAIN_CUSTOM_CONTENTS_CLICK', post)} style={styles.card}>
      <WholePicture uri={post.thumbnail} width={240} height={134} />
      <View style={styles.texts}>
        <View style={styles.kind}>
          {post.contents_type && <KVIcon icon={`icon-content-type-${post.contents_type}-20`} size={20} />}
          <KVText b5 weight="400" color={gray500} numberOfLines={1} containerStyle={styles.channel}>
            {channelLabel(post)}
          </KVText>
        </View>
        <KVText b4 weight="600" numberOfLines={2}>
          {post.title}
        </KVText>
      </View>
    </KVPressable>
  );
}
