import { memo, type ReactElement, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Carousel, type CarouselPanGesture, type CarouselRef } from 'react-native-reanimated-carousel';
import { getNumberBetweenMinMax } from '@/core/format';
import { useIsOnTop } from '@/core/usePresence';
import type { KVCarouselProps } from './KVCarousel';
import { pageInRound } from './pageInRound';
import CarouselDots from './ui-kit/CarouselDots';

const TURN = { type: 'spring', duration: 1000, dampingRatio: 1 } as const;

/** Points that a finger moves sideways before the page under it takes that for a swipe of its own. */
const SIDEWAYS = 50;
const beSideways = (gesture: CarouselPanGesture) => {
  gesture.activeOffsetX([-SIDEWAYS, SIDEWAYS]);
  // Browsers go on scrolling the page up and down.
  gesture.config.touchAction = 'pan-y';
};

/** Pages that stand at once, half of them on each side; the next ones are drawn on the way to them. */
const DRAWN = 4;

type PageProps<Item> = Pick<KVCarouselProps<Item>, 'renderItem'> & { item: Item; index: number };

/** The carousel draws all its pages anew at every turn and has each one measured: this spares them both. */
const Page = memo(
  ({ renderItem, item, index }: PageProps<unknown>) => renderItem(item, index),
  (last, next) => last.renderItem === next.renderItem && last.item === next.item && last.index === next.index,
) as <Item>(props: PageProps<Item>) => ReactElement;

export default function CarouselPages<Item>(props: KVCarouselProps<Item>) {
  const { ref, data, renderItem, width, height, step, neighbourScale = 0.8, hasEnd = false, defaultIndex = 0 } = props;
  const { interval, onIndexChange, dotContainerStyle, dotLook } = props;
  const carousel = useRef<CarouselRef>(null);
  const progress = useSharedValue(defaultIndex);
  const isOnTop = useIsOnTop();

  /** A finger may pull beyond the last page of a carousel that ends. */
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
        // Nobody sees it turn below another screen.
        autoplay={interval !== undefined && isOnTop}
        autoplayInterval={interval}
        animation={TURN}
        progress={progress}
        onProgressChange={(place) => onIndexChange?.(pageAt(place))}
        onScrollStart={props.onScrollStart}
        onSnapToItem={props.onScrollEnd}
        onConfigurePanGesture={beSideways}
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
