import { View } from 'react-native';
import type { MyCar } from '@/api/rest/driver.types';
import { usePendingInput } from '@/api/useWrite';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { carNameOf, isShownAsMain, nicknameOf, ownPhotoOf } from '../cars/carDisplay';
import { carRemoval, mainCarChoice } from '../cars/carWrites';
import { CommonPlateTextStatic } from '../plate/CommonPlateTextStatic';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(16),
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(20),
    },
    picture: { borderRadius: adjustScale(8) },
    texts: { flex: 1, gap: adjustScale(4) },
  }) as const;

function Picture({ car }: { car: MyCar }) {
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  const ownPhoto = ownPhotoOf(car);
  const hasModelPicture = !ownPhoto && !!car.vehicleImagePath;
  return (
    <KVImage
      uri={ownPhoto ?? car.vehicleImagePath ?? undefined}
      img="car-main-placeholder"
      width={adjustScale(100)}
      aspectRatio={hasModelPicture ? 5 / 3 : 58 / 43}
      resizeMode={ownPhoto ? 'cover' : 'contain'}
      style={styles.picture}
    />
  );
}

type Props = { carItem: MyCar; onPress: (car: MyCar) => void };

export function GNBCarListItem({ carItem: car, onPress }: Props) {
  const newMainCarId = usePendingInput(mainCarChoice);
  const isBeingRemoved = usePendingInput(carRemoval, car.vehicleId) !== undefined;
  const isBusy = isBeingRemoved || newMainCarId === car.vehicleId;
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const nickname = nicknameOf(car);
  return (
    <KVPressable
      aria-busy={isBusy}
      disabled={isBusy}
      onPress={() => onPress(car)}
      style={[styles.row, isBusy && { opacity: 0.4 }]}
    >
      <Picture car={car} />
      <View style={styles.texts}>
        <CommonPlateTextStatic
          hasShadow={false}
          isMain={isShownAsMain(car, newMainCarId)}
          plateNumber={car.vehicleNumber || '차량번호미입력'}
        />
        <KVText b3 weight="700" numberOfLines={2}>
          {nickname || carNameOf(car)}
        </KVText>
        <KVText b5 color={gray500}>
          {nickname ? carNameOf(car) : car.gradeName}
        </KVText>
      </View>
    </KVPressable>
  );
}
