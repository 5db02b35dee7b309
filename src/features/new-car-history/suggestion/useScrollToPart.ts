import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/**
 * Tells whether a text in a part of a page lies below what the screen shows, and scrolls down to the part.
 * `coveredHeight`: the points that a button covers at the lower edge of the page.
 */
export function useScrollToPart(coveredHeight: number) {
  const scrollView = useRef<ScrollView>(null);
  const layout = useRef({ scrollOffset: 0, pageHeight: 0, partTop: 0, textTop: 0 });
  const [isTextBelow, setIsTextBelow] = useState(false);
  const updateLayout = (change: Partial<typeof layout.current>) => {
    const { scrollOffset, pageHeight, partTop, textTop } = Object.assign(layout.current, change);
    setIsTextBelow(pageHeight > 0 && partTop + textTop > scrollOffset + pageHeight - coveredHeight);
  };
  return {
    isTextBelow,
    scrollToPart: () => scrollView.current?.scrollTo({ y: layout.current.partTop, animated: true }),
    /** Properties of the page's scroll view. */
    scrollProps: {
      ref: scrollView,
      scrollEventThrottle: 16,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => updateLayout({ pageHeight: nativeEvent.layout.height }),
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        updateLayout({ scrollOffset: nativeEvent.contentOffset.y }),
    },
    /** `onLayout` of the part, a direct child of the scroll view. */
    onPartLayout: ({ nativeEvent }: LayoutChangeEvent) => updateLayout({ partTop: nativeEvent.layout.y }),
    /** `onLayout` of the text, whose position counts from the top of the part. */
    onTextLayout: ({ nativeEvent }: LayoutChangeEvent) => updateLayout({ textTop: nativeEvent.layout.y }),
  };
}
