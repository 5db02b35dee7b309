import { StackActions } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { ScreenProps } from '@/core/navigation';
import { settings } from '@/core/settings';
import { clearPictureCache, KVImage } from '@/design-system/KVImage';
import { useKVStyles } from '@/design-system/scaling';
import { EventPage } from '../events/EventPage';
import { NoService } from './NoService';
import { isSponsored, SPONSORED_SERVICES_LIST } from './sponsoredServices';

/** The promotion of a partner's service. Its button replaces it with the partner's page. */
export default function SponsoredServicesPromotionScreen({
  navigation,
  route,
}: ScreenProps<'SponsoredServicesPromotion'>) {
  const { adjustScale } = useKVStyles();
  const { serviceId } = route.params;
  const service = isSponsored(serviceId) ? SPONSORED_SERVICES_LIST[serviceId] : undefined;
  const { sendEvent } = useAnalytics();
  useLayoutEffect(() => navigation.setOptions({ title: service?.headerTitle ?? '' }), [navigation, service]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: one opening is one view, also after another sign-in
  useEffect(() => {
    if (service?.analytics) sendEvent(service.analytics);
    // Partners replace their pictures under the same file name: those on other screens may be out of date, too.
    clearPictureCache();
  }, []);
  if (!service) return <NoService />;

  const { headerTitle, imageFileName, imageRatio, removeExtraPadding, buttonTitle, link } = service;
  return (
    <EventPage
      buttonText={buttonTitle}
      onPress={() => {
        if (service.buttonClickAnalytics) sendEvent(service.buttonClickAnalytics);
        navigation.dispatch(StackActions.replace('CommonWebView', { uri: link, hasHeader: true, title: headerTitle }));
      }}
    >
      <KVImage
        uri={`${settings.S3_IMG_BUCKET_URL}/driver_inapp_webview_img/${imageFileName}`}
        // This picture begins to load before the effect above clears the cache.
        cachePolicy="none"
        fullWidth
        aspectRatio={imageRatio}
        containerStyle={removeExtraPadding && { marginTop: -adjustScale(40) }}
      />
    </EventPage>
  );
}
