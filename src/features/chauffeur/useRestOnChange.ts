import { useLayoutEffect, useRef } from 'react';
import { useIsOnTop } from '@/core/useScreenStatus';
import { restPresses } from '@/design-system/overlay/restPresses';

/**
 * Lets presses rest for a moment when the value, which tells what the screen's buttons do, has changed by itself: a user
 * who is about to press would otherwise press another button, or at another price. Undefined while the value is not known
 * or a sheet covers the buttons.
 */
export function useRestOnChange(value?: string | number) {
  const isOnTop = useIsOnTop();
  const lastValue = useRef(value);
  useLayoutEffect(() => {
    if (!isOnTop || value === undefined) return;
    if (lastValue.current !== undefined && lastValue.current !== value) restPresses();
    lastValue.current = value;
  }, [isOnTop, value]);
}
