import { memo } from 'react';
import { View } from 'react-native';
import type { ContentsItem } from '@/api/rest/contents.types';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useOpenContents } from '../openContents';
import { CardTexts } from './CardTexts';
import { Picture } from './Picture';

const VIEW_TYPE_ICONS = { sliding: 'icon-view-type-sliding-24', html: 'icon-view-type-blog-24' } as const;

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    column: { width: adjustScale(200), gap: adjustScale(12) },
    row: { flexDirection: 'row', gap: adjustScale(16) },
    picture: { borderRadius: adjustScale(8) },
    icon: { position: 'absolute', right: adjustScale(8), bottom: adjustScale(8) },
    texts: { flex: 1, paddingTop: adjustScale(4) },
  }) as const;

export type ContentsCardProps = {
  post: ContentsItem;
  /** The card stands in a section of a page, not in a list of its own. */
  isMain?: boolean;
  /** The card stands in a horizontal row: its texts are below the picture. */
  horizontal?: boolean;
};

export const ContentsMagazineCard = memo(function ContentsMagazineCard({
  post,
  isMain = false,
  horizontal = false,
}: ContentsCardProps) {
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  const openContents = useOpenContents();
  const icon = VIEW_TYPE_ICONS[post.view_type as keyof typeof VIEW_TYPE_ICONS];
  return (
    <KVPressable
      onPress={() => openContents(isMain ? 'CONTENTS_MAIN_MAGAZINE_CLICK' : 'CONTENTS_MAGAZINE_LIST_CLICK', post)}
      style={horizontal ? styles.column : styles.row}
    >
      <View>
        <Picture
          uri={post.thumbnail}
          width={adjustScale(horizontal ? 200 : 120)}
          aspectRatio={4 / 5}
          style={styles.picture}
        />
        {icon && <KVIcon icon={icon} containerStyle={styles.icon} />}
      </View>
      <CardTexts
        title={post.title}
        subtitle={post.category_nm}
        isSubtitleFirst={!horizontal}
        style={!horizontal && styles.texts}
      />
    </KVPressable>
  );
});
