import { cubicBezier } from 'react-native-reanimated';
import { system } from '@/platform/system';

/** Milliseconds. */
export const DEFAULT_DURATION = 400;
export const DURATION_BY_PLATFORM = system.os === 'ios' ? 400 : 200;

/** For all that moves when the user turns the card-shaped hole of the overlay. The curve is 1 − (1 − t)³. */
export const SMOOTH_ANIMATION_OPTION = {
  transitionDuration: 300,
  transitionTimingFunction: cubicBezier(1 / 3, 1, 2 / 3, 1),
};
