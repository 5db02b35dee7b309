import { cubicBezier } from 'react-native-reanimated';
import { system } from '@/platform/system';

/** Milliseconds in which the marks at the corners of the hole turn green when a card has been read. */
export const DEFAULT_DURATION = 400;
/** Milliseconds in which the marks move from the centre of the hole to its corners when the scanner opens. */
export const DURATION_BY_PLATFORM = system.os === 'ios' ? 400 : 200;

/** For all that moves when the user turns the card-shaped hole of the overlay. The curve is 1 − (1 − t)³. */
export const SMOOTH_ANIMATION_OPTION = {
  transitionDuration: 300,
  transitionTimingFunction: cubicBezier(1 / 3, 1, 2 / 3, 1),
};
