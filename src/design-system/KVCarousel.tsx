import { lazy, type ReactElement, type Ref, Suspense } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { CarouselDotListProps } from './ui-kit/CarouselDotList';

export type CarouselHandle = { scrollTo: (index: number) => void };

export type KVCarouselProps<Item> = {
  ref?: Ref<CarouselHandle>;
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactElement;
  /** A page's width in points. */
  width: number;
  height: number;
  /** Points from the middle of one page to the next. With it the neighbours show at the edges. */
  step?: number;
  /** The neighbours' size relative to the page; 1 keeps it. */
  neighbourScale?: number;
  /** The carousel ends at its last page instead of going round. */
  hasEnd?: boolean;
  /** The first page that is shown. */
  defaultIndex?: number;
  /** Milliseconds after which the carousel turns by itself; without it only the user turns it. */
  interval?: number;
  /** Called with the nearest page, also during a turn. */
  onIndexChange?: (index: number) => void;
  onScrollStart?: () => void;
  onScrollEnd?: () => void;
  /** Places the dots over the pages; without it there are none. */
  dotContainerStyle?: StyleProp<ViewStyle>;
  dotLook?: Pick<CarouselDotListProps, 'size' | 'color' | 'activeColor'>;
};

/** Loaded with the first carousel, because its libraries are heavy. */
const CarouselPages = lazy(() => import('./CarouselPages')) as unknown as <Item>(
  props: KVCarouselProps<Item>,
) => ReactElement;

/**
 * Pages side by side that the user can swipe; the first follows the last. The first shown page appears before the
 * carousel's code has loaded.
 */
export function KVCarousel<Item>(props: KVCarouselProps<Item>) {
  const { data, renderItem, width, height, defaultIndex = 0 } = props;
  const first = data[defaultIndex];
  if (first === undefined) return null;
  return (
    <Suspense fallback={<View style={{ width, height }}>{renderItem(first, defaultIndex)}</View>}>
      <CarouselPages {...props} />
    </Suspense>
  );
}
