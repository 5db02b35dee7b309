import type { NewCarBrand } from '@/api/rest/newCar.types';
import { getFlexListItemWidth } from '@/design-system/flexListItemWidth';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { Tooltip } from '@/design-system/ui-kit';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { SPECIAL_BRAND_ID } from '@/features/new-car-catalogue/shared';
import { FramedCard } from '../step/FramedCard';

export const TILES_IN_ROW = 3;
/** Gap between two tiles in design points. */
export const TILE_GAP = 8;

type Props = { brand: NewCarBrand; isSelected: boolean; onPress: () => unknown };

export function BrandTile({ brand, isSelected, onPress }: Props) {
  const { gray500, gray900, adjustScale } = useResponsiveStyle();
  const logoSize = adjustScale(48);
  const hint = brand.brand_id === SPECIAL_BRAND_ID.INEOS && '구매혜택';
  return (
    <FramedCard
      accessibilityLabel={hint ? `${brand.brand_name}, ${hint}` : brand.brand_name}
      isSelected={isSelected}
      onPress={onPress}
      style={{
        width: getFlexListItemWidth({ itemCount: TILES_IN_ROW, gapSize: TILE_GAP }),
        alignItems: 'center',
        gap: adjustScale(8),
        paddingVertical: adjustScale(16),
        paddingHorizontal: adjustScale(4),
      }}
    >
      <KVImage uri={brand.brand_img_path} width={logoSize} height={logoSize} resizeMode="contain" />
      <KVText
        b5
        weight={isSelected ? '600' : '500'}
        numberOfLines={1}
        color={isSelected ? gray900 : gray500}
        // Browsers would draw a long name over its neighbours.
        containerStyle={{ maxWidth: '100%' }}
      >
        {brand.brand_name}
      </KVText>
      {hint && <Tooltip description={hint} position={{ top: -8, right: -4 }} />}
    </FramedCard>
  );
}
