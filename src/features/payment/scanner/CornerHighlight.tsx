import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import { useKVTheme } from '@/design-system/theme';
import type { CardHole } from './GuideOverlay';
import { DEFAULT_DURATION, DURATION_BY_PLATFORM, SMOOTH_ANIMATION_OPTION } from './motion';

const EDGE = 20;
/** How far the marks stand out of the hole. */
const OUT = 1;

/** Each mark has the two sides that meet in its corner. */
const SHAPES = {
  topLeft: { borderRightWidth: 0, borderBottomWidth: 0, borderTopLeftRadius: 4 },
  topRight: { borderLeftWidth: 0, borderBottomWidth: 0, borderTopRightRadius: 4 },
  bottomLeft: { borderRightWidth: 0, borderTopWidth: 0, borderBottomLeftRadius: 4 },
  bottomRight: { borderLeftWidth: 0, borderTopWidth: 0, borderBottomRightRadius: 4 },
};

const moves: CSSStyle<ViewStyle> = {
  ...SMOOTH_ANIMATION_OPTION,
  transitionProperty: ['left', 'top', 'borderColor', 'borderWidth'],
  transitionDuration: [300, 300, DEFAULT_DURATION, DEFAULT_DURATION],
};

type CornerProps = {
  x: number;
  y: number;
  position: keyof typeof SHAPES;
  isDetected: boolean;
  cardCenterX: number;
  cardCenterY: number;
};

function Corner({ x, y, position, isDetected, cardCenterX, cardCenterY }: CornerProps) {
  const theme = useKVTheme();
  // When the scanner opens, the mark moves from the centre of the hole to its corner.
  const [entry] = useState(() => ({
    from: { transform: [{ translateX: cardCenterX - EDGE / 2 - x }, { translateY: cardCenterY - EDGE / 2 - y }] },
    to: { transform: [{ translateX: 0 }, { translateY: 0 }] },
  }));
  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          left: x,
          top: y,
          width: EDGE,
          height: EDGE,
          borderColor: isDetected ? theme['accent-green500'] : theme.white,
          borderWidth: isDetected ? 4 : 2,
          animationName: entry,
          animationDuration: DURATION_BY_PLATFORM,
          animationDelay: 40,
          animationFillMode: 'backwards',
        },
        moves,
        SHAPES[position],
      ]}
    />
  );
}

/** The four marks at the corners of the hole. They turn green when a card has been read. */
export function CornerHighlight({
  isDetected,
  cardX,
  cardY,
  cardWidth,
  cardHeight,
}: CardHole & { isDetected: boolean }) {
  const [left, right] = [cardX - OUT, cardX + cardWidth - EDGE + OUT];
  const [top, bottom] = [cardY - OUT, cardY + cardHeight - EDGE + OUT];
  const shared = { isDetected, cardCenterX: cardX + cardWidth / 2, cardCenterY: cardY + cardHeight / 2 };
  return (
    <>
      <Corner position="topLeft" x={left} y={top} {...shared} />
      <Corner position="topRight" x={right} y={top} {...shared} />
      <Corner position="bottomLeft" x={left} y={bottom} {...shared} />
      <Corner position="bottomRight" x={right} y={bottom} {...shared} />
    </>
  );
}
