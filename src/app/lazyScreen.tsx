import { type ComponentType, useEffect, useState } from 'react';
import { Waiting } from './ScreenGuard';

export type Screen = ComponentType<object>;

/** Milliseconds before a wait is shown: most screens are there sooner, and a flashing spinner would disturb. */
const PATIENCE = 300;

function Placeholder() {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return <Waiting hasSpinner={isLong} />;
}

/**
 * A screen whose code loads when the screen first opens. React's `lazy` would show its fallback for at least 300 ms,
 * and would not try again after the code has failed to load.
 */
export function lazyScreen(load: () => Promise<{ default: Screen }>): Screen {
  let loaded: { default: Screen } | undefined;
  // biome-ignore lint/correctness/noComponentHookFactories: called once a route, when the app starts
  return function LazyScreen(props) {
    const [code, setCode] = useState(loaded);
    const [failure, setFailure] = useState<{ reason: unknown }>();
    useEffect(() => {
      if (code) return;
      load().then(
        (arrived) => {
          loaded = arrived;
          setCode(arrived);
        },
        (reason) => setFailure({ reason }),
      );
    }, [code]);
    if (failure) throw failure.reason;
    return code ? <code.default {...props} /> : <Placeholder />;
  };
}
