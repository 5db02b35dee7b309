/** Milliseconds without presses after a change that nobody has asked for: people need about as long to notice it. */
const REST_TIME = 500;

let restEnd = Number.NEGATIVE_INFINITY;

/**
 * For half a second no press in the whole app counts. To be called when buttons change by themselves, without a tap, so
 * that somebody who is about to press the old one does not press the new one.
 */
export const restPresses = () => {
  restEnd = performance.now() + REST_TIME;
};

export const arePressesResting = () => performance.now() < restEnd;
