import { View } from 'react-native';
import { KVAnimation } from '@/design-system/KVAnimation';
import { WaitSign } from '@/design-system/Loading';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ windowWidth, adjustScale, adjustScaleHeight }: StyleValues) => {
  const width = windowWidth - adjustScale(60);
  return {
    container: { position: 'absolute', bottom: adjustScaleHeight(62), alignSelf: 'center', width },
    track: { marginTop: adjustScale(10), height: adjustScale(7), backgroundColor: '#A1A1A1', overflow: 'hidden' },
    car: { position: 'absolute', top: adjustScale(-4), width: adjustScale(58), height: adjustScale(27) },
  } as const;
};

/** A car that drives across the screen while new code loads. */
export function UpdateProgreeView({ progress }: { progress: number }) {
  const { styles, green500 } = useResponsiveStyle(createStyles);
  const { container, car } = styles;
  return (
    <WaitSign accessibilityValue={{ min: 0, max: 100, now: progress }} style={container}>
      <View style={styles.track}>
        <View style={{ height: '100%', width: `${progress}%`, backgroundColor: green500 }} />
      </View>
      <View style={[car, { left: ((container.width - car.width) * progress) / 100 }]}>
        <KVAnimation animation="update-car" loop width={58} height={27} />
      </View>
    </WaitSign>
  );
}
