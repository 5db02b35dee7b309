import { useLayoutEffect } from 'react';
import type { RouteName, ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { useBackKey } from './overlay/useBackKey';

type Navigation = Pick<ScreenProps<RouteName>['navigation'], 'setOptions'>;

/**
 * For the result of a request whose form is still open below: the back key does what the screen's button does, so that
 * nobody sends the form again. A swipe on iPhones always leads to the screen below, so it is barred.
 */
export function useResultExit(navigation: Navigation, pressButton: () => unknown, isFinished = true) {
  useLayoutEffect(() => navigation.setOptions({ gestureEnabled: !isFinished }), [navigation, isFinished]);
  useBackKey({ isActive: useIsOnTop() && isFinished, onBack: pressButton });
}
