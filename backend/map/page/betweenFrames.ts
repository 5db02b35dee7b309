type Step = () => unknown;

/** The most milliseconds that drawing takes in each frame, so that the map moves smoothly under the finger. */
const SHARE = 6;

const waiting: Step[] = [];
let isGoing = false;

function goOn() {
  const until = performance.now() + SHARE;
  while (waiting.length > 0 && performance.now() < until) waiting.shift()?.();
  isGoing = waiting.length > 0;
  if (isGoing) requestAnimationFrame(goOn);
}

/** Draws one piece after the other, a few in each frame. */
export function betweenFrames(step: Step) {
  waiting.push(step);
  if (!isGoing) requestAnimationFrame(goOn);
  isGoing = true;
}
