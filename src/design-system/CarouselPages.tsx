import { memo, type ReactElement, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Carousel, type CarouselPanGesture, type CarouselRef } from 'react-native-reanimated-carousel';
import { getNumberBetweenMinMax } from '@/core/format';
import { useIsOnTop } from '@/core/useScreenStatus';
import type { KVCarouselProps } from './KVCarousel';
import { pageInRound } from './pageInRound';
import CarouselDots from './ui-kit/CarouselDots';

const TURN = { type: 'spring', duration: 1000, dampingRatio: 1 } as const;

/** `sideways`: points that a finger moves sideways before the carousel follows. */
const followAfter = (sideways: number) => (gesture: CarouselPanGesture) => {
  gesture.activeOffsetX([-sideways, sideways]);
  // Vertical moves still scroll the page in browsers.
  gesture.config.touchAction = 'pan-y';
};
// Android: as soon as a swipe has also moved 8 points up or down, the page around the carousel takes it and scrolls.
const followSoon = followAfter(10);
/** For tall pages that turn by themselves: who scrolls past them must not turn them. */
const followLate = followAfter(50);

/** Number of pages that are rendered at once, half of them on each side. */
const DRAWN = 4;

type PageProps<Item> = Pick<KVCarouselProps<Item>, 'renderItem'> & { item: Item; index: number };

/** Memoised, because the carousel renders all its pages again at every turn. */
const Page = memo(
  ({ renderItem, item, index }: PageProps<unknown>) => renderItem(item, index),
  (last, next) => last.renderItem === next.renderItem && last.item === next.item && last.index === next.index,
) as <Item>(props: PageProps<Item>) => ReactElement;

export default function CarouselPages<Item>(props: KVCarouselProps<Item>) {
  const {
    ref,
    data,
    renderItem,
    width,
    height,
    step,
    neighbourScale = 0.8,
    hasEnd = false,
    defaultIndex = 0,
    interval,
    onIndexChange,
    dotContainerStyle,
    dotLook,
    onScrollStart,
    onScrollEnd,
  } = props;
  const carousel = useRef<CarouselRef>(null);
  const progress = useSharedValue(defaultIndex);
  const isOnTop = useIsOnTop();

  /** With `hasEnd` the user can still pull past the first and the last page. */
  const pageAt = (place: number) =>
    hasEnd ? getNumberBetweenMinMax(Math.round(place), 0, data.length - 1) : pageInRound(place, data.length);
  const scrollTo = (index: number) => {
    const pages = index - pageAt(progress.value);
    if (pages > 0) carousel.current?.next({ count: pages });
    else if (pages < 0) carousel.current?.prev({ count: -pages });
  };
  useImperativeHandle(ref, () => ({ scrollTo }));

  return (
    <View>
      <Carousel
        ref={carousel}
        data={data as Item[]}
        renderItem={({ item, index }) => <Page {...{ renderItem, item, index }} />}
        renderWindowSize={DRAWN}
        loop={data.length > 1 && !hasEnd}
        defaultIndex={defaultIndex}
        layout={
          step === undefined
            ? undefined
            : { type: 'parallax', scale: 1, adjacentScale: neighbourScale, offset: width - step }
        }
        scrollEnabled={data.length > 1}
        // A covered carousel does not turn.
        autoplay={interval !== undefined && isOnTop}
        autoplayInterval={interval}
        animation={TURN}
        progress={progress}
        onProgressChange={(place) => onIndexChange?.(pageAt(place))}
        onScrollStart={onScrollStart}
        onSnapToItem={onScrollEnd}
        onConfigurePanGesture={interval === undefined ? followSoon : followLate}
        itemSize={width}
        style={{ width, height }}
      />
      {dotContainerStyle && data.length > 1 && (
        <CarouselDots
          {...dotLook}
          data={data}
          progress={progress}
          onPress={scrollTo}
          containerStyle={dotContainerStyle}
        />
      )}
    </View>
  );
}
