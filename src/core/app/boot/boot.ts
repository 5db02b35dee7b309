import { kavrinApi } from '@/api/kavrinApi';
import { openDeepLink } from '@/gates/links/deeplink';
import { launchScreen } from '@/platform/launchScreen';
import { push } from '@/platform/push';
import { applyCodeUpdate } from './codeUpdate';
import { moveLegacySession } from './legacySession';
import { limit } from './limit';
import { promptFor, type UpdatePrompt } from './versionGate';

/** Milliseconds. Together they let the tabs stand within ten seconds, whatever hangs or fails. */
const READY_LIMIT = 2500;
const GATE_LIMIT = 2500;
const SESSION_LIMIT = 4500;
const DEVICE_LIMIT = 1500;

export type BootSteps = {
  /** The splash picture and the home's banners have arrived or failed. */
  ready: Promise<unknown>;
  /** Resolves when the person puts an optional update off; a forced one never lets go. */
  askForUpdate: (prompt: Exclude<UpdatePrompt, 'none'>) => Promise<void>;
  showProgress: (percent: number) => void;
  getFcmToken: () => Promise<string | null>;
  requestInitPermissions: () => Promise<unknown>;
  signWithBootUp: (pushToken?: string) => Promise<boolean>;
  loadSession: () => Promise<unknown>;
};

async function deviceState({ getFcmToken, requestInitPermissions }: BootSteps) {
  // One after the other: the system shows one question at a time and drops a second.
  const token = getFcmToken();
  token
    .catch(() => {})
    .then(requestInitPermissions)
    .catch(() => {});
  return Promise.all([limit(() => token, DEVICE_LIMIT, null), limit(push.launchMessage, DEVICE_LIMIT, null)]);
}

async function enterSession(steps: BootSteps, isWanted: () => boolean) {
  await applyCodeUpdate(steps.showProgress, isWanted).catch(() => {});
  steps.showProgress(0);
  const [pushToken, message] = await deviceState(steps);
  // Held until the tabs stand.
  await openDeepLink(message?.data.url);
  if (await steps.signWithBootUp(pushToken ?? undefined)) await steps.loadSession();
}

/** Brings the app from its start to the moment in which the tabs may stand. */
export async function boot(steps: BootSteps) {
  await limit(() => steps.ready, READY_LIMIT, undefined);
  await launchScreen.hide().catch(() => {});
  const [versions] = await Promise.all([
    limit(kavrinApi.driver.getVersions, GATE_LIMIT, undefined),
    limit(moveLegacySession, GATE_LIMIT, undefined),
  ]);
  const prompt = promptFor(versions);
  if (prompt !== 'none') await steps.askForUpdate(prompt);
  let isWaiting = true;
  await limit(() => enterSession(steps, () => isWaiting), SESSION_LIMIT, undefined);
  isWaiting = false;
}
