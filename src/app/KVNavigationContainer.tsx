import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { navigator } from '@/core/navigation';
import { OverlayGround } from '@/design-system/overlay/OverlayWindow';
import { catchSecondTap } from '@/design-system/overlay/secondTap';
import { useCarUpkeep } from '@/features/my-car/public';
import { openDeepLink } from '@/gates/links/deeplink';
import { back } from '@/platform/back';
import { links } from '@/platform/links';
import { push } from '@/platform/push';
import { statusBar } from '@/platform/statusBar';
import { trackers } from '@/platform/trackers';
import { Overlays } from './Overlays';
import { RootStackNavigationContainer } from './RootStackNavigationContainer';

/** All links take the same way: the one that starts the app, one that comes later, and one in a notification. */
function followLinks() {
  links.launchLink().then(
    (link) => openDeepLink(link ?? undefined),
    () => {},
  );
  const ends = [links.on(openDeepLink), push.onOpened(({ data }) => void openDeepLink(data.url))];
  return () => {
    for (const end of ends) end();
  };
}

/** Registered when the app starts, so the handlers of sheets and dialogs run before it: these close first. */
const leaveScreen = () => {
  if (!navigator.isReady() || !navigator.canGoBack()) return false;
  navigator.goBack();
  return true;
};

function CarUpkeep() {
  useCarUpkeep();
  return null;
}

export function KVNavigationContainer() {
  const lastScreen = useRef<string>(undefined);
  useEffect(followLinks, []);
  useEffect(() => back.on(leaveScreen), []);
  const topScreen = useRef<string>(undefined);
  const follow = () => {
    const key = navigator.getRootState()?.routes.at(-1)?.key;
    if (key !== topScreen.current) catchSecondTap();
    topScreen.current = key;
    reportScreen();
  };
  const reportScreen = () => {
    statusBar.setTranslucent();
    const name = navigator.getCurrentRoute()?.name;
    if (!name || name === lastScreen.current) return;
    trackers.usage.screenView(name).then(
      () => {
        lastScreen.current = name;
      },
      () => {},
    );
  };
  return (
    <NavigationContainer ref={navigator} documentTitle={{ enabled: false }} onStateChange={follow}>
      <OverlayGround>
        <RootStackNavigationContainer />
        <Overlays />
        <CarUpkeep />
      </OverlayGround>
    </NavigationContainer>
  );
}
