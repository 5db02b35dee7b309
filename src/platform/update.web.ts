import { phone } from './simulatedPhone';
import type { Update } from './update.types';

const INSTALLED_KEY = 'installedUpdate';
const STEPS = 10;

/** Plays the script of a test: browsers get no packages. */
export const update: Update = {
  async check() {
    const script = phone.update;
    if (script?.fails === 'check') throw new Error('The update service does not answer');
    if (!script || (!script.alwaysPending && localStorage.getItem(INSTALLED_KEY) === script.id)) return null;
    return { id: script.id };
  },
  async download(_updatePackage, onProgress) {
    for (let step = 1; step <= STEPS; step += 1) {
      await new Promise((resolve) => setTimeout(resolve, (phone.update?.downloadMs ?? 1_000) / STEPS));
      if (phone.update?.fails === 'download' && step > STEPS / 2) throw new Error('The download broke off');
      onProgress(step, STEPS);
    }
  },
  async restart() {
    if (!phone.update || phone.update.fails === 'restart') return;
    localStorage.setItem(INSTALLED_KEY, phone.update.id);
    window.location.reload();
    // Only a failed restart may end this promise. This one lasts until the page is gone.
    await new Promise(() => {});
  },
};
