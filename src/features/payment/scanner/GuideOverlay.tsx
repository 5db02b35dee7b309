import type { ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import { SMOOTH_ANIMATION_OPTION } from './motion';

/** The part of the picture in which the user holds the card, in points. */
export type CardHole = { cardX: number; cardY: number; cardWidth: number; cardHeight: number };

const dimmedArea: CSSStyle<ViewStyle> = {
  position: 'absolute',
  backgroundColor: 'rgba(0,0,0,0.6)',
  pointerEvents: 'none',
  transitionProperty: ['left', 'top', 'width', 'height'],
  ...SMOOTH_ANIMATION_OPTION,
};

/** Darkens the picture around the hole. */
export function GuideOverlay({ cardX, cardY, cardWidth, cardHeight }: CardHole) {
  const besideHole = { top: cardY, height: cardHeight };
  return (
    <>
      <Animated.View style={[dimmedArea, { left: 0, right: 0, top: 0, height: cardY }]} />
      <Animated.View style={[dimmedArea, { left: 0, right: 0, top: cardY + cardHeight, bottom: 0 }]} />
      <Animated.View style={[dimmedArea, besideHole, { left: 0, width: cardX }]} />
      <Animated.View style={[dimmedArea, besideHole, { left: cardX + cardWidth, right: 0 }]} />
    </>
  );
}
