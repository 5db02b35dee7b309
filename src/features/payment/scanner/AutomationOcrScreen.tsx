import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes, ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { Button, useSetStatusBar } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { TextCamera } from '@/platform/camera';
import { CameraNotice } from './CameraNotice';
import { CardOverlay } from './CardOverlay';
import { GuideText } from './GuideText';
import { looksLikeCard } from './looksLikeCard';
import { ScannerBar } from './ScannerBar';
import { useCameraState } from './useCameraState';
import { useCardInfo } from './useCardInfo';
import { useScanTimeout } from './useScanTimeout';

type ScanResult = Routes['RegisterPaymentMethodInput'];

/** Milliseconds from a read card to the form: the user sees the corners of the frame turn green. */
const HAND_OFF_DELAY = 500;

const createStyles = ({ basePadding }: StyleValues) =>
  ({ manual: { position: 'absolute', left: basePadding, right: basePadding } }) as const;

export default function AutomationOcrScreen({ navigation, route }: ScreenProps<'AutomationOcr'>) {
  const { styles, adjustScale, windowWidth, windowHeight, black, white } = useResponsiveStyle(createStyles);
  const { bottom } = useSafeAreaInsets();
  const [isTorchOn, setIsTorchOn] = useState(false);
  const cameraState = useCameraState(route.params.isPermissionGranted);
  const { cardNumber, expiryDate, processCardText } = useCardInfo();
  const isDetected = cardNumber !== '';
  const isOnTop = useIsOnTop();
  const isScanning = cameraState === 'ready' && isOnTop;
  useSetStatusBar('light-content');

  const openForm = useCallback(
    (scanResult?: ScanResult) => {
      const { routes } = navigation.getState();
      const previousRoute = routes[routes.findIndex(({ key }) => key === route.key) - 1];
      // Returns to the form if it has opened the scanner. Otherwise a new form replaces the scanner, and a form further
      // down stays there.
      if (previousRoute?.name === 'RegisterPaymentMethodInput') navigation.popTo(previousRoute.name, scanResult);
      else navigation.replace('RegisterPaymentMethodInput', scanResult);
    },
    [navigation, route.key],
  );
  const enterByHand = useCallback(() => openForm(), [openForm]);
  const { isTimedOut, retries } = useScanTimeout(isScanning && !isDetected, enterByHand);
  useEffect(() => {
    if (!isDetected || !isScanning || isTimedOut) return undefined;
    const timer = setTimeout(() => openForm({ cardNumber, expiryDate }), HAND_OFF_DELAY);
    return () => clearTimeout(timer);
  }, [isDetected, isScanning, isTimedOut, cardNumber, expiryDate, openForm]);

  return (
    <View style={{ flex: 1, backgroundColor: black }}>
      {cameraState === 'ready' ? (
        <>
          <TextCamera
            // The camera must start again when the window has turned or changed its size.
            key={`${windowWidth}×${windowHeight}`}
            active={isScanning && !isTimedOut}
            torch={isTorchOn}
            accepts={looksLikeCard}
            onText={processCardText}
            style={StyleSheet.absoluteFill}
          />
          <CardOverlay isActive={!isTimedOut} isDetected={isDetected} windowWidth={windowWidth} />
        </>
      ) : (
        <CameraNotice cameraState={cameraState} />
      )}
      <ScannerBar
        isTorchOn={isTorchOn}
        onToggleTorch={() => setIsTorchOn(!isTorchOn)}
        canUseTorch={cameraState === 'ready'}
      >
        {cameraState === 'ready' && <GuideText reset={retries} />}
      </ScannerBar>
      <View style={[styles.manual, { bottom: bottom + adjustScale(12) }]}>
        <Button text="직접 입력하기" variant="outline-secondary" textStyle={{ color: white }} onPress={enterByHand} />
      </View>
    </View>
  );
}
