import { type ComponentType, useEffect, useState } from 'react';
import { LoadingPage } from './ScreenGuard';

export type Screen = ComponentType<object>;

/** Milliseconds before the spinner shows: most screens load faster, and a flashing spinner would disturb. */
const SPINNER_DELAY = 300;

function Placeholder() {
  const [hasSpinner, setHasSpinner] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasSpinner(true), SPINNER_DELAY);
    return () => clearTimeout(timer);
  }, []);
  return <LoadingPage hasSpinner={hasSpinner} />;
}

/**
 * A screen whose code loads when the screen first opens. React's `lazy` would show its fallback for at least 300 ms,
 * and would not try again after the code has failed to load.
 */
export function lazyScreen(load: () => Promise<{ default: Screen }>): Screen {
  let cachedModule: { default: Screen } | undefined;
  // biome-ignore lint/correctness/noComponentHookFactories: called once a route, when the app starts
  return function LazyScreen(props) {
    const [screenModule, setScreenModule] = useState(cachedModule);
    const [failure, setFailure] = useState<{ reason: unknown }>();
    useEffect(() => {
      if (screenModule) return;
      load().then(
        (loadedModule) => {
          cachedModule = loadedModule;
          setScreenModule(loadedModule);
        },
        (reason) => setFailure({ reason }),
      );
    }, [screenModule]);
    if (failure) throw failure.reason;
    return screenModule ? <screenModule.default {...props} /> : <Placeholder />;
  };
}
