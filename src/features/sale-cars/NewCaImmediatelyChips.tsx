import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale }: StyleValues) => {
  const chip = { alignSelf: 'flex-start', paddingHorizontal: adjustScale(8), paddingVertical: adjustScale(2) } as const;
  return {
    popular: { ...chip, borderRadius: 100 },
    outlined: { ...chip, borderRadius: adjustScale(4), borderWidth: 1 },
    filled: { ...chip, borderRadius: adjustScale(4), paddingVertical: adjustScale(4) },
  };
};

/** The badge of a popular car. */
export function NewCaImmediatelyCarPopularChip() {
  const { styles, error, white } = useResponsiveStyle(createStyles);
  return (
    <View style={[styles.popular, { backgroundColor: error }]}>
      <KVText dt1 weight="600" color={white}>
        HOT
      </KVText>
    </View>
  );
}

export function NewCaImmediatelyCarTypeChip({ text }: { text: string }) {
  const { styles, gray200, gray500 } = useResponsiveStyle(createStyles);
  return (
    <View style={[styles.outlined, { borderColor: gray200 }]}>
      <KVText dt1 color={gray500}>
        {text}
      </KVText>
    </View>
  );
}

/** A chip with a condition of the offer; `isDark` for the way of paying. */
export function SaleConditionChip({ text, isDark = false }: { text: string; isDark?: boolean }) {
  const { styles, gray50, gray700, white } = useResponsiveStyle(createStyles);
  return (
    <View style={[styles.filled, { backgroundColor: isDark ? gray700 : gray50 }]}>
      <KVText dt1 weight="600" color={isDark ? white : gray700}>
        {text}
      </KVText>
    </View>
  );
}

const SALE_TYPE_NAMES: Record<string, string | undefined> = { LEASE: '리스', RENT: '장기렌트' };
/** The texts of the chips: "리스" for "LEASE", "장기렌트" for "RENT". Other sale types have no chip. */
export const typeNames = (saleTypes?: readonly string[] | null) =>
  (saleTypes ?? []).flatMap((type) => SALE_TYPE_NAMES[type] ?? []);
