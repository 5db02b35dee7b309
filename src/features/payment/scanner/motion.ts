import { cubicBezier } from 'react-native-reanimated';
import { system } from '@/platform/system';

/** Milliseconds. */
export const DEFAULT_DURATION = 400;
export const DURATION_BY_PLATFORM = system.os === 'ios' ? 400 : 200;

/** For everything that moves with the hole when the user turns it. The curve is 1 − (1 − t)³. */
export const SMOOTH_ANIMATION_OPTION = {
  transitionDuration: 300,
  transitionTimingFunction: cubicBezier(1 / 3, 1, 2 / 3, 1),
};
