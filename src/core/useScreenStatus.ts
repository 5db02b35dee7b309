import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useState, useSyncExternalStore } from 'react';

type Navigation = React.ContextType<typeof NavigationContext>;

/** Whether the caller's screen is on top. Always true outside of screens. */
export function useIsOnTop() {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (listener: () => void) => {
      const unsubscribers = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener)];
      return () => {
        for (const unsubscribe of unsubscribers) unsubscribe?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

function createScreenStatus(navigation: Navigation) {
  let isMounted = true;
  /** Each ends one call of `whenOnTop`. */
  const waiters = new Set<() => void>();
  const isStillOnTop = () => isMounted && (navigation?.isFocused() ?? true);
  return {
    isStillOnTop,
    isUnmounted: () => !isMounted,
    /** Waits until the screen is on top; resolves to false if the screen is closed before. */
    whenOnTop: () =>
      new Promise<boolean>((resolve) => {
        if (!isMounted || isStillOnTop()) return resolve(isMounted);
        const endWait = () => {
          unsubscribe?.();
          waiters.delete(endWait);
          resolve(isMounted);
        };
        const unsubscribe = navigation?.addListener('focus', endWait);
        waiters.add(endWait);
      }),
    onMount: () => {
      isMounted = true;
    },
    onUnmount: () => {
      isMounted = false;
      for (const endWait of waiters) endWait();
    },
  };
}

/** For replies that may come late: whether the calling component is still mounted, and its screen still on top. */
export function useScreenStatus() {
  const navigation = useContext(NavigationContext);
  const [status] = useState(() => createScreenStatus(navigation));
  useEffect(() => {
    status.onMount();
    return status.onUnmount;
  }, [status]);
  return status;
}
