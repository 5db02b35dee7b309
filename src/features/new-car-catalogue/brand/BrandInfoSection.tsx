import { LinearGradient } from 'expo-linear-gradient';
import type { Ref } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import type { CarBrandDetail } from '@/api/queries/cars.types';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  ref?: Ref<View>;
  /** Missing until it has loaded. */
  brand?: Pick<CarBrandDetail, 'name' | 'description' | 'imgPath'>;
  onPressModel: () => unknown;
  onLayout?: (event: LayoutChangeEvent) => void;
};

const createStyles = ({ adjustScale, basePadding, fullBorderRadius, windowWidth, gray700, white30 }: StyleValues) =>
  ({
    hero: { width: windowWidth, aspectRatio: 75 / 76, backgroundColor: gray700 },
    texts: {
      position: 'absolute',
      left: basePadding,
      right: basePadding,
      bottom: adjustScale(24),
      gap: adjustScale(4),
    },
    button: {
      marginTop: adjustScale(16),
      alignItems: 'center',
      paddingVertical: adjustScale(12),
      borderWidth: 1,
      borderRadius: fullBorderRadius,
      borderColor: white30,
    },
  }) as const;

const SHADE = {
  colors: ['rgba(0, 0, 0, 0.3)', 'rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.8)'],
  locations: [0, 0.35, 1],
} as const;

/** The brand's picture, name and description. */
export function BrandInfoSection({ ref, brand, onPressModel, onLayout }: Props) {
  const { styles, white } = useResponsiveStyle(createStyles);
  return (
    <View ref={ref} onLayout={onLayout} style={styles.hero}>
      <KVImage uri={brand?.imgPath} style={StyleSheet.absoluteFill} containerStyle={StyleSheet.absoluteFill} />
      <LinearGradient {...SHADE} style={StyleSheet.absoluteFill} />
      <View style={styles.texts}>
        <KVText dp1 weight="700" color={white} accessibilityRole="header">
          {brand?.name}
        </KVText>
        <KVText b5 color={white}>
          {brand?.description}
        </KVText>
        <KVPressable onPress={onPressModel} style={styles.button}>
          <KVText b4 weight="600" color={white}>
            모델보기
          </KVText>
        </KVPressable>
      </View>
    </View>
  );
}
