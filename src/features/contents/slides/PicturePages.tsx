import { type ReactNode, useMemo, useRef, useState } from 'react';
import { FlatList, type ViewToken } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';
import { Picture } from '../cards/Picture';

type Page = { key: string | number; uri?: string | null };
type Props = {
  pictures: Page[];
  /** The index of the first picture to show. */
  first?: number;
  /** The controls for the pages, such as arrows and dots. */
  children: (pager: { index: number; turnTo: (index: number) => void }) => ReactNode;
};

const WHOLE = { itemVisiblePercentThreshold: 90 };

/** Pictures as wide as the window, one on each page. */
export function PicturePages({ pictures, first = 0, children }: Props) {
  const { windowWidth, adjustScale } = useKVStyles();
  const height = adjustScale(469);
  const list = useRef<FlatList<Page>>(null);
  const [index, setIndex] = useState(first);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new list uses its first page
  const start = useMemo(() => index, [windowWidth]);
  const [follow] = useState(() => ({ changed }: { changed: ViewToken<Page>[] }) => {
    const arrived = changed.findLast(({ isViewable }) => isViewable);
    if (typeof arrived?.index === 'number') setIndex(arrived.index);
  });
  const turnTo = (page: number) => list.current?.scrollToOffset({ offset: page * windowWidth, animated: true });
  return (
    <>
      <FlatList
        // When the width of the window changes, the old list would stop between two pages: a new one replaces it.
        key={windowWidth}
        ref={list}
        data={pictures}
        keyExtractor={({ key }) => String(key)}
        renderItem={({ item, index: page }) => (
          <Picture
            uri={item.uri}
            width={windowWidth}
            height={height}
            resizeMode="contain"
            accessible
            accessibilityLabel={`${pictures.length}장 중 ${page + 1}번째 사진`}
          />
        )}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        initialNumToRender={3}
        initialScrollIndex={start}
        getItemLayout={(_, page) => ({ length: windowWidth, offset: windowWidth * page, index: page })}
        viewabilityConfig={WHOLE}
        onViewableItemsChanged={follow}
        style={{ flexGrow: 0, width: windowWidth, maxHeight: height }}
      />
      {children({ index, turnTo })}
    </>
  );
}
