import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { useIsOnTop } from '@/core/useScreenStatus';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { TargetedBanner } from './bannerTarget';
import { type BannerSize, KVBaseBanner } from './KVBaseBanner';

type Props<Banner extends TargetedBanner> = BannerSize & {
  banners: Banner[];
  /** In design points. */
  bannerRadius?: number;
  containerStyle?: StyleProp<ViewStyle>;
  bannerContainerStyle?: StyleProp<ViewStyle>;
  indicatorContainerStyle?: StyleProp<ViewStyle>;
  /** `position` counts from 1. */
  onBannerPress?: (banner: Banner, position: number) => unknown;
  onIndicatorPress?: () => unknown;
};

const TURN_INTERVAL = 3000;

/** Puts a copy of the last banner before the first one, and of the first after the last: the list seems endless. */
const withCopiesAtEnds = <Banner,>(banners: Banner[]) =>
  banners.length > 1 ? [...banners.slice(-1), ...banners, ...banners.slice(0, 1)] : banners;

/** The page that shows the same banner and is no copy. */
function originalPage(page: number, count: number) {
  if (page === 0) return count;
  return page > count ? 1 : page;
}

const createStyles = ({ adjustScale, basePadding, black50 }: StyleValues) =>
  ({
    counter: {
      position: 'absolute',
      right: basePadding + adjustScale(10),
      bottom: adjustScale(8),
      paddingHorizontal: adjustScale(8),
      borderRadius: adjustScale(10),
      backgroundColor: black50,
    },
  }) as const;

/** Banners that turn by themselves, one on each page, across the full width. Draws nothing without banners. */
export function KVRollingBanner<Banner extends TargetedBanner>(props: Props<Banner>) {
  // With a new key the carousel starts again: a new list begins at its first banner.
  const bannerIds = props.banners.map(({ id }) => id).join();
  return bannerIds === '' ? null : <Carousel key={bannerIds} {...props} />;
}

function Carousel<Banner extends TargetedBanner>(props: Props<Banner>) {
  const {
    banners,
    containerStyle,
    bannerContainerStyle,
    indicatorContainerStyle,
    onBannerPress,
    onIndicatorPress,
    ...size
  } = props;
  const { styles, windowWidth, white } = useResponsiveStyle(createStyles);
  const count = banners.length;
  const pages = useRef<ScrollView>(null);
  const currentPage = useRef(1);
  const [position, setPosition] = useState(1);
  const [isPaused, setPaused] = useState(false);
  const isOnTop = useIsOnTop();

  // At first only browsers need this, because they ignore `contentOffset`; later a new width needs a new offset.
  useLayoutEffect(() => {
    if (count > 1) pages.current?.scrollTo({ x: currentPage.current * windowWidth, animated: false });
  }, [count, windowWidth]);

  useEffect(() => {
    if (count < 2 || isPaused || !isOnTop) return undefined;
    const showNextPage = () => pages.current?.scrollTo({ x: (currentPage.current + 1) * windowWidth, animated: true });
    const timer = setInterval(showNextPage, TURN_INTERVAL);
    return () => clearInterval(timer);
  }, [count, isPaused, isOnTop, windowWidth]);

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const scrolledPages = nativeEvent.contentOffset.x / windowWidth;
    const index = Math.round(scrolledPages);
    const distance = Math.abs(scrolledPages - index);
    // The counter changes when the next page has nearly arrived.
    if (distance > 0.1 || count < 2) return;
    currentPage.current = originalPage(index, count);
    setPosition(currentPage.current);
    // Jump from a copy to the banner itself, but only at rest: while the list moves, the user would see the jump.
    if (distance < 0.01 && index !== currentPage.current) {
      pages.current?.scrollTo({ x: currentPage.current * windowWidth, animated: false });
    }
  };

  const Counter = onIndicatorPress ? KVPressable : View;
  const pause = () => setPaused(true);
  const resume = () => setPaused(false);
  return (
    <View style={containerStyle}>
      <ScrollView
        ref={pages}
        horizontal
        scrollsToTop={false}
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        contentOffset={{ x: count > 1 ? windowWidth : 0, y: 0 }}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        // Browsers have no events for drags. On phones a touch ends when its drag begins.
        {...(Platform.OS === 'web'
          ? { onTouchStart: pause, onTouchEnd: resume, onTouchCancel: resume }
          : { onScrollBeginDrag: pause, onScrollEndDrag: resume })}
      >
        {withCopiesAtEnds(banners).map((banner, index) => {
          const bannerPosition = count > 1 ? originalPage(index, count) : 1;
          const isCopy = count > 1 && bannerPosition !== index;
          return (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: the copies bear their originals' ids
              key={index}
              collapsable={false}
              aria-hidden={isCopy}
              style={{ width: windowWidth, alignItems: 'center' }}
            >
              <KVBaseBanner
                {...size}
                banner={banner}
                containerStyle={bannerContainerStyle}
                onBannerPress={() => onBannerPress?.(banner, bannerPosition)}
              />
            </View>
          );
        })}
      </ScrollView>
      <Counter
        {...(onIndicatorPress ? { onPress: onIndicatorPress } : { pointerEvents: 'none' })}
        style={[styles.counter, indicatorContainerStyle]}
      >
        <KVText dt2 color={white}>{`${position} / ${count}`}</KVText>
      </Counter>
    </View>
  );
}
