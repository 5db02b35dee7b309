import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { CarModel } from '@/api/queries/cars.types';
import { push } from '@/core/navigation';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { BenefitBanner } from '@/features/new-car-catalogue/shared';
import { announcedPriceText } from '../price/carPrice';
import { useFrame } from '../step/FramedCard';

type Props = {
  modelItem: CarModel;
  /** The app promotes this one model: a banner with its benefit stands below it. */
  isGrenadier: boolean;
  isSelected: boolean;
  onPress: (model: CarModel) => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

export function NewCarModelCard({ modelItem, isGrenadier, isSelected, onPress, containerStyle }: Props) {
  const frame = useFrame(isSelected);
  const { gray500, adjustScale } = useResponsiveStyle();
  return (
    <View style={[frame, { overflow: 'hidden' }, containerStyle]}>
      <KVPressable
        aria-selected={isSelected}
        onPress={() => onPress(modelItem)}
        style={{ flexDirection: 'row', alignItems: 'center', gap: adjustScale(12), padding: adjustScale(16) }}
      >
        <View style={{ flex: 1, gap: adjustScale(2) }}>
          <KVText b4 weight="600" numberOfLines={1} ellipsizeMode="tail">
            {modelItem.name}
          </KVText>
          <KVText b5 color={gray500}>
            {announcedPriceText(modelItem.minPrice)}
            {!!modelItem.minPrice && '~'}
          </KVText>
        </View>
        <KVImage uri={modelItem.imgPath} width={adjustScale(70)} height={adjustScale(42)} resizeMode="contain" />
      </KVPressable>
      {isGrenadier && <BenefitBanner message="400만원의 혜택을 드려요!" onPress={() => push('GrenadierSpecial')} />}
    </View>
  );
}
