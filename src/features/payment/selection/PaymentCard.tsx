import { StyleSheet, View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { CreditCardRecord } from '../cards/paymentApi';

/** In design points. */
export const CARD_SIZE = { width: 240, height: 144 };

type Props = {
  /** Undefined on the slide that registers a new card. */
  card?: CreditCardRecord;
  onPress?: () => unknown;
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    box: {
      width: adjustScale(CARD_SIZE.width),
      height: adjustScale(CARD_SIZE.height),
      borderRadius: 8,
      overflow: 'hidden',
    },
    face: { justifyContent: 'flex-end', alignItems: 'flex-end', padding: adjustScale(16) },
    empty: { borderWidth: 1, alignItems: 'center', justifyContent: 'center', gap: adjustScale(8) },
  }) as const;

/** The face of a card in the carousel. */
export function PaymentCard({ card, onPress }: Props) {
  const { styles, white, gray200, gray500 } = useResponsiveStyle(createStyles);
  if (!card)
    return (
      <KVPressable
        disabled={!onPress}
        onPress={onPress}
        style={[styles.box, styles.empty, { backgroundColor: white, borderColor: gray200 }]}
      >
        <KVIcon icon="icon-add-plus-circle-fill-black-32" size={32} />
        <KVText b5 weight="600">
          결제 수단 등록
        </KVText>
      </KVPressable>
    );
  return (
    <View style={[styles.box, styles.face, { backgroundColor: gray500 }]}>
      <KVImage uri={card.cardImageUri} style={StyleSheet.absoluteFill} containerStyle={StyleSheet.absoluteFill} />
      <KVText b4 weight="700" color={white} numberOfLines={1} containerStyle={{ maxWidth: '100%' }}>
        {card.cardName}
      </KVText>
      <KVText dt1 color={white} style={{ opacity: 0.5 }}>
        {card.cardNumber}
      </KVText>
    </View>
  );
}
