/** Sends something to a tracker without waiting. Failures stay silent. */
export const quietly = async (deliver: () => unknown) => {
  try {
    await deliver();
  } catch {}
};
