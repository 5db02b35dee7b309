import { useCallback, useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes, ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { KVStyles, useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { Button, useSetStatusBar } from '@/design-system/ui-kit';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { TextCamera } from '@/platform/camera';
import { CameraNotice } from './CameraNotice';
import { CardOverlay } from './CardOverlay';
import { GuideText } from './GuideText';
import { looksLikeCard } from './looksLikeCard';
import { ScannerBar } from './ScannerBar';
import { useCameraState } from './useCameraState';
import { useCardInfo } from './useCardInfo';
import { useScanTimeout } from './useScanTimeout';

type Scanned = Routes['RegisterPaymentMethodInput'];

/** Milliseconds for which the marks show that the card has been read, before the form opens. */
const HAND_OFF_DELAY = 500;

const createStyles = () => {
  const { basePadding } = KVStyles();
  return { manual: { position: 'absolute', left: basePadding, right: basePadding } } as const;
};

export default function AutomationOcrScreen({ navigation, route }: ScreenProps<'AutomationOcr'>) {
  const { adjustScale } = useKVStyles();
  const { styles, windowWidth, windowHeight } = useResponsiveStyle(createStyles);
  const { black, white } = useKVTheme();
  const { bottom } = useSafeAreaInsets();
  const [width, setWidth] = useState(windowWidth);
  const [isTorchOn, setIsTorchOn] = useState(false);
  const camera = useCameraState(route.params.isPermissionGranted);
  const { cardNumber, expiryDate, processCardText } = useCardInfo();
  const isDetected = cardNumber !== '';
  const isOnTop = useIsOnTop();
  const isScanning = camera === 'ready' && isOnTop;
  useSetStatusBar('light-content');

  const openForm = useCallback(
    (scanned?: Scanned) => {
      const { routes } = navigation.getState();
      const opener = routes[routes.findIndex(({ key }) => key === route.key) - 1];
      // Returns to the form if it has opened the scanner. Otherwise a new form replaces the scanner, and a form further
      // down stays there.
      if (opener?.name === 'RegisterPaymentMethodInput') navigation.popTo(opener.name, scanned);
      else navigation.replace('RegisterPaymentMethodInput', scanned);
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

  // A covered screen has no width.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setWidth((width) => nativeEvent.layout.width || width);
  return (
    <View style={{ flex: 1, backgroundColor: black }} onLayout={measure}>
      {camera === 'ready' ? (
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
          <CardOverlay isActive={!isTimedOut} isDetected={isDetected} windowWidth={width} />
        </>
      ) : (
        <CameraNotice camera={camera} />
      )}
      <ScannerBar isTorchOn={isTorchOn} onToggleTorch={() => setIsTorchOn(!isTorchOn)} canLight={camera === 'ready'}>
        {camera === 'ready' && <GuideText reset={retries} />}
      </ScannerBar>
      <View style={[styles.manual, { bottom: bottom + adjustScale(12) }]}>
        <Button text="직접 입력하기" variant="outline-secondary" textStyle={{ color: white }} onPress={enterByHand} />
      </View>
    </View>
  );
}
