import { View } from 'react-native';
import type { NewCarGrade } from '@/api/rest/newCar.types';
import { modelYearText } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { announcedPriceText } from '../price/carPrice';
import { FramedCard } from '../step/FramedCard';

type Props = { gradeItem: NewCarGrade; isSelected: boolean; onPress: () => unknown };

export function GradeCard({ gradeItem, isSelected, onPress }: Props) {
  const { year, grade_name, price } = gradeItem;
  const { gray400, gray500, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <FramedCard
      isSelected={isSelected}
      onPress={onPress}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: adjustScale(16),
        padding: adjustScale(16),
        marginHorizontal: basePadding,
        marginBottom: adjustScale(8),
      }}
    >
      <View style={{ flex: 1, gap: adjustScale(2) }}>
        <KVText dt1 color={gray500}>
          {modelYearText(year)}
        </KVText>
        <KVText b4 weight="600">
          {grade_name}
        </KVText>
      </View>
      <KVText b4 weight="600" color={price ? undefined : gray400}>
        {announcedPriceText(price)}
      </KVText>
    </FramedCard>
  );
}
