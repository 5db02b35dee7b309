import { type StyleProp, View, type ViewStyle } from 'react-native';
import { addCommas } from '@/core/format';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  label: string;
  /** In won, before the discount; undefined while the price loads. */
  price?: number;
  discountAmount?: number;
  isActive: boolean;
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: adjustScale(60),
      paddingHorizontal: adjustScale(16),
      paddingVertical: adjustScale(8),
      borderWidth: 1.5,
      borderRadius: adjustScale(12),
    },
  }) as const;

/** The price of a call: the amount to pay and, struck through below it, the price without the discount. */
export function DrivingAgentCallPriceCard(props: Props) {
  const { label, price, discountAmount = 0, isActive, onPress, style } = props;
  const { styles, white, gray100, gray400, green50, green500 } = useResponsiveStyle(createStyles);
  const amountText = price === undefined ? '요금 계산중' : `${addCommas(price - discountAmount)}원`;
  const fullPriceText = price !== undefined && discountAmount !== 0 && `${addCommas(price)}원`;
  return (
    <KVPressable
      disabled={!onPress}
      accessibilityRole={onPress ? 'radio' : 'text'}
      aria-checked={onPress && isActive}
      accessibilityLabel={`${label} ${amountText}${fullPriceText ? `, 할인 전 ${fullPriceText}` : ''}`}
      onPress={onPress}
      style={[
        styles.card,
        { backgroundColor: isActive ? green50 : white, borderColor: isActive ? green500 : gray100 },
        style,
      ]}
    >
      <KVText b4 weight={isActive ? 700 : 500}>
        {label}
      </KVText>
      <View>
        <KVText b4 weight="700" textAlign="right" color={price === undefined ? gray400 : undefined}>
          {amountText}
        </KVText>
        {fullPriceText && (
          <KVText dt1 color={gray400} textAlign="right" style={{ textDecorationLine: 'line-through' }}>
            {fullPriceText}
          </KVText>
        )}
      </View>
    </KVPressable>
  );
}
