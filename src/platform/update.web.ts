import { phone } from './simulatedPhone';
import type { Update } from './update.types';

const INSTALLED = 'installedUpdate';
const STEPS = 10;

/** Plays the script of a test: browsers get no packages. */
export const update: Update = {
  async check() {
    const script = phone.update;
    if (script?.fails === 'check') throw new Error('The update service does not answer');
    if (!script || (!script.alwaysPending && localStorage.getItem(INSTALLED) === script.id)) return null;
    return { id: script.id };
  },
  async download(_found, onProgress) {
    for (let step = 1; step <= STEPS; step += 1) {
      await new Promise((done) => setTimeout(done, (phone.update?.takes ?? 1_000) / STEPS));
      if (phone.update?.fails === 'download' && step > STEPS / 2) throw new Error('The download broke off');
      onProgress(step, STEPS);
    }
  },
  async restart() {
    if (!phone.update || phone.update.fails === 'restart') return;
    localStorage.setItem(INSTALLED, phone.update.id);
    window.location.reload();
    await new Promise(() => {});
  },
};
