import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useState, useSyncExternalStore } from 'react';

type Navigation = React.ContextType<typeof NavigationContext>;

/** Whether the caller's screen is the one on top. What stands in no screen always is. */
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
  const isHere = () => isMounted && (navigation?.isFocused() ?? true);
  return {
    isHere,
    /** Resolves when the person is at the screen, at once or on coming back: to true, or to false once it is gone. */
    whenHere: () =>
      new Promise<boolean>((tell) => {
        if (!isMounted || isHere()) return tell(isMounted);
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

/** For answers that come late: whether the caller still stands, in a screen that nothing covers. */
export function usePresence() {
  const navigation = useContext(NavigationContext);
  const [own] = useState(() => presence(navigation));
  useEffect(() => {
    own.enter();
    return own.leave;
  }, [own]);
  return own;
}
