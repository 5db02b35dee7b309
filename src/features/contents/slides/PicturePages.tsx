import { type ReactNode, useMemo, useRef, useState } from 'react';
import { FlatList, type ViewToken } from 'react-native';
import { useKVStyles } from '@/design-system/scaling';
import { Picture } from '../cards/Picture';

type Page = { key: string | number; uri?: string | null };
type Props = {
  pictures: Page[];
  /** The index of the first picture to show. */
  initialIndex?: number;
  /** The controls for the pages, such as arrows and dots. */
  children: (pager: { index: number; scrollToPage: (index: number) => void }) => ReactNode;
};

const VIEWABILITY_CONFIG = { itemVisiblePercentThreshold: 90 };

/** Pictures as wide as the window, one on each page. */
export function PicturePages({ pictures, initialIndex = 0, children }: Props) {
  const { windowWidth, adjustScale } = useKVStyles();
  const fullHeight = adjustScale(469);
  /** In a low window the list is lower, and its pictures with it. */
  const [height, setHeight] = useState(fullHeight);
  const list = useRef<FlatList<Page>>(null);
  const [index, setIndex] = useState(initialIndex);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new list reads its initial index
  const initialScrollIndex = useMemo(() => index, [windowWidth]);
  const [handleViewableItemsChanged] = useState(() => ({ changed }: { changed: ViewToken<Page>[] }) => {
    const visiblePage = changed.findLast(({ isViewable }) => isViewable);
    if (typeof visiblePage?.index === 'number') setIndex(visiblePage.index);
  });
  const scrollToPage = (page: number) => list.current?.scrollToOffset({ offset: page * windowWidth, animated: true });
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
        scrollsToTop={false}
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        initialNumToRender={3}
        initialScrollIndex={initialScrollIndex}
        getItemLayout={(_, page) => ({ length: windowWidth, offset: windowWidth * page, index: page })}
        viewabilityConfig={VIEWABILITY_CONFIG}
        onViewableItemsChanged={handleViewableItemsChanged}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={{ flexGrow: 0, flexShrink: 1, width: windowWidth, height: fullHeight }}
      />
      {children({ index, scrollToPage })}
    </>
  );
}
