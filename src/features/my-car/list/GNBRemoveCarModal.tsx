import { View } from 'react-native';
import type { MyCar } from '@/api/rest/driver.types';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { carNameOf } from '../cars/carDisplay';

/** The content of the dialog that asks before a car is removed: the car's picture and name. */
export function GNBRemoveCarModal({ selectedCar: car }: { selectedCar: MyCar }) {
  const { gray500, adjustScale } = useResponsiveStyle();
  return (
    <View style={{ alignItems: 'center', gap: adjustScale(8), marginTop: adjustScale(20) }}>
      <KVImage
        uri={car.vehicleImagePath ?? undefined}
        img="car-main-placeholder"
        width={adjustScale(200)}
        // The design has another ratio for the placeholder.
        aspectRatio={car.vehicleImagePath ? 5 / 3 : 58 / 35}
        resizeMode="contain"
      />
      <KVText b5 color={gray500} textAlign="center">
        {`${carNameOf(car)}\n${car.gradeName ?? ''}`}
      </KVText>
    </View>
  );
}
