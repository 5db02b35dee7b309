import { useRef } from 'react';
import { View } from 'react-native';
import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { KVCarousel } from '@/design-system/KVCarousel';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { IGText } from '../IGText';
import { slideAmount } from './slideAmount';
import type { GrenadierSlide } from './slides';

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    page: { flex: 1, alignItems: 'center' },
    card: { width: adjustScale(335) },
    picture: { width: adjustScale(335), height: adjustScale(240), borderRadius: adjustScale(8) },
    texts: { paddingTop: adjustScale(16), gap: adjustScale(4) },
    /** `height`: a card without its description; `line`: one line of the description. */
    height: adjustScale(316),
    line: adjustScale(24),
    step: adjustScale(335) + adjustScale(8),
  }) as const;

function GrenadierSummarySliderCard({ item }: { item: GrenadierSlide }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.card}>
      <KVImage uri={item.image} style={styles.picture} />
      <View style={styles.texts}>
        <KVText b5 color={gray500}>
          {item.title}
        </KVText>
        <IGText size={24} lineHeight={32} weight="700">
          {item.subTitle}
        </IGText>
        <KVText b4 weight="400">
          {item.desc}
        </KVText>
      </View>
    </View>
  );
}

type Props = {
  data: readonly GrenadierSlide[];
  eventName: ActionEventKey;
  /** Lines of the longest description. */
  lines: number;
};

/** An endless carousel of the car's features. */
export function GrenadierSummarySlider({ data, eventName, lines }: Props) {
  const { styles, windowWidth } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  const currentIndex = useRef(0);
  return (
    <KVCarousel
      data={data}
      width={windowWidth}
      height={styles.height + lines * styles.line}
      step={styles.step}
      neighbourScale={1}
      onIndexChange={(index) => {
        currentIndex.current = index;
      }}
      onScrollEnd={() =>
        sendEvent(eventName, {
          mixpanel: { eventParams: { slide_amount: slideAmount(currentIndex.current, data.length) } },
        })
      }
      renderItem={(item) => (
        <View style={styles.page}>
          <GrenadierSummarySliderCard item={item} />
        </View>
      )}
    />
  );
}
