import { View } from 'react-native';
import type { NewCarBrand } from '@/api/rest/newCar.types';
import { CONTRACT_TYPE, type ContractType } from '@/core/constants/newCar';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { RectangleTag } from '@/design-system/ui-kit';
import { rowsOf } from '../step/rowsOf';
import { BrandTile, TILE_GAP, TILES_IN_ROW } from './BrandTile';

type Props = {
  isDomestic: boolean;
  brandList: readonly NewCarBrand[];
  contractType?: ContractType;
  selectedBrandId?: number;
  onSelect: (brand: NewCarBrand) => unknown;
};

export function BrandSection({ isDomestic, brandList, contractType, selectedBrandId, onSelect }: Props) {
  const { adjustScale } = useKVStyles();
  return (
    <View style={{ gap: adjustScale(12) }}>
      <RowView justifyContent="flex-start" gap={8}>
        <KVText b3 weight="700" accessibilityRole="header">
          {isDomestic ? '국산' : '수입'}
        </KVText>
        {isDomestic && contractType === CONTRACT_TYPE.BUYING && (
          <RectangleTag variant="blue" containerStyle={{ flexShrink: 1 }}>
            국산차 구매시, 신차패키지 무료 제공
          </RectangleTag>
        )}
      </RowView>
      <View style={{ gap: adjustScale(TILE_GAP) }}>
        {rowsOf(brandList, TILES_IN_ROW).map((row) => (
          <View key={row[0]?.brand_id} style={{ flexDirection: 'row', gap: adjustScale(TILE_GAP) }}>
            {row.map((brand) => (
              <BrandTile
                key={brand.brand_id}
                brand={brand}
                isSelected={brand.brand_id === selectedBrandId}
                onPress={() => onSelect(brand)}
              />
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}
