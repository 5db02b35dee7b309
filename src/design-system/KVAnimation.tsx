import { lazy, Suspense } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { AnimationPlayerProps } from './AnimationPlayer.types';
import { type AnimationKey, assetRegistry } from './assetRegistry';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

/** The player is heavy, so it loads with the first animation. */
const AnimationPlayer = lazy(() => import('./AnimationPlayer'));

export type KVAnimationProps = Omit<AnimationPlayerProps, 'source'> & {
  animation?: AnimationKey;
  /** In design points; by default the container is as wide as the window. */
  width?: number;
  /** In design points; 0 counts as not given. */
  height?: number;
  aspectRatio?: number;
  /** Degrees, clockwise. */
  rotate?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

const createStyles = ({ windowWidth }: StyleValues) => ({ container: { width: windowWidth } });

export function KVAnimation(props: KVAnimationProps) {
  const { animation, autoPlay = true, width, height, aspectRatio, rotate = 0, containerStyle, ...rest } = props;
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  const source = animation && assetRegistry.animation[animation];
  return (
    <View
      style={[
        styles.container,
        { aspectRatio },
        width !== undefined && { width: adjustScale(width) },
        !!height && { height: adjustScale(height) },
        rotate !== 0 && { transform: [{ rotate: `${rotate}deg` }] },
        containerStyle,
      ]}
    >
      {source && (
        <Suspense>
          <AnimationPlayer autoPlay={autoPlay} {...rest} source={source} />
        </Suspense>
      )}
    </View>
  );
}
