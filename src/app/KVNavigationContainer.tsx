import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { navigator } from '@/core/navigation';
import { lastTap } from '@/design-system/overlay/lastTap';
import { OverlayRoot } from '@/design-system/overlay/OverlayWindow';
import { catchSecondTap } from '@/design-system/overlay/secondTap';
import { useCarUpkeep } from '@/features/my-car/public';
import { openDeepLink, openMessageLink } from '@/gates/links/deeplink';
import { back } from '@/platform/back';
import { links } from '@/platform/links';
import { push } from '@/platform/push';
import { trackers } from '@/platform/trackers';
import { Overlays } from './Overlays';
import { RootStackNavigationContainer } from './RootStackNavigationContainer';

/** Opens links from all sources: the one that starts the app, later ones, and those in notifications. */
function subscribeToLinks() {
  links.launchLink().then(
    (link) => openDeepLink(link ?? undefined),
    () => {},
  );
  const unsubscribers = [links.on(openDeepLink), push.onOpened(({ data }) => openMessageLink(data.url))];
  return () => {
    for (const unsubscribe of unsubscribers) unsubscribe();
  };
}

/** Leaves the screen. The handlers of sheets and dialogs are registered later, so they run first and close these. */
const handleBackKey = () => {
  if (!navigator.isReady() || !navigator.canGoBack()) return false;
  navigator.goBack();
  return true;
};

/** A component of its own, so that only it is drawn again when the cars have changed. */
function CarUpkeep() {
  useCarUpkeep();
  return null;
}

export function KVNavigationContainer() {
  const reportedName = useRef<string>(undefined);
  useEffect(subscribeToLinks, []);
  useEffect(() => back.on(handleBackKey), []);
  const shownRouteKey = useRef<string>(undefined);
  const handleStateChange = () => {
    const key = navigator.getCurrentRoute()?.key;
    if (key !== shownRouteKey.current) {
      // The second tap of a double tap must not press something on the new screen or tab.
      catchSecondTap();
      lastTap.pressed = undefined;
    }
    shownRouteKey.current = key;
    reportScreen();
  };
  const reportScreen = () => {
    const name = navigator.getCurrentRoute()?.name;
    const previousName = reportedName.current;
    if (!name || name === previousName) return;
    // Set before the report ends: the next change of the state may come at once.
    reportedName.current = name;
    trackers.usage.screenView(name).catch(() => {
      if (reportedName.current === name) reportedName.current = previousName;
    });
  };
  return (
    <NavigationContainer ref={navigator} documentTitle={{ enabled: false }} onStateChange={handleStateChange}>
      <OverlayRoot>
        <RootStackNavigationContainer />
        <Overlays />
        <CarUpkeep />
      </OverlayRoot>
    </NavigationContainer>
  );
}
