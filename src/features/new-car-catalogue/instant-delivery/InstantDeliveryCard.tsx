import { type StyleProp, View, type ViewStyle } from 'react-native';
import { formatMillions } from '@/core/format';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { carPriceText, HalfRoundTag } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** The card's width in design points; carousels need it for their step. */
export const INSTANT_DELIVERY_CARD_WIDTH = 316;

export type InstantDeliveryCardItem = {
  id: number;
  brandLogoPath: string;
  carImgPath: string;
  modelName: string;
  gradeName: string;
  /** Both in won; a missing price is not shown. */
  price?: number | null;
  monthlyPrice?: number | null;
};

type Props = InstantDeliveryCardItem & {
  /** A car of the promoted model: the tag "장기렌트" is left out. */
  isSpecialCar?: boolean;
  onPress: () => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    card: {
      width: adjustScale(INSTANT_DELIVERY_CARD_WIDTH),
      borderRadius: adjustScale(12),
      borderWidth: 1,
      overflow: 'hidden',
    },
    top: { flexDirection: 'row', padding: adjustScale(16), paddingBottom: adjustScale(20) },
    logo: { opacity: 0.5 },
    logoSize: adjustScale(52),
    car: { width: adjustScale(220), height: adjustScale(132) },
    // The upper half of the tag lies over the grey area of the picture.
    tag: { marginTop: adjustScale(-14) },
    texts: { padding: adjustScale(16), paddingTop: adjustScale(12) },
    prices: { paddingTop: adjustScale(12) },
  }) as const;

const isNumber = (value: unknown): value is number => Number.isFinite(value);

/** A car on offer, with its price and monthly payment. */
export function InstantDeliveryCard(props: Props) {
  const {
    brandLogoPath,
    carImgPath,
    modelName,
    gradeName,
    price,
    monthlyPrice,
    isSpecialCar = false,
    onPress,
    containerStyle,
  } = props;
  const { styles, gray50, gray100, gray500, white } = useResponsiveStyle(createStyles);
  const { width, height } = styles.car;
  return (
    <KVPressable
      onPress={onPress}
      style={[styles.card, { borderColor: gray100, backgroundColor: white }, containerStyle]}
    >
      <View style={[styles.top, { backgroundColor: gray50 }]}>
        {/* The logo is white: the tint makes it visible on the light background. */}
        <KVImage
          uri={brandLogoPath}
          tintColor={gray500}
          width={styles.logoSize}
          height={styles.logoSize}
          style={styles.logo}
        />
        <KVImage uri={carImgPath} resizeMode="contain" {...{ width, height }} />
      </View>
      {!isSpecialCar && <HalfRoundTag style={styles.tag}>장기렌트</HalfRoundTag>}
      <View style={styles.texts}>
        <KVText b4 weight="700" numberOfLines={1}>
          {modelName}
        </KVText>
        <KVText b5 color={gray500} numberOfLines={1} ellipsizeMode="tail">
          {gradeName}
        </KVText>
        <RowView alignItems="baseline" gap={8} style={styles.prices}>
          <KVText b5 color={gray500}>
            {isNumber(price) && carPriceText(price)}
          </KVText>
          {isNumber(monthlyPrice) && (
            <RowView alignItems="baseline" gap={4}>
              <KVText dt1 color={gray500}>
                월 납입
              </KVText>
              <KVText b4 weight="700">
                {monthlyPrice ? `${formatMillions(monthlyPrice)}만원` : '상담 문의'}
              </KVText>
            </RowView>
          )}
        </RowView>
      </View>
    </KVPressable>
  );
}
