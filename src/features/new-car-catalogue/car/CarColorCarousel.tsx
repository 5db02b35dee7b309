import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { carQuery } from '@/api/queries/cars';
import type { CarColor, CarModel } from '@/api/queries/cars.types';
import type { Id } from '@/api/rest/newCar.types';
import { type CarouselHandle, KVCarousel } from '@/design-system/KVCarousel';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { LoadErrorLine } from '@/design-system/LoadError';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { carDetailQuery } from './carDetailQuery';

/** The `position` of exterior colours. */
const EXTERIOR = 1;

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    band: { height: adjustScale(300), justifyContent: 'center', gap: adjustScale(12) },
    page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    carWidth: adjustScale(300),
    carouselHeight: adjustScale(200),
    /** From the middle of one swatch to the next. */
    step: adjustScale(30 + 8),
    swatches: { flexGrow: 1, gap: adjustScale(8), paddingHorizontal: adjustScale(32) },
    ring: { borderWidth: adjustScale(3), borderRadius: adjustScale(15), padding: adjustScale(2) },
    swatch: {
      width: adjustScale(20),
      height: adjustScale(20),
      borderRadius: adjustScale(10),
      boxShadow: '0 1px 3px rgba(0, 0, 0, 0.2)',
    },
  }) as const;

/** Stands in for the colours of a grade that has none or whose colours have not loaded: the model's own picture. */
const modelAsColor = (model?: CarModel): CarColor => ({
  id: model?.id ?? 0,
  name: model?.name ?? '',
  series: '',
  position: EXTERIOR,
  price: 0,
  carImgPath: model?.imgPath ?? '',
});

/** A picture of the car in each colour, else the model's own, with the colour swatches below. */
export function CarColorCarousel({ modelId, gradeId }: { modelId: Id; gradeId: Id }) {
  const { styles, windowWidth, gray100, white, transparent } = useResponsiveStyle(createStyles);
  const { data: model } = useQuery(carDetailQuery.getModelDetail(modelId));
  const {
    data: paints,
    isLoadingError,
    refetch,
  } = useQuery(carQuery.getGradeColorList({ gradeId, position: EXTERIOR }));
  const colours = paints?.length ? paints : [modelAsColor(model)];
  const [selectedIndex, setSelectedIndex] = useState(0);
  const carousel = useRef<CarouselHandle>(null);
  const swatches = useRef<ScrollView>(null);
  useEffect(() => {
    // Keeps the selected swatch in the middle of the window.
    const middle = styles.swatches.paddingHorizontal + (selectedIndex + 0.5) * styles.step;
    swatches.current?.scrollTo({ x: middle - windowWidth / 2, animated: true });
  }, [selectedIndex, styles, windowWidth]);
  return (
    <View style={[styles.band, { backgroundColor: gray100 }]}>
      <KVCarousel
        // Once the colours have loaded, a new carousel replaces the one with the model's picture.
        key={paints?.length}
        ref={carousel}
        data={colours}
        width={windowWidth}
        height={styles.carouselHeight}
        onIndexChange={setSelectedIndex}
        renderItem={({ name, carImgPath }) => (
          <View accessible accessibilityRole="image" accessibilityLabel={name} style={styles.page}>
            <KVImage
              uri={carImgPath || model?.imgPath}
              width={styles.carWidth}
              aspectRatio={5 / 3}
              resizeMode="contain"
            />
          </View>
        )}
      />
      <ScrollView
        ref={swatches}
        horizontal
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        style={{ flexGrow: 0 }}
        contentContainerStyle={[styles.swatches, { justifyContent: 'center' }]}
      >
        {isLoadingError && <LoadErrorLine errorSubject="색상을" onRetry={refetch} />}
        {paints?.map(({ name, textureImgPath }, index) => (
          <KVPressable
            // biome-ignore lint/suspicious/noArrayIndexKey: the server may leave out the colours' ids
            key={index}
            accessibilityLabel={name}
            aria-selected={index === selectedIndex}
            onPress={() => {
              setSelectedIndex(index);
              carousel.current?.scrollTo(index);
            }}
            style={[styles.ring, { borderColor: index === selectedIndex ? white : transparent }]}
          >
            <KVImage uri={textureImgPath} style={styles.swatch} />
          </KVPressable>
        ))}
      </ScrollView>
    </View>
  );
}
