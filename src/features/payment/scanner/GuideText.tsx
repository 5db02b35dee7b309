import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { KVText, type KVTextProps } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** Milliseconds from the start of an attempt until the texts offer help. */
const HELP_DELAY = 30_000;
/** Milliseconds in which the old text fades out. Then the new one fades in. */
const FADE_DURATION = 400;
/** How far a text moves while it fades, in points. */
const FADE_DISTANCE = 20;

const fadedOut = { opacity: 0, transform: [{ translateY: -FADE_DISTANCE }] };
const fadeIn = {
  from: { opacity: 0, transform: [{ translateY: FADE_DISTANCE }] },
  to: { opacity: 1, transform: [{ translateY: 0 }] },
};

/** A line of text. When `text` changes, the old text moves up and fades out before the new one fades in. */
function GuideLine({ text, ...textProps }: Omit<KVTextProps, 'children'> & { text: string }) {
  // The first text does not fade in.
  const [visible, setVisible] = useState({ text, fadesIn: false });
  const isFadingOut = visible.text !== text;
  useEffect(() => {
    if (!isFadingOut) return undefined;
    const timer = setTimeout(() => setVisible({ text, fadesIn: true }), FADE_DURATION);
    return () => clearTimeout(timer);
  }, [isFadingOut, text]);
  return (
    <Animated.View
      key={visible.text}
      style={[
        { opacity: 1, transform: [{ translateY: 0 }] },
        { transitionProperty: ['opacity', 'transform'], transitionDuration: FADE_DURATION },
        visible.fadesIn && { animationName: fadeIn, animationDuration: FADE_DURATION },
        isFadingOut && fadedOut,
      ]}
    >
      <KVText textAlign="center" {...textProps}>
        {visible.text}
      </KVText>
    </Animated.View>
  );
}

/** Whether a line offers help. `delay`: milliseconds by which the line changes later than the line above it. */
function useOffersHelp(attempt: number, delay: number) {
  const [offersHelp, setOffersHelp] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt starts the timers again
  useEffect(() => {
    const resetTimer = setTimeout(() => setOffersHelp(false), delay);
    const helpTimer = setTimeout(() => setOffersHelp(true), HELP_DELAY + delay);
    return () => {
      clearTimeout(resetTimer);
      clearTimeout(helpTimer);
    };
  }, [attempt, delay]);
  return offersHelp;
}

/** Tells the user how to hold the card. `reset` counts the attempts: each begins with the first texts again. */
export function GuideText({ reset }: { reset: number }) {
  const { white, adjustScale } = useResponsiveStyle();
  const lineHeight = adjustScale(20);
  return (
    <View style={{ gap: adjustScale(4), marginTop: adjustScale(16) }}>
      <GuideLine
        text={useOffersHelp(reset, 0) ? '인식이 잘 안되나요? 직접 입력도 가능해요' : '카드를 사각형 안에 맞춰주세요'}
        b3
        weight="600"
        color={white}
        style={{ lineHeight }}
      />
      <GuideLine
        text={
          useOffersHelp(reset, 100)
            ? '카드 번호가 볼록하거나 빛 반사가 있을 경우\n인식이 어려울 수 있어요'
            : '카드 정보를 자동으로 인식합니다'
        }
        b5
        color="rgba(255,255,255,0.7)"
        style={{ lineHeight }}
      />
    </View>
  );
}
