import { navigator, openRoutes } from '@/core/navigation';
import { isSigningIn } from './resets';

type Step = { run: () => unknown; screenKey?: string };
/** The tap for which the user signs in, with the screen on which it was made. */
let waitingStep: Step | undefined;

/** Called just before the sign-in opens. A user who leaves the sign-in no longer wants the step. */
export function keepStep(run?: () => unknown) {
  const step = run && { run, screenKey: openRoutes().at(-1)?.key };
  waitingStep = step;
  if (!step) return;
  const unsubscribe = navigator.addListener('state', () => {
    if (isSigningIn() && waitingStep === step) return;
    unsubscribe();
    if (waitingStep === step) waitingStep = undefined;
  });
}

/** Called before the screens of a finished sign-in close. The returned function runs the step if its screen shows again. */
export function takeStep() {
  const step = waitingStep;
  waitingStep = undefined;
  return () => (step && openRoutes().at(-1)?.key === step.screenKey ? step.run() : undefined);
}
