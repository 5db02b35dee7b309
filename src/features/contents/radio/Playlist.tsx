import { FlatList } from 'react-native';
import type { ContentsItem } from '@/api/rest/contents.types';
import { useKVStyles } from '@/design-system/scaling';
import { ContentsRadioCard } from '../cards/ContentsRadioCard';

type Props = { episodes: ContentsItem[]; onSelect: (contentsId: number) => unknown };

/** The list of episodes, newest first. */
export function Playlist({ episodes, onSelect }: Props) {
  const { adjustScale, basePadding, windowHeight } = useKVStyles();
  return (
    <FlatList
      data={episodes}
      keyExtractor={({ contents_id }) => String(contents_id)}
      renderItem={({ item, index }) => <ContentsRadioCard post={item} isNew={index === 0} onPress={onSelect} />}
      style={{ height: 0.6 * windowHeight, flexGrow: 0 }}
      contentContainerStyle={{
        gap: adjustScale(16),
        paddingTop: adjustScale(10),
        paddingBottom: adjustScale(10),
        paddingHorizontal: basePadding,
      }}
    />
  );
}
