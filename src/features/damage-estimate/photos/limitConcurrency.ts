/** Returns a function that runs at most `limit` calls at a time. The others wait in a queue. */
export function limitConcurrency(limit: number) {
  const queue: (() => void)[] = [];
  let runningCount = 0;
  return async <Result>(call: () => Promise<Result>) => {
    if (runningCount < limit) runningCount += 1;
    else await new Promise<void>((start) => queue.push(start));
    try {
      return await call();
    } finally {
      // The next call takes the place of this one, so the count stays the same.
      const startNext = queue.shift();
      if (startNext) startNext();
      else runningCount -= 1;
    }
  };
}
