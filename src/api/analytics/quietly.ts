/** Starts a delivery and forgets it: nobody waits for a tracker, and none of its failures reaches a screen. */
export const quietly = async (deliver: () => unknown) => {
  try {
    await deliver();
  } catch {}
};
