import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { KVText, type KVTextProps } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

/** Milliseconds until the guide offers other help, from the start of each attempt. */
const PATIENCE = 30_000;
/** Milliseconds in which the old text disappears, and then the new one appears. */
const SWAP = 400;
/** How far the texts move, in points. */
const WAY = 20;

const leaving = { opacity: 0, transform: [{ translateY: -WAY }] };
const coming = {
  from: { opacity: 0, transform: [{ translateY: WAY }] },
  to: { opacity: 1, transform: [{ translateY: 0 }] },
};

/** A line of text. When `text` changes, the old one moves up and disappears before the new one appears. */
function GuideLine({ text, ...look }: Omit<KVTextProps, 'children'> & { text: string }) {
  const [shown, setShown] = useState({ text, isNext: false });
  const isLeaving = shown.text !== text;
  useEffect(() => {
    if (!isLeaving) return undefined;
    const timer = setTimeout(() => setShown({ text, isNext: true }), SWAP);
    return () => clearTimeout(timer);
  }, [isLeaving, text]);
  return (
    <Animated.View
      key={shown.text}
      style={[
        { opacity: 1, transform: [{ translateY: 0 }] },
        { transitionProperty: ['opacity', 'transform'], transitionDuration: SWAP },
        shown.isNext && { animationName: coming, animationDuration: SWAP },
        isLeaving && leaving,
      ]}
    >
      <KVText textAlign="center" {...look}>
        {shown.text}
      </KVText>
    </Animated.View>
  );
}

/** Whether the attempt has taken long. `after`: by how many milliseconds a line changes later than the one above. */
function useIsLong(attempt: number, after: number) {
  const [isLong, setIsLong] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt starts the timers again
  useEffect(() => {
    const begin = setTimeout(() => setIsLong(false), after);
    const change = setTimeout(() => setIsLong(true), PATIENCE + after);
    return () => {
      clearTimeout(begin);
      clearTimeout(change);
    };
  }, [attempt, after]);
  return isLong;
}

/** Tells the user how to hold the card. `reset` counts the attempts: each begins with the first texts again. */
export function GuideText({ reset }: { reset: number }) {
  const { white } = useKVTheme();
  const { adjustScale } = useKVStyles();
  const lineHeight = adjustScale(20);
  return (
    <View style={{ gap: adjustScale(4), marginTop: adjustScale(16) }}>
      <GuideLine
        text={useIsLong(reset, 0) ? '인식이 잘 안되나요? 직접 입력도 가능해요' : '카드를 사각형 안에 맞춰주세요'}
        b3
        weight="600"
        color={white}
        style={{ lineHeight }}
      />
      <GuideLine
        text={
          useIsLong(reset, 100)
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
