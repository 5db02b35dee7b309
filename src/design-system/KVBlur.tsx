import { BlurView } from 'expo-blur';
import { View } from 'react-native';
import { useKVStyles } from './scaling';

/** Screens pass a blur radius in points (4, 7); `BlurView` takes an intensity from 0 to 100. */
const INTENSITY_PER_POINT = 5;

/**
 * Blurs and darkens the top of its parent. On Android it only darkens: the picture below needs a `blurRadius`.
 */
export function KVBlur({ blurAmount, height }: { blurAmount: number; height?: number }) {
  const { windowWidth, windowHeight } = useKVStyles();
  return (
    <BlurView
      intensity={Math.min(blurAmount * INTENSITY_PER_POINT, 100)}
      tint="light"
      style={{ position: 'absolute', top: 0, left: 0, width: windowWidth, height: height ?? windowHeight, zIndex: 9 }}
    >
      <View style={{ flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.55)' }} />
    </BlurView>
  );
}
