// The globals that React Native's own native part puts into the engine before the app's code loads.

/** React's scheduler. Work is never interrupted, because no screen has to be drawn in between. */
const scheduler = {
  unstable_scheduleCallback(_priority, run) {
    const didTimeout = true;
    setImmediate(run, didTimeout);
    return {};
  },
  unstable_cancelCallback() {},
  unstable_now: () => performance.now(),
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
};

/** @param callable an object that gets the JavaScript modules that native code may call, by name */
export const runtime = ({ callable }) => ({
  console,
  setTimeout,
  clearTimeout,
  setInterval,
  clearInterval,
  setImmediate,
  clearImmediate,
  queueMicrotask,
  TextEncoder,
  btoa,
  atob,
  requestAnimationFrame: (run) => setTimeout(() => run(performance.now()), 16),
  cancelAnimationFrame: clearTimeout,
  HermesInternal: { hasPromise: () => true, getRuntimeProperties: () => ({}), enablePromiseRejectionTracker() {} },
  RN$Bridgeless: true,
  RN$registerCallableModule: (name, make) => {
    callable[name] = make;
  },
  RN$registerExceptionListener() {},
  RN$hasHandledFatalException: () => false,
  RN$notifyOfFatalException() {},
  RN$isRuntimeReady: () => true,
  __nativeComponentRegistry__hasComponent: () => true,
  nativePerformanceNow: () => performance.now(),
  // Errors come through ExceptionsManager too.
  nativeLoggingHook() {},
  nativeRuntimeScheduler: scheduler,
});
