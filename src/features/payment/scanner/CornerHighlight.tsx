import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import { useKVTheme } from '@/design-system/theme';
import type { CardHole } from './GuideOverlay';
import { DEFAULT_DURATION, DURATION_BY_PLATFORM, SMOOTH_ANIMATION_OPTION } from './motion';

/** Width and height of a mark, in points. */
const MARK_SIZE = 20;
/** How far a mark reaches beyond the edges of the hole, in points. */
const OVERLAP = 1;

/** Each mark has the two sides that meet in its corner. */
const CORNER_STYLES = {
  topLeft: { borderRightWidth: 0, borderBottomWidth: 0, borderTopLeftRadius: 4 },
  topRight: { borderLeftWidth: 0, borderBottomWidth: 0, borderTopRightRadius: 4 },
  bottomLeft: { borderRightWidth: 0, borderTopWidth: 0, borderBottomLeftRadius: 4 },
  bottomRight: { borderLeftWidth: 0, borderTopWidth: 0, borderBottomRightRadius: 4 },
};

const transition: CSSStyle<ViewStyle> = {
  ...SMOOTH_ANIMATION_OPTION,
  transitionProperty: ['left', 'top', 'borderColor', 'borderWidth'],
  transitionDuration: [300, 300, DEFAULT_DURATION, DEFAULT_DURATION],
};

type CornerProps = {
  x: number;
  y: number;
  position: keyof typeof CORNER_STYLES;
  isDetected: boolean;
  cardCenterX: number;
  cardCenterY: number;
};

function Corner({ x, y, position, isDetected, cardCenterX, cardCenterY }: CornerProps) {
  const theme = useKVTheme();
  // When the scanner opens, the mark moves from the centre of the hole to its corner.
  const [entryAnimation] = useState(() => ({
    from: {
      transform: [{ translateX: cardCenterX - MARK_SIZE / 2 - x }, { translateY: cardCenterY - MARK_SIZE / 2 - y }],
    },
    to: { transform: [{ translateX: 0 }, { translateY: 0 }] },
  }));
  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          left: x,
          top: y,
          width: MARK_SIZE,
          height: MARK_SIZE,
          borderColor: isDetected ? theme['accent-green500'] : theme.white,
          borderWidth: isDetected ? 4 : 2,
          animationName: entryAnimation,
          animationDuration: DURATION_BY_PLATFORM,
          animationDelay: 40,
          animationFillMode: 'backwards',
        },
        transition,
        CORNER_STYLES[position],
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
  const [left, right] = [cardX - OVERLAP, cardX + cardWidth - MARK_SIZE + OVERLAP];
  const [top, bottom] = [cardY - OVERLAP, cardY + cardHeight - MARK_SIZE + OVERLAP];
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
