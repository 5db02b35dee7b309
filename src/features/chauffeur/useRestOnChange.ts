import { useLayoutEffect, useRef } from 'react';
import { useIsOnTop } from '@/core/useScreenStatus';
import { restPresses } from '@/design-system/overlay/unread';

/**
 * Lets presses rest for a moment when the value, which tells what the screen's buttons do, has changed by itself: a user
 * who is about to press would otherwise press another button, or at another price. Undefined while the value is not known
 * or a sheet covers the buttons. `affectsButtons` says whether a change counts; by default each one does.
 */
export function useRestOnChange<Value extends string | number>(
  value?: Value,
  affectsButtons = (newValue: Value, oldValue: Value) => newValue !== oldValue,
) {
  const isOnTop = useIsOnTop();
  const lastValue = useRef(value);
  useLayoutEffect(() => {
    if (!isOnTop || value === undefined) return;
    if (lastValue.current !== undefined && affectsButtons(value, lastValue.current)) restPresses();
    lastValue.current = value;
  }, [isOnTop, value, affectsButtons]);
}
