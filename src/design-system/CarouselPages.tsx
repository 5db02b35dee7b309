import { memo, type ReactElement, useEffect, useImperativeHandle, useRef, useState, useSyncExternalStore } from 'react';
import { PanResponder, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Carousel, type CarouselPanGesture, type CarouselRef } from 'react-native-reanimated-carousel';
import { getNumberBetweenMinMax } from '@/core/format';
import { stillness } from '@/platform/stillness';
import type { KVCarouselProps } from './KVCarousel';
import CarouselDots from './ui-kit/CarouselDots';
import { wrapPageIndex } from './wrapPageIndex';

const TURN_ANIMATION = { type: 'spring', duration: 1000, dampingRatio: 1 } as const;

/** Lets the carousel follow a finger that has moved at least this many points sideways. */
const panAfter = (minDistance: number) => (gesture: CarouselPanGesture) => {
  gesture.activeOffsetX([-minDistance, minDistance]);
  // Vertical moves still scroll the page in browsers.
  gesture.config.touchAction = 'pan-y';
};
// Not more than 10: on Android the page begins to scroll when the finger has moved 8 points up or down, and the
// carousel then no longer gets the swipe.
const panEarly = panAfter(10);
/** For tall carousels that turn by themselves: a user who scrolls past them must not turn them. */
const panLate = panAfter(50);

/**
 * Takes a touch that has moved away from the page that it began on. Too short to turn the carousel, it would press the
 * page on phones.
 */
const { panHandlers: movedTouchHandlers } = PanResponder.create({
  onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.hypot(dx, dy) > 10,
  // The carousel still follows the finger.
  onShouldBlockNativeResponder: () => false,
});

/** Number of pages that are rendered at once, half of them on each side of the shown one. */
const RENDERED_PAGES = 4;

type PageProps<Item> = Pick<KVCarouselProps<Item>, 'renderItem'> & { item: Item; index: number };

/** Memoised, because the carousel renders all its pages again at every turn. */
const Page = memo(
  ({ renderItem, item, index }: PageProps<unknown>) => renderItem(item, index),
  (previous, next) =>
    previous.renderItem === next.renderItem && previous.item === next.item && previous.index === next.index,
) as <Item>(props: PageProps<Item>) => ReactElement;

function CarouselPages<Item>(props: KVCarouselProps<Item>) {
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
    isOutOfSight = false,
    onIndexChange,
    dotContainerStyle,
    dotProps,
    onScrollStart,
    onScrollEnd,
  } = props;
  const carousel = useRef<CarouselRef>(null);
  const progress = useSharedValue(defaultIndex);
  const isStill = useSyncExternalStore(stillness.onChange, stillness.isWanted);
  const turnsByItself = interval !== undefined && !isOutOfSight && !isStill;
  // If `scrollTo` interrupts an automatic turn, the library starts no further one. So each call switches them off, and
  // the effect switches them on again.
  const [isAutoplayStopped, stopAutoplay] = useState(false);
  useEffect(() => {
    if (isAutoplayStopped) stopAutoplay(false);
  }, [isAutoplayStopped]);

  /** With `hasEnd` the user can still pull past the first and the last page. */
  const pageIndexAt = (position: number) =>
    hasEnd ? getNumberBetweenMinMax(Math.round(position), 0, data.length - 1) : wrapPageIndex(position, data.length);
  const scrollTo = (index: number) => {
    const pages = index - pageIndexAt(progress.value);
    if (pages > 0) carousel.current?.next({ count: pages });
    else if (pages < 0) carousel.current?.prev({ count: -pages });
    stopAutoplay(interval !== undefined);
  };
  useImperativeHandle(ref, () => ({ scrollTo }));

  return (
    <View {...movedTouchHandlers}>
      <Carousel
        ref={carousel}
        data={data as Item[]}
        renderItem={({ item, index }) => <Page {...{ renderItem, item, index }} />}
        renderWindowSize={RENDERED_PAGES}
        loop={data.length > 1 && !hasEnd}
        defaultIndex={defaultIndex}
        layout={
          step === undefined
            ? undefined
            : { type: 'parallax', scale: 1, adjacentScale: neighbourScale, offset: width - step }
        }
        scrollEnabled={data.length > 1}
        autoplay={turnsByItself && !isAutoplayStopped}
        autoplayInterval={interval}
        animation={TURN_ANIMATION}
        progress={progress}
        onProgressChange={(position) => onIndexChange?.(pageIndexAt(position))}
        onScrollStart={onScrollStart}
        onSnapToItem={onScrollEnd}
        onConfigurePanGesture={interval === undefined ? panEarly : panLate}
        itemSize={width}
        style={{ width, height }}
      />
      {dotContainerStyle && data.length > 1 && (
        <CarouselDots
          {...dotProps}
          data={data}
          progress={progress}
          onPress={scrollTo}
          containerStyle={dotContainerStyle}
        />
      )}
    </View>
  );
}

export default memo(CarouselPages);
