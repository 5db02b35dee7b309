import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useState, useSyncExternalStore } from 'react';

type Navigation = React.ContextType<typeof NavigationContext>;

/** Whether the caller's screen is on top. Outside of screens it always is. */
export function useIsOnTop() {
  const navigation = useContext(NavigationContext);
  const follow = useCallback(
    (tell: () => void) => {
      const ends = [navigation?.addListener('focus', tell), navigation?.addListener('blur', tell)];
      return () => {
        for (const end of ends) end?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(follow, () => navigation?.isFocused() ?? true);
}

function presence(navigation: Navigation) {
  let isMounted = true;
  const waiting = new Set<() => void>();
  const isStillOnTop = () => isMounted && (navigation?.isFocused() ?? true);
  return {
    isStillOnTop,
    isUnmounted: () => !isMounted,
    /** Waits until the user is at the screen; resolves to false once the screen is closed. */
    whenOnTop: () =>
      new Promise<boolean>((tell) => {
        if (!isMounted || isStillOnTop()) return tell(isMounted);
        const end = () => {
          off?.();
          waiting.delete(end);
          tell(isMounted);
        };
        const off = navigation?.addListener('focus', end);
        waiting.add(end);
      }),
    enter: () => {
      isMounted = true;
    },
    leave: () => {
      isMounted = false;
      for (const end of waiting) end();
    },
  };
}

/** For late answers: whether the calling component is still mounted, and its screen on top. */
export function useScreenStatus() {
  const navigation = useContext(NavigationContext);
  const [own] = useState(() => presence(navigation));
  useEffect(() => {
    own.enter();
    return own.leave;
  }, [own]);
  return own;
}
