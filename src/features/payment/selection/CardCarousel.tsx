import { useRef } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Carousel, type CarouselRef } from 'react-native-reanimated-carousel';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { CarouselDotList } from '@/design-system/ui-kit';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { MAX_REGISTRABLE_CARD } from '../cards/limits';
import type { CreditCardRecord } from '../cards/paymentApi';
import { CARD_SIZE, PaymentCard } from './PaymentCard';

export type CardCarouselProps = {
  cardList: CreditCardRecord[];
  /** With it there is a last slide to register a card from, while the account may hold another one. */
  onPressRegisterCard?: () => unknown;
  defaultIndex: number;
  /** The user has settled on another slide; the last one brings nothing. */
  onChangeCard: (card?: CreditCardRecord) => void;
};

const sheet = () => {
  const { adjustScale } = KVStyles();
  return {
    slide: { flex: 1, alignItems: 'center' },
    dots: { marginTop: adjustScale(16) },
    /** From one card's middle to the next one's: the neighbours show at both edges. */
    step: adjustScale(CARD_SIZE.width * Math.sqrt(0.8) + 20),
  } as const;
};

const REGISTER = null;

export default function CardCarousel(props: CardCarouselProps) {
  const { cardList, onPressRegisterCard, defaultIndex, onChangeCard } = props;
  const { styles, windowWidth } = useResponsiveStyle(sheet);
  const { gray300, gray700 } = useKVTheme();
  const carousel = useRef<CarouselRef>(null);
  const progress = useSharedValue(defaultIndex);
  const hasRoom = onPressRegisterCard && cardList.length < MAX_REGISTRABLE_CARD;
  const slides = hasRoom ? [...cardList, REGISTER] : cardList;
  return (
    <View>
      <Carousel
        ref={carousel}
        data={slides}
        defaultIndex={defaultIndex}
        progress={progress}
        layout={{ type: 'parallax', scale: 1, adjacentScale: 0.8, offset: windowWidth - styles.step }}
        // The page scrolls on by a finger that moves up or down.
        onConfigurePanGesture={(pan) => {
          pan.activeOffsetX([-10, 10]).failOffsetY([-10, 10]);
          pan.config.touchAction = 'pan-y';
        }}
        onSnapToItem={(index) => onChangeCard(slides[index] ?? undefined)}
        style={{ width: windowWidth, height: KVStyles().adjustScale(CARD_SIZE.height) }}
        renderItem={({ item }) => (
          <View style={styles.slide}>
            {item ? <PaymentCard card={item} /> : <PaymentCard onPress={onPressRegisterCard} />}
          </View>
        )}
      />
      {slides.length > 1 && (
        <CarouselDotList
          data={slides}
          progress={progress}
          size={8}
          color={gray300}
          activeColor={gray700}
          onPress={(index) => carousel.current?.scrollTo({ index, animated: true })}
          containerStyle={styles.dots}
        />
      )}
    </View>
  );
}
