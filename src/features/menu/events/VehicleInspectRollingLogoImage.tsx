import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useIsOnTop } from '@/core/useScreenStatus';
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
  const isOnTop = useIsOnTop();
  const start = { transform: [{ translateX: 0 }] };
  const end = { transform: [{ translateX: -length }] };
  return (
    <View aria-hidden style={{ overflow: 'hidden' }}>
      <Animated.View
        style={{
          flexDirection: 'row',
          width: 3 * length,
          animationName: isReverse ? { from: end, to: start } : { from: start, to: end },
          animationDuration: (length / speed) * 10,
          animationTimingFunction: 'linear',
          animationIterationCount: 'infinite',
          // A covered row would use the battery although the user does not see it.
          animationPlayState: isOnTop ? 'running' : 'paused',
        }}
      >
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
