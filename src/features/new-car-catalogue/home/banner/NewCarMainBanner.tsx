import { useQuery } from '@tanstack/react-query';
import { atom } from 'jotai';
import { useContext, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { AppBanner } from '@/api/rest/banner.types';
import { state } from '@/core/atoms';
import { useThisMinute } from '@/core/clock';
import { RANKING_LIST } from '@/core/constants/codes';
import { KVCarousel } from '@/design-system/KVCarousel';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { homeBannerQuery } from '../homeQueries';
import { IsTopScrolledAway } from '../useHomeScroll';
import { BannerPage } from './BannerPage';
import { visibleBanners } from './bannerQuery';
import { useNavigateBanner } from './useNavigateBanner';

const createStyles = ({ adjustScale, navigationHeaderHeight }: StyleValues) =>
  ({
    height: adjustScale(560),
    // Without banners only the header's room stays.
    empty: { alignItems: 'center', paddingTop: navigationHeaderHeight, paddingBottom: adjustScale(12) },
    dots: { position: 'absolute', left: 0, right: 0, bottom: adjustScale(20) },
  }) as const;

/** A carousel of tall banners that moves by itself. Each banner opens a screen or a web page. */
export function NewCarMainBanner() {
  const { styles, windowWidth } = useResponsiveStyle(createStyles);
  const minute = useThisMinute();
  const { top } = useSafeAreaInsets();
  const { data, isPending, isLoadingError, refetch } = useQuery({
    ...homeBannerQuery(),
    // Just after the minute's beginning: at the beginning itself, one banner has ended and the next is not visible yet.
    select: (banners) => visibleBanners(banners, new Date(minute.getTime() + 1)),
  });
  const { sendEvent } = useAnalytics();
  const { navigateBanner } = useNavigateBanner();
  const isOutOfSight = useContext(IsTopScrolledAway);
  const [isMovingAtom] = useState(() => atom(false));

  const openBanner = ({ id, url, app_logging_id }: AppBanner, index: number) => {
    // In spite of its name, `app_logging_id` tells whether the banner's page gets the app's header.
    const result = navigateBanner({ uri: url, title: '', hasHeader: app_logging_id !== 'false' });
    const rank = RANKING_LIST[index];
    sendEvent('HOME_BANNER_CLICK', {
      mixpanel: { eventParams: { banner_id: id, ...(rank && { banner_type: rank }) } },
    });
    return result;
  };

  if (isPending) {
    return (
      <View style={{ height: styles.height }}>
        <Loading />
      </View>
    );
  }
  if (!data?.length) {
    return (
      <View style={[styles.empty, { marginTop: top }]}>
        {isLoadingError && <LoadErrorLine isOnDark errorSubject="소식을" onRetry={refetch} />}
      </View>
    );
  }
  return (
    <View style={{ height: styles.height }}>
      <KVCarousel
        data={data}
        width={windowWidth}
        height={styles.height}
        interval={4500}
        isOutOfSight={isOutOfSight}
        onScrollStart={() => state.set(isMovingAtom, true)}
        onScrollEnd={() => state.set(isMovingAtom, false)}
        dotContainerStyle={styles.dots}
        renderItem={(banner, index) => (
          <BannerPage banner={banner} isMovingAtom={isMovingAtom} onPress={() => openBanner(banner, index)} />
        )}
      />
    </View>
  );
}
