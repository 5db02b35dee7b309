import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CardLogo } from './CardLogo';
import type { CreditCardRecord } from './paymentApi';

type Props = {
  creditCard: CreditCardRecord;
  style?: StyleProp<ViewStyle>;
  description?: string;
  descriptionColor?: string;
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(12) },
    texts: { flex: 1 },
  }) as const;

/** A card in a list. It cannot be tapped by itself. */
export function CreditCardItem({ creditCard, style, description, descriptionColor }: Props) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <View style={[styles.row, style]}>
      <CardLogo uri={creditCard.cardLogoUri} size={53} />
      <View style={styles.texts}>
        <KVText b4 weight="700" numberOfLines={1}>
          {creditCard.cardName}
        </KVText>
        <KVText b5 color={gray500}>
          {creditCard.cardNumber !== creditCard.cardName && creditCard.cardNumber}
        </KVText>
        {!!description && (
          <KVText dt1 color={descriptionColor}>
            {description}
          </KVText>
        )}
      </View>
    </View>
  );
}
