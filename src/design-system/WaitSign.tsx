import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsOnTop } from '@/core/usePresence';
import { noteSign } from '@/core/wish';
import { TurningView } from './overlay/TurningView';
import { useKVStyles } from './scaling';

/** Lies over a pressable that waits. White on a dark veil: it reads on a green button, a white page and a picture. */
export function WaitSign({ isOverWords }: { isOverWords: boolean }) {
  const isOnTop = useIsOnTop();
  const { adjustScale } = useKVStyles();
  useEffect(() => (isOnTop ? noteSign() : undefined), [isOnTop]);
  const edge = adjustScale(20);
  // Words that stay readable end before it.
  const ground = isOverWords && { padding: adjustScale(6), borderRadius: edge, backgroundColor: 'white' };
  const ring = { width: edge, height: edge, borderRadius: edge / 2, borderWidth: adjustScale(2.5) };
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel="불러오는 중"
      style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' }]}
    >
      <View style={ground}>
        <View style={[ring, { borderColor: 'rgba(17, 17, 17, 0.25)' }]}>
          <TurningView duration={800}>
            <View style={[ring, { margin: -ring.borderWidth, borderColor: 'transparent', borderTopColor: 'white' }]} />
          </TurningView>
        </View>
      </View>
    </View>
  );
}
