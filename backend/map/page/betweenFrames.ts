type Step = () => unknown;

/** Milliseconds of a frame that may go into drawing: a map that is being dragged never stops. */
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
