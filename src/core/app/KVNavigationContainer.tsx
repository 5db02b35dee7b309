import { NavigationContainer } from '@react-navigation/native';
import { useRef } from 'react';
import { navigator } from '@/core/navigation';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { InquiryBottomSheet } from '@/design-system/InquiryBottomSheet';
import { OverlayGround } from '@/design-system/overlay/OverlayWindow';
import { Toast } from '@/design-system/Toast';
import { statusBar } from '@/platform/statusBar';
import { trackers } from '@/platform/trackers';
import { RootStackNavigationContainer } from './RootStackNavigationContainer';

export function KVNavigationContainer() {
  const lastScreen = useRef<string>(undefined);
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
    <NavigationContainer ref={navigator} documentTitle={{ enabled: false }} onStateChange={reportScreen}>
      <OverlayGround>
        <RootStackNavigationContainer />
        <Toast />
        <GlobalBaseModal />
        <InquiryBottomSheet />
      </OverlayGround>
    </NavigationContainer>
  );
}
