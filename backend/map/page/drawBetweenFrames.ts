type DrawStep = () => unknown;

/** Milliseconds of drawing in each frame. Longer drawing would make the map stutter under the finger. */
const FRAME_BUDGET = 6;

const queue: DrawStep[] = [];
let isRunning = false;

function runSteps() {
  const deadline = performance.now() + FRAME_BUDGET;
  while (queue.length > 0 && performance.now() < deadline) queue.shift()?.();
  isRunning = queue.length > 0;
  if (isRunning) requestAnimationFrame(runSteps);
}

/** Runs the drawing steps one after the other, a few in each frame. */
export function drawBetweenFrames(step: DrawStep) {
  queue.push(step);
  if (!isRunning) requestAnimationFrame(runSteps);
  isRunning = true;
}
