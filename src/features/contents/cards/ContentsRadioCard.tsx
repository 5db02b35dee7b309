import { memo } from 'react';
import type { ContentsItem } from '@/api/rest/contents.types';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useOpenContents } from '../openContents';
import { CardTexts } from './CardTexts';
import { placeNames } from './contentsLabels';
import { Picture } from './Picture';

type Props = {
  post: ContentsItem;
  isNew?: boolean;
  /** Called in place of opening the episode. */
  onPress?: (contentsId: number) => unknown;
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(16) },
    picture: { borderRadius: adjustScale(8) },
    texts: { flex: 1 },
    badge: { marginRight: adjustScale(4) },
  }) as const;

export const ContentsRadioCard = memo(function ContentsRadioCard({ post, isNew = false, onPress }: Props) {
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  const openContents = useOpenContents();
  const title = (
    <>
      {isNew && <KVIcon icon="icon-badge-new-16" size={16} accessibilityLabel="새 에피소드" style={styles.badge} />}
      {post.title}
    </>
  );
  return (
    <KVPressable
      onPress={() =>
        onPress ? onPress(post.contents_id) : openContents('CONTENTS_RADIO_LIST_CLICK', post, 'ContentsDetailRadio')
      }
      style={styles.row}
    >
      <Picture uri={post.thumbnail} width={adjustScale(80)} aspectRatio={1} style={styles.picture} />
      <CardTexts title={title} subtitle={placeNames(post)} style={styles.texts} />
    </KVPressable>
  );
});
