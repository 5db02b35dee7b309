import { View } from 'react-native';
import { joinTexts } from '@/core/format';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCaImmediatelyCarPopularChip, NewCaImmediatelyCarTypeChip, typeNames } from '../NewCaImmediatelyChips';

type Props = {
  brandName: string;
  modelName: string;
  modelImgPath: string;
  /** The text as shown: "월 45만원~". */
  price: string;
  isPopular: boolean;
  saleTypeList: readonly string[];
  onPress: () => unknown;
};

const createStyles = ({ adjustScale, basePadding, white }: StyleValues) =>
  ({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(16),
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(16),
      backgroundColor: white,
    },
    texts: { flex: 1, gap: adjustScale(4) },
    chips: { marginBottom: adjustScale(4) },
  }) as const;

/** A model in stock. */
export function NewCaImmediatelyCarCard(props: Props) {
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  const { brandName, modelName, modelImgPath, price, isPopular, saleTypeList, onPress } = props;
  const names = typeNames(saleTypeList);
  return (
    <KVPressable onPress={onPress} style={styles.card}>
      <View style={styles.texts}>
        {(isPopular || names.length > 0) && (
          <RowView justifyContent="flex-start" gap={4} style={styles.chips}>
            {isPopular && <NewCaImmediatelyCarPopularChip />}
            {names.map((name) => (
              <NewCaImmediatelyCarTypeChip key={name} text={name} />
            ))}
          </RowView>
        )}
        <KVText b4 numberOfLines={1}>
          {joinTexts(brandName, modelName)}
        </KVText>
        <KVText b3 weight="700" numberOfLines={1}>
          {price}
        </KVText>
      </View>
      <KVImage uri={modelImgPath} width={adjustScale(80)} aspectRatio={5 / 3} resizeMode="contain" />
    </KVPressable>
  );
}
