import { lazy, type ReactElement, type Ref, Suspense } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { CarouselDotListProps } from './ui-kit/CarouselDotList';

export type CarouselHandle = { scrollTo: (index: number) => void };

export type KVCarouselProps<Item> = {
  ref?: Ref<CarouselHandle>;
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactElement;
  /** Of a page, in points. */
  width: number;
  height: number;
  /** Points from one page's middle to the next one's. With it the neighbours show at the edges, a little smaller. */
  step?: number;
  /** Of the neighbours beside the page: 1 keeps their size. */
  neighbourScale?: number;
  /** The last page is the end, not the way back to the first. */
  hasEnd?: boolean;
  /** The page that it opens on. */
  defaultIndex?: number;
  /** Milliseconds after which it turns by itself; without them it waits for a finger. */
  interval?: number;
  /** The page that is nearest, also on the way. */
  onIndexChange?: (index: number) => void;
  onScrollStart?: () => void;
  onScrollEnd?: () => void;
  /** With it there are dots over the pages, where it places them. */
  dotContainerStyle?: StyleProp<ViewStyle>;
  dotLook?: Pick<CarouselDotListProps, 'size' | 'color' | 'activeColor'>;
};

/** Its libraries are heavy, and nothing else loads them. */
const CarouselPages = lazy(() => import('./CarouselPages')) as unknown as <Item>(
  props: KVCarouselProps<Item>,
) => ReactElement;

/** Pages side by side that follow a finger, the first one behind the last. The one that it opens on stands at once. */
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
