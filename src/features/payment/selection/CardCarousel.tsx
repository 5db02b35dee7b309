import { View } from 'react-native';
import { KVCarousel } from '@/design-system/KVCarousel';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { MAX_REGISTRABLE_CARD } from '../cards/limits';
import type { CreditCardRecord } from '../cards/paymentApi';
import { CARD_SIZE, PaymentCard } from './PaymentCard';

export type CardCarouselProps = {
  cardList: CreditCardRecord[];
  /** Adds a last slide that registers a card, if the account may have another one. */
  onPressRegisterCard?: () => unknown;
  defaultIndex: number;
  /** Called with the card in the middle; with undefined for the slide that registers a card. */
  onChangeCard: (card?: CreditCardRecord) => void;
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    slide: { flex: 1, alignItems: 'center' },
    dots: { marginTop: adjustScale(16) },
    height: adjustScale(CARD_SIZE.height),
    /** From one card's middle to the next, as designed: the neighbours, at 0.8 of their size, show at both edges. */
    step: adjustScale(CARD_SIZE.width * Math.sqrt(0.8) + 20),
  }) as const;

/** The last slide, which registers a card. */
const REGISTER_SLIDE = null;

export function CardCarousel({ cardList, onPressRegisterCard, defaultIndex, onChangeCard }: CardCarouselProps) {
  const { styles, windowWidth, gray300, gray700 } = useResponsiveStyle(createStyles);
  const canRegister = onPressRegisterCard && cardList.length < MAX_REGISTRABLE_CARD;
  const slides = canRegister ? [...cardList, REGISTER_SLIDE] : cardList;
  return (
    <KVCarousel
      data={slides}
      width={windowWidth}
      height={styles.height}
      step={styles.step}
      hasEnd
      defaultIndex={defaultIndex}
      // Called while the slide still moves, so that a quick tap on the button pays with the card in sight.
      onIndexChange={(index) => onChangeCard(slides[index] ?? undefined)}
      dotContainerStyle={styles.dots}
      dotProps={{ size: 8, color: gray300, activeColor: gray700 }}
      renderItem={(card) => (
        <View style={styles.slide}>
          {card ? <PaymentCard card={card} /> : <PaymentCard onPress={onPressRegisterCard} />}
        </View>
      )}
    />
  );
}
