/**
 * What a step gives, or the fallback when it fails or takes longer than its time. No step may hold the start. A late
 * result is dropped here; what the step does by itself still happens.
 */
export function limit<Result, Fallback>(step: () => Promise<Result>, milliseconds: number, fallback: Fallback) {
  return new Promise<Result | Fallback>((resolve) => {
    const timer = setTimeout(() => resolve(fallback), milliseconds);
    const settle = (result: Result | Fallback) => {
      clearTimeout(timer);
      resolve(result);
    };
    Promise.resolve()
      .then(step)
      .then(settle, () => settle(fallback));
  });
}
