import { lazy, type ReactElement, type Ref, Suspense, useDeferredValue } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useIsOnTop } from '@/core/useScreenStatus';
import type { CarouselDotListProps } from './ui-kit/CarouselDotList';

export type CarouselHandle = { scrollTo: (index: number) => void };

export type KVCarouselProps<Item> = {
  ref?: Ref<CarouselHandle>;
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactElement;
  /** Width of a page in points. */
  width: number;
  height: number;
  /** Points from the middle of one page to the next. With it the neighbours show at the edges. */
  step?: number;
  /** Size of the neighbours relative to the page; 1 keeps it. */
  neighbourScale?: number;
  /** The carousel ends at its last page instead of going round. */
  hasEnd?: boolean;
  /** The page to begin with. */
  defaultIndex?: number;
  /**
   * Milliseconds after which the carousel turns by itself. By default only the user turns it, and always for those who
   * have asked their phone for less movement.
   */
  interval?: number;
  /** Scrolled away: the carousel rests, as it does below another screen. */
  isOutOfSight?: boolean;
  /** Called with the nearest page, also while the carousel turns. */
  onIndexChange?: (index: number) => void;
  onScrollStart?: () => void;
  onScrollEnd?: () => void;
  /** The place of the dots over the pages; without it there are none. */
  dotContainerStyle?: StyleProp<ViewStyle>;
  dotProps?: Pick<CarouselDotListProps, 'size' | 'color' | 'activeColor'>;
};

/** The carousel's libraries are heavy, so they load when the first carousel appears. */
const CarouselPages = lazy(() => import('./CarouselPages')) as unknown as <Item>(
  props: KVCarouselProps<Item>,
) => ReactElement;

/**
 * Pages side by side to swipe; after the last comes the first. The page at `defaultIndex` shows before the libraries
 * have loaded.
 */
export function KVCarousel<Item>(props: KVCarouselProps<Item>) {
  const { data, renderItem, width, height, defaultIndex = 0, isOutOfSight = false } = props;
  // A carousel that begins to rest renders all its pages again. The screen that covers it comes first.
  const isOnTop = useDeferredValue(useIsOnTop());
  const firstItem = data[defaultIndex];
  if (firstItem === undefined) return null;
  return (
    <Suspense fallback={<View style={{ width, height }}>{renderItem(firstItem, defaultIndex)}</View>}>
      <CarouselPages {...props} isOutOfSight={isOutOfSight || !isOnTop} />
    </Suspense>
  );
}
