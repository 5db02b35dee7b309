import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { MyCar } from '@/api/rest/driver.types';
import { joinTexts } from '@/core/format';
import { push } from '@/core/navigation';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { TurningSpinner } from '@/design-system/Loading';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useMyCar } from '@/features/my-car/public';
import { EmptyCarInfo } from './EmptyCarInfo';

type StyleProps = { style?: StyleProp<ViewStyle> };

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(12) },
    texts: { flexShrink: 1 },
    imageWidth: adjustScale(60),
    placeholder: { minHeight: adjustScale(44), alignItems: 'center', justifyContent: 'center' },
  }) as const;

function CarInfo({ car, style }: StyleProps & { car: MyCar }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={() => push('GNBMyCarInfo')} style={[styles.row, style]}>
      <KVImage
        uri={car.vehicleImagePath ?? ''}
        img="car-main-placeholder"
        width={styles.imageWidth}
        aspectRatio={58 / 35}
        resizeMode="contain"
      />
      <View style={styles.texts}>
        <KVText b4 weight="700" numberOfLines={1}>
          {car.vehicleNumber}
        </KVText>
        <KVText b5 color={gray500} numberOfLines={1}>
          {joinTexts(car.makerName, car.modelName)}
        </KVText>
      </View>
    </KVPressable>
  );
}

/** The main car, or an invitation to register the first one, which only shows when the user certainly has none. */
export function VehicleInfoPanel({ style }: StyleProps) {
  const { hasNoCar, mainCar, retryMyCarList } = useMyCar();
  const { styles } = useResponsiveStyle(createStyles);
  if (hasNoCar) return <EmptyCarInfo style={style} />;
  if (mainCar) return <CarInfo car={mainCar} style={style} />;
  if (retryMyCarList) {
    return <LoadErrorLine errorSubject="내 차를" onRetry={retryMyCarList} style={[styles.placeholder, style]} />;
  }
  return (
    <View style={[styles.placeholder, style]}>
      <TurningSpinner size={24} />
    </View>
  );
}
