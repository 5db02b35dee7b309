import { BlurView } from 'expo-blur';
import { View } from 'react-native';
import { useKVStyles } from './scaling';

/** `intensity` ends at 100; the strengths that screens pass (4, 7) are blur radii in points. */
const INTENSITY_A_POINT = 5;

/**
 * A dark, blurred veil over the top of its parent. On Android it only darkens: the picture below needs a `blurRadius`.
 */
export function KVBlur({ blurAmount, height }: { blurAmount: number; height?: number }) {
  const { windowWidth, windowHeight } = useKVStyles();
  return (
    <BlurView
      intensity={Math.min(blurAmount * INTENSITY_A_POINT, 100)}
      tint="light"
      style={{ position: 'absolute', top: 0, left: 0, width: windowWidth, height: height ?? windowHeight, zIndex: 9 }}
    >
      <View style={{ flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.55)' }} />
    </BlurView>
  );
}
