/** Returns a function that runs steps one after the other. A failed step does not stop the next. */
export function createSerialQueue() {
  let lastStep: Promise<unknown> = Promise.resolve();
  return <Result>(step: () => Promise<Result>): Promise<Result> => {
    const result = lastStep.then(step);
    lastStep = result.catch(() => {});
    return result;
  };
}
