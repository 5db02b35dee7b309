import { kavrinApi } from '@/api/kavrinApi';
import { atLast } from '@/api/recovery';
import { limit } from '@/core/limit';
import { openDeepLink } from '@/gates/links/deeplink';
import { launchScreen } from '@/platform/launchScreen';
import { push } from '@/platform/push';
import { update } from '@/platform/update';
import { applyCodeUpdate } from './codeUpdate';
import { moveLegacySession } from './legacySession';
import { promptFor, type UpdatePrompt } from './versionGate';

/** Milliseconds. With those of `codeUpdate` they let the tabs stand within ten seconds, whatever hangs or fails. */
const FIRST_LIMIT = 3000;
const SESSION_LIMIT = 2000;

export type BootSteps = {
  /** The splash picture and the home's banners have arrived or failed. */
  ready: Promise<unknown>;
  /** Resolves when the person puts an optional update off; a forced one never lets go. */
  askForUpdate: (prompt: Exclude<UpdatePrompt, 'none'>) => Promise<void>;
  showProgress: (percent: number) => void;
  getFcmToken: () => Promise<string | null>;
  requestInitPermissions: () => Promise<unknown>;
  signWithBootUp: (pushToken: Promise<string | null>) => Promise<boolean>;
  loadSession: () => Promise<unknown>;
};

/** The system's questions take as long as the person wants: the start goes on meanwhile. */
function askDevice({ getFcmToken, requestInitPermissions }: BootSteps) {
  const pushToken = getFcmToken().catch(() => null);
  // One after the other: the system shows one question at a time and drops a second.
  pushToken.then(requestInitPermissions).catch(() => {});
  return pushToken;
}

/** Brings the app from its start to the moment in which the tabs may stand. */
export async function boot(steps: BootSteps) {
  const showSplash = () => void launchScreen.hide().catch(() => {});
  let enterSession = async () => {};
  // After a slow or a failed exchange the tabs stand already: the session is taken up all the same.
  const moveSession = async () => {
    await moveLegacySession();
    await enterSession();
  };
  const [versions, newCode] = await Promise.all([
    limit(kavrinApi.driver.getVersions, FIRST_LIMIT, undefined),
    limit(update.check, FIRST_LIMIT, null),
    limit(() => atLast(moveSession, () => true), FIRST_LIMIT, undefined),
    limit(() => steps.ready, FIRST_LIMIT, undefined).then(showSplash),
  ]);
  const prompt = promptFor(versions);
  if (prompt !== 'none') await steps.askForUpdate(prompt);
  if (newCode) await applyCodeUpdate(newCode, steps.showProgress);

  // Read only now, since a restart would lose it. Its link waits for the tabs.
  push.launchMessage().then(
    (message) => openDeepLink(message?.data.url),
    () => {},
  );
  const pushToken = askDevice(steps);
  enterSession = async () => {
    if (await steps.signWithBootUp(pushToken)) await steps.loadSession();
  };
  await limit(enterSession, SESSION_LIMIT, undefined);
}
