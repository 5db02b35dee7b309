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
import type { AppBanner } from '@/api/rest/banner.types';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { type BannerSize, KVBaseBanner } from './KVBaseBanner';

type Props<Banner extends AppBanner> = BannerSize & {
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

/** The banners between a copy of the last and a copy of the first, so that the list seems endless. */
const endless = <Banner,>(banners: Banner[]) =>
  banners.length > 1 ? [...banners.slice(-1), ...banners, ...banners.slice(0, 1)] : banners;

/** The page of the banner itself, if the page at `index` is one of the two copies. */
const original = (index: number, count: number) => (index === 0 ? count : index > count ? 1 : index);

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    counter: {
      position: 'absolute',
      right: basePadding + adjustScale(10),
      bottom: adjustScale(8),
      paddingHorizontal: adjustScale(8),
      borderRadius: adjustScale(10),
    },
  } as const;
};

/** Banners that turn by themselves, one a page, across the full width. Draws nothing without banners. */
export function KVRollingBanner<Banner extends AppBanner>(props: Props<Banner>) {
  // With a new key the carousel starts again: a new list begins at its first banner.
  const list = props.banners.map(({ id }) => id).join();
  return list === '' ? null : <Roll key={list} {...props} />;
}

function Roll<Banner extends AppBanner>(props: Props<Banner>) {
  const {
    banners,
    containerStyle,
    bannerContainerStyle,
    indicatorContainerStyle,
    onBannerPress,
    onIndicatorPress,
    ...size
  } = props;
  const { styles, windowWidth } = useResponsiveStyle(sheet);
  const theme = useKVTheme();
  const count = banners.length;
  const pages = useRef<ScrollView>(null);
  const shown = useRef(1);
  const [position, setPosition] = useState(1);
  const [isHeld, setHeld] = useState(false);

  useLayoutEffect(() => {
    if (count > 1) pages.current?.scrollTo({ x: shown.current * windowWidth, animated: false });
  }, [count, windowWidth]);

  useEffect(() => {
    if (count < 2 || isHeld) return undefined;
    const turn = () => pages.current?.scrollTo({ x: (shown.current + 1) * windowWidth, animated: true });
    const timer = setInterval(turn, TURN_INTERVAL);
    return () => clearInterval(timer);
  }, [count, isHeld, windowWidth]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const page = nativeEvent.contentOffset.x / windowWidth;
    const index = Math.round(page);
    const distance = Math.abs(page - index);
    if (distance > 0.1 || count < 2) return;
    shown.current = original(index, count);
    setPosition(shown.current);
    // From a copy to the banner itself, but only at rest: while the list moves, the user would see the jump.
    if (distance < 0.01 && index !== shown.current) {
      pages.current?.scrollTo({ x: shown.current * windowWidth, animated: false });
    }
  };

  const Counter = onIndicatorPress ? KVPressable : View;
  const hold = () => setHeld(true);
  const letGo = () => setHeld(false);
  return (
    <View style={containerStyle}>
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        contentOffset={{ x: count > 1 ? windowWidth : 0, y: 0 }}
        scrollEventThrottle={16}
        onScroll={follow}
        // Browsers have no events for drags. On phones a touch ends when its drag begins.
        {...(Platform.OS === 'web'
          ? { onTouchStart: hold, onTouchEnd: letGo, onTouchCancel: letGo }
          : { onScrollBeginDrag: hold, onScrollEndDrag: letGo })}
      >
        {endless(banners).map((banner, index) => {
          const place = count > 1 ? original(index, count) : 1;
          const isCopy = count > 1 && place !== index;
          return (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: the copies bear their originals' ids
              key={index}
              aria-hidden={isCopy}
              style={{ width: windowWidth, alignItems: 'center' }}
            >
              <KVBaseBanner
                {...size}
                banner={banner}
                containerStyle={bannerContainerStyle}
                onBannerPress={() => onBannerPress?.(banner, place)}
              />
            </View>
          );
        })}
      </ScrollView>
      <Counter
        {...(onIndicatorPress ? { onPress: onIndicatorPress } : { pointerEvents: 'none' })}
        style={[styles.counter, { backgroundColor: theme.black50 }, indicatorContainerStyle]}
      >
        <KVText dt2 color={theme.white}>{`${position} / ${count}`}</KVText>
      </Counter>
    </View>
  );
}
