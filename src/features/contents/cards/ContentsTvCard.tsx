import { memo } from 'react';
import { View } from 'react-native';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useOpenContents } from '../openContents';
import { CardTexts } from './CardTexts';
import type { ContentsCardProps } from './ContentsMagazineCard';
import { Picture } from './Picture';

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    column: { width: adjustScale(240), gap: adjustScale(12) },
    wide: { width: adjustScale(335), gap: adjustScale(12) },
    picture: { borderRadius: adjustScale(8) },
    about: { flexDirection: 'row', gap: adjustScale(12) },
    channel: { borderRadius: adjustScale(20) },
    texts: { flex: 1 },
  }) as const;

/** A film. The card always opens the page for films, whatever `view_type` says. */
export const ContentsTvCard = memo(function ContentsTvCard({
  post,
  isMain = false,
  horizontal = false,
}: ContentsCardProps) {
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  const openContents = useOpenContents();
  const texts = <CardTexts title={post.title} subtitle={post.category_nm} style={!horizontal && styles.texts} />;
  return (
    <KVPressable
      onPress={() =>
        openContents(isMain ? 'CONTENTS_MAIN_TV_CLICK' : 'CONTENTS_TV_LIST_CLICK', post, 'ContentsDetailMovie')
      }
      style={horizontal ? styles.column : styles.wide}
    >
      <Picture uri={post.thumbnail} fullWidth aspectRatio={240 / 134} style={styles.picture} />
      {horizontal ? (
        texts
      ) : (
        <View style={styles.about}>
          {!!post.profile_img && (
            <KVImage uri={post.profile_img} width={adjustScale(40)} aspectRatio={1} style={styles.channel} />
          )}
          {texts}
        </View>
      )}
    </KVPressable>
  );
});
