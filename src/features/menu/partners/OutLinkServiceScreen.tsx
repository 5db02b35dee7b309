import { StackActions } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useProfile } from '@/api/queries/profile';
import type { ScreenProps } from '@/core/navigation';
import { LoadError } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { SubScreenView } from '@/design-system/SubScreenView';
import { OutLink, type OutLinkEntry } from '@/gates/shortcuts/outLinks';
import { rowOf } from '@/gates/shortcuts/shortcutScreenList';
import type { PageHandle, PageLoaded } from '@/platform/webView.types';
import { KVWebView } from '../web/KVWebView';
import { usePageHistory } from '../web/usePageHistory';
import { NoService } from './NoService';
import { partnerAddress } from './partnerAddress';
import { isSponsored } from './sponsoredServices';

type PageProps = { entry: OutLinkEntry; isChauffeur: boolean; onLoad: (page: PageLoaded) => void };

function PartnerPage({ entry, isChauffeur, onLoad }: PageProps) {
  const page = useRef<PageHandle>(null);
  const { onCanGoBackStateChanged } = usePageHistory(page);
  const { profile, isProfileError, getUserProfile } = useProfile();
  /** Fixed once the profile is there: another address would load the page again. */
  const [address, setAddress] = useState(entry.queryString ? undefined : entry.url);
  if (!address && profile) setAddress(partnerAddress(entry, profile));
  // When the screen closes: the user may have changed their profile on the chauffeur's page.
  useEffect(() => (isChauffeur ? () => void getUserProfile() : undefined), [isChauffeur, getUserProfile]);
  if (!address) return isProfileError ? <LoadError errorSubject="프로필을" onRetry={getUserProfile} /> : <Loading />;
  return (
    <KVWebView
      ref={page}
      uri={address}
      title={entry.title}
      onLoad={onLoad}
      allowsBackForwardNavigationGestures={!isChauffeur}
      // Going back from the chauffeur's page always leaves it.
      onCanGoBackStateChanged={isChauffeur ? undefined : onCanGoBackStateChanged}
    />
  );
}

/** A partner's service, on the partner's own page. */
export default function OutLinkServiceScreen({ navigation, route }: ScreenProps<'OutLinkService'>) {
  const { linkItem } = route.params;
  const entry = rowOf(OutLink, linkItem);
  const [hasLoaded, setLoaded] = useState(false);
  // A page without the app's header has a close button of its own, once it has loaded.
  const hasHeader = !hasLoaded || Boolean(entry?.title && entry.hasHeader);
  const { top } = useSafeAreaInsets();
  useLayoutEffect(() => {
    // Older links come here for services that have their own promotion today.
    if (!entry && isSponsored(linkItem)) {
      navigation.dispatch(StackActions.replace('SponsoredServicesPromotion', { serviceId: linkItem }));
    }
    navigation.setOptions({ headerShown: hasHeader, title: entry?.title ?? '' });
  }, [navigation, entry, hasHeader, linkItem]);
  if (!entry) return <NoService />;
  return (
    <SubScreenView style={!hasHeader && { paddingTop: top }}>
      <PartnerPage entry={entry} isChauffeur={linkItem === 'Chauffeur'} onLoad={({ ok }) => setLoaded(ok)} />
    </SubScreenView>
  );
}
