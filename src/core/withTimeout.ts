/**
 * Returns the step's result, or the fallback if the step fails or takes too long. The step itself then runs on, but its
 * late result is dropped.
 */
export function withTimeout<Result, Fallback>(step: () => Promise<Result>, milliseconds: number, fallback: Fallback) {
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
