/** Sends something to a tracker without waiting. Failures stay silent. */
export const runSilently = async (deliver: () => unknown) => {
  try {
    await deliver();
  } catch {}
};
