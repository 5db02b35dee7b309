/** For calls of trackers, whose failures are ignored. */
export const runSilently = async (callTracker: () => unknown) => {
  try {
    await callTracker();
  } catch {}
};
