import { useQuery } from '@tanstack/react-query';
import { atom } from 'jotai';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { AppBanner } from '@/api/rest/banner.types';
import { state } from '@/core/atoms';
import { useThisMinute } from '@/core/clock';
import { RANKING_LIST } from '@/core/constants/codes';
import { KVCarousel } from '@/design-system/KVCarousel';
import { Loading } from '@/design-system/Loading';
import { NotLoadedLine } from '@/design-system/NotLoaded';
import { KVStyles } from '@/design-system/scaling';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { BannerPage } from './BannerPage';
import { bannerQuery, visibleBanners } from './bannerQuery';
import { useNavigateBanner } from './useNavigateBanner';

const sheet = () => {
  const { adjustScale, navigationHeaderHeight } = KVStyles();
  return {
    height: adjustScale(560),
    // Without banners only the header's room stays.
    nothing: { alignItems: 'center', paddingTop: navigationHeaderHeight, paddingBottom: adjustScale(12) },
    dots: { position: 'absolute', left: 0, right: 0, bottom: adjustScale(20) },
  } as const;
};

/** Tall banners that turn by themselves; each leads to a screen or a web page. */
export function NewCarMainBanner() {
  const { styles, windowWidth } = useResponsiveStyle(sheet);
  const minute = useThisMinute();
  const { top } = useSafeAreaInsets();
  const { data, isPending, isLoadingError, refetch } = useQuery({
    ...bannerQuery.getBannerList({ funnel: 'BUYCAR_NEW_WEB' }),
    select: (all) => visibleBanners(all, minute),
  });
  const { sendEvent } = useAnalytics();
  const { navigateBanner } = useNavigateBanner();
  const [movement] = useState(() => atom(false));

  const open = ({ id, url, app_logging_id }: AppBanner, index: number) => {
    // In spite of its name, `app_logging_id` tells whether the banner's page gets the app's header.
    const opened = navigateBanner({ uri: url, title: '', hasHeader: app_logging_id !== 'false' });
    const place = RANKING_LIST[index];
    sendEvent('HOME_BANNER_CLICK', {
      mixpanel: { eventParams: { banner_id: id, ...(place && { banner_type: place }) } },
    });
    return opened;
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
      <View style={[styles.nothing, { marginTop: top }]}>
        {isLoadingError && <NotLoadedLine isOnDark what="소식을" onRetry={refetch} />}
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
        onScrollStart={() => state.set(movement, true)}
        onScrollEnd={() => state.set(movement, false)}
        dotContainerStyle={styles.dots}
        renderItem={(banner, index) => (
          <BannerPage banner={banner} movement={movement} onPress={() => open(banner, index)} />
        )}
      />
    </View>
  );
}
