import { ScrollView, View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { CarCard } from '@/design-system/ui-kit';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  cars: readonly CarCardItem[];
  onPressItem: (car: CarCardItem) => unknown;
  /** Each card shows its rank. */
  isRanked?: boolean;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) => {
  const picture = { height: adjustScale(150), borderRadius: adjustScale(12), overflow: 'hidden' } as const;
  return {
    row: { gap: adjustScale(8), paddingHorizontal: basePadding },
    card: { width: adjustScale(150) },
    picture: { ...picture, paddingHorizontal: adjustScale(8) },
    singleCard: { width: '100%' },
    singlePicture: { ...picture, paddingHorizontal: adjustScale(60) },
    rank: { position: 'absolute', top: adjustScale(4), left: adjustScale(10) },
    texts: { paddingHorizontal: adjustScale(2) },
    singleCardRow: { paddingHorizontal: basePadding },
  } as const;
};

/** A row of car cards. A single card takes the whole width, unless it shows a rank. */
export function CarCardRow({ cars, onPressItem, isRanked = false }: Props) {
  const { styles, gray300 } = useResponsiveStyle(createStyles);
  const [first] = cars;
  if (first && cars.length === 1 && !isRanked) {
    return (
      <View style={styles.singleCardRow}>
        <CarCard
          {...first}
          onPress={() => onPressItem(first)}
          descriptionLineCount={1}
          containerStyle={styles.singleCard}
          imageContainerStyle={styles.singlePicture}
          contentContainerStyle={styles.texts}
        />
      </View>
    );
  }
  return (
    <ScrollView
      horizontal
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {cars.map((car, index) => (
        <View key={car.carIds?.gradeId} style={styles.card}>
          <CarCard
            {...car}
            onPress={() => onPressItem(car)}
            descriptionLineCount={1}
            containerStyle={styles.card}
            imageContainerStyle={styles.picture}
            contentContainerStyle={styles.texts}
          />
          {isRanked && (
            <KVText dp2 weight="800" color={gray300} pointerEvents="none" containerStyle={styles.rank}>
              {index + 1}
            </KVText>
          )}
        </View>
      ))}
    </ScrollView>
  );
}
