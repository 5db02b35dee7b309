import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, View } from 'react-native';
import type { ImageKey } from '@/design-system/assetRegistry';
import { KVImage } from '@/design-system/KVImage';
import { useKVStyles } from '@/design-system/scaling';

type Props = {
  logoImageList: readonly ImageKey[];
  /** In design points, like `logoGap`. */
  logoSize?: number;
  logoGap?: number;
  /** In points per ten milliseconds. */
  speed?: number;
  isReverse?: boolean;
};

/** An endless row of passing logos. The list is drawn three times and moves by its own length. */
export function VehicleInspectRollingLogoImage(props: Props) {
  const { logoImageList, logoSize = 64, logoGap = 4, speed = 1, isReverse = false } = props;
  const { adjustScale } = useKVStyles();
  const size = adjustScale(logoSize);
  const gap = adjustScale(logoGap);
  const length = logoImageList.length * (size + gap);
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = {
      toValue: 1,
      duration: (length / speed) * 10,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
      isInteraction: false,
    };
    const loop = Animated.loop(Animated.timing(progress, animation));
    loop.start();
    return () => loop.stop();
  }, [progress, length, speed]);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: isReverse ? [-length, 0] : [0, -length] });
  return (
    <View aria-hidden style={{ overflow: 'hidden' }}>
      <Animated.View style={{ flexDirection: 'row', width: 3 * length, transform: [{ translateX }] }}>
        {[0, 1, 2].flatMap((round) =>
          logoImageList.map((logo) => (
            <KVImage
              key={`${round}-${logo}`}
              img={logo}
              width={size}
              aspectRatio={1}
              containerStyle={{ marginRight: gap }}
            />
          )),
        )}
      </Animated.View>
    </View>
  );
}
