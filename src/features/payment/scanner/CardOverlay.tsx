import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { touchThrough } from '@/design-system/touchThrough';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CornerHighlight } from './CornerHighlight';
import { GuideOverlay } from './GuideOverlay';
import { SMOOTH_ANIMATION_OPTION } from './motion';
import { ScanOverlay } from './ScanOverlay';

/** The size of the hole in points, the same on every screen: the camera always sees the card from the same distance. */
const [LONG_SIDE, SHORT_SIDE] = [320, 203];
/** The distance from the safe area down to the hole, in points. */
const HOLE_TOP = 164;
/** The height, in design points, of the button that turns the hole and of "직접 입력하기" below it, with their margins. */
const FOOTER_HEIGHT = 116;

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    button: { position: 'absolute', alignSelf: 'center', transitionProperty: 'top', ...SMOOTH_ANIMATION_OPTION },
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(4),
      paddingVertical: adjustScale(6),
      paddingHorizontal: adjustScale(12),
      borderRadius: adjustScale(100),
      backgroundColor: 'rgba(0,0,0,0.5)',
    },
  }) as const;

type CardOverlayProps = {
  /** Whether a card has been read. */
  isDetected?: boolean;
  isActive?: boolean;
  /** The scanner's width, which is the window's. */
  windowWidth: number;
};

/** Shows where to hold the card: the camera's picture is dark except for a hole of the card's size. */
export function CardOverlay({ isDetected = false, isActive = true, windowWidth }: CardOverlayProps) {
  const { styles, windowHeight, white, adjustScale } = useResponsiveStyle(createStyles);
  const { top, bottom } = useSafeAreaInsets();
  const [isPortrait, setIsPortrait] = useState(false);
  const [cardWidth, cardHeight] = isPortrait ? [SHORT_SIDE, LONG_SIDE] : [LONG_SIDE, SHORT_SIDE];
  const hole = { cardX: (windowWidth - cardWidth) / 2, cardY: HOLE_TOP + top, cardWidth, cardHeight };
  const maxButtonTop = windowHeight - bottom - adjustScale(FOOTER_HEIGHT);
  return (
    <View style={[StyleSheet.absoluteFill, touchThrough]}>
      <GuideOverlay {...hole} />
      <Animated.View style={[styles.button, { top: Math.min(hole.cardY + cardHeight + 32, maxButtonTop) }]}>
        <KVPressable onPress={() => setIsPortrait(!isPortrait)} style={styles.pill}>
          <KVIcon icon="icon-autorenew" size={16} />
          <KVText b5 color={white}>
            {isPortrait ? '가로형 카드' : '세로형 카드'}
          </KVText>
        </KVPressable>
      </Animated.View>
      <CornerHighlight {...hole} isDetected={isDetected} />
      <ScanOverlay style={{ top: hole.cardY }} distance={cardHeight} isActive={isActive} />
    </View>
  );
}
