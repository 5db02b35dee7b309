import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, gray50 }: StyleValues) =>
  ({
    box: { flex: 1, alignItems: 'center', gap: adjustScale(8), paddingVertical: adjustScale(12) },
    price: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(2) },
    tile: {
      borderRadius: adjustScale(4),
      paddingHorizontal: adjustScale(4),
      paddingVertical: adjustScale(2),
      backgroundColor: gray50,
    },
  }) as const;

/** A price as a filling station shows it: each digit on a tile of its own. */
export function PriceTextBox({ title, price }: { title: string; price: string }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.box}>
      <KVText dt1 color={gray500}>
        {title}
      </KVText>
      <View accessible accessibilityLabel={`${title} ${price}원`} style={styles.price}>
        {Array.from(price, (character, index) => (
          <KVText
            // biome-ignore lint/suspicious/noArrayIndexKey: digits repeat, but keep their places
            key={index}
            b4
            weight="700"
            containerStyle={character !== ',' && styles.tile}
          >
            {character}
          </KVText>
        ))}
        <KVText b5 weight="600">
          원
        </KVText>
      </View>
    </View>
  );
}
