import { BASE_BANNER_ASPECT_RATIO } from '@/core/constants/layout';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { BANNER_TYPE, KVRollingBanner, useBanner, useBannerNavigation } from '@/features/menu/public';

/** The hook is only needed for the banner's width, which follows the window. */
const noStyles = () => ({});

function Banners({ banners }: { banners: NonNullable<ReturnType<typeof useBanner>['data']> }) {
  const { bannerWidth } = useResponsiveStyle(noStyles);
  const { bannerNavigate } = useBannerNavigation('manage');
  return (
    <KVRollingBanner
      banners={banners}
      aspectRatio={BASE_BANNER_ASPECT_RATIO}
      bannerRadius={12}
      width={bannerWidth}
      onBannerPress={bannerNavigate}
    />
  );
}

/** The banners for car owners. Without banners nothing is drawn, so that the page has no gap. */
export function ManageBanner() {
  const { data: banners } = useBanner({ funnel: BANNER_TYPE.manage });
  return banners?.length ? <Banners banners={banners} /> : null;
}
