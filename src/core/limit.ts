/**
 * The step's result, or the fallback when the step fails or takes too long: no step may hold the start. A late result
 * is dropped; the step's own effects stay.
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
