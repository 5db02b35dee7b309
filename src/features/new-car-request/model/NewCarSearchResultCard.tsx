import type { CarModel } from '@/api/queries/cars.types';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { announcedPriceText } from '../price/carPrice';

type Props = { model: CarModel; searchText: string; onPress: (model: CarModel) => unknown };

export function NewCarSearchResultCard({ model, searchText, onPress }: Props) {
  const { gray400, gray500, white, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <KVPressable
      onPress={() => onPress(model)}
      style={{
        gap: adjustScale(2),
        paddingHorizontal: basePadding,
        paddingVertical: adjustScale(16),
        backgroundColor: white,
      }}
    >
      <RowView gap={12}>
        <KVHighlightText
          b4
          weight="500"
          highlightWeight="700"
          text={model.name}
          highlightText={searchText.trim()}
          containerStyle={{ flex: 1 }}
        />
        <KVText b5 color={gray400}>
          선택하기
        </KVText>
      </RowView>
      <KVText b5 color={gray500}>
        {announcedPriceText(model.minPrice)}
      </KVText>
    </KVPressable>
  );
}
