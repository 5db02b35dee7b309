import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { registerLoadingIndicator } from '@/core/openWhenReady';
import { useIsOnTop } from '@/core/useScreenStatus';
import { TurningView } from './overlay/TurningView';
import { useKVStyles } from './scaling';

/** The spinner over a pressable that waits: white on a dark ring, to be seen on buttons, white pages and pictures. */
export function WaitIndicator({ isOverText }: { isOverText: boolean }) {
  const isOnTop = useIsOnTop();
  const { adjustScale } = useKVStyles();
  // While this spinner is visible, the app shows none over the whole screen.
  useEffect(() => (isOnTop ? registerLoadingIndicator() : undefined), [isOnTop]);
  const edge = adjustScale(20);
  // A white disc that covers the text behind the spinner.
  const textCover = isOverText && { padding: adjustScale(6), borderRadius: edge, backgroundColor: 'white' };
  const ring = { width: edge, height: edge, borderRadius: edge / 2, borderWidth: adjustScale(2.5) };
  return (
    <View
      // The pressable around it is what screen readers reach.
      accessible={false}
      accessibilityRole="progressbar"
      accessibilityLabel="불러오는 중"
      style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' }]}
    >
      <View style={textCover}>
        <View style={[ring, { borderColor: 'rgba(17, 17, 17, 0.25)' }]}>
          <TurningView duration={800}>
            <View style={[ring, { margin: -ring.borderWidth, borderColor: 'transparent', borderTopColor: 'white' }]} />
          </TurningView>
        </View>
      </View>
    </View>
  );
}
