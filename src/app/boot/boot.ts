import { kavrinApi } from '@/api/kavrinApi';
import { retryUntilAnswered } from '@/api/recovery';
import { withTimeout } from '@/core/withTimeout';
import { openDeepLink } from '@/gates/links/deeplink';
import { launchScreen } from '@/platform/launchScreen';
import { push } from '@/platform/push';
import { update } from '@/platform/update';
import { applyCodeUpdate } from './codeUpdate';
import { moveLegacySession } from './legacySession';
import { promptFor, type UpdatePrompt } from './versionGate';

/** In milliseconds. With these limits and those of `codeUpdate`, the tabs show within ten seconds, whatever hangs. */
const FIRST_LIMIT = 3000;
const SESSION_LIMIT = 2000;

export type BootSteps = {
  /** Resolves when the splash picture and the home's banners have loaded or failed. */
  ready: Promise<unknown>;
  /** Resolves when the user puts an optional update off; never for a forced one. */
  askForUpdate: (prompt: Exclude<UpdatePrompt, 'none'>) => Promise<void>;
  showProgress: (percent: number) => void;
  getFcmToken: () => Promise<string | null>;
  requestInitPermissions: () => Promise<unknown>;
  signWithBootUp: (pushToken: Promise<string | null>) => Promise<boolean>;
  loadSession: () => Promise<unknown>;
};

/** The system's questions may take long: the start goes on meanwhile. */
function askDevice({ getFcmToken, requestInitPermissions }: BootSteps) {
  const pushToken = getFcmToken().catch(() => null);
  // One after the other: the system drops a second question while the first is open.
  pushToken.then(requestInitPermissions).catch(() => {});
  return pushToken;
}

/** Takes the app from its start to the tabs. */
export async function boot(steps: BootSteps) {
  const hideLaunchScreen = () => void launchScreen.hide().catch(() => {});
  /** Set below. Until then there is nothing to do: the start comes to the session by itself. */
  let enterSession = async () => {};
  // May end after the start, when it is slow or repeated after an outage: the user is then signed in on the tabs.
  const moveSession = async () => {
    await moveLegacySession();
    await enterSession();
  };
  const [versions, newCode] = await Promise.all([
    withTimeout(kavrinApi.driver.getVersions, FIRST_LIMIT, undefined),
    withTimeout(update.check, FIRST_LIMIT, null),
    withTimeout(() => retryUntilAnswered(moveSession, () => true), FIRST_LIMIT, undefined),
    withTimeout(() => steps.ready, FIRST_LIMIT, undefined).then(hideLaunchScreen),
  ]);
  const prompt = promptFor(versions);
  if (prompt !== 'none') await steps.askForUpdate(prompt);
  if (newCode) await applyCodeUpdate(newCode, steps.showProgress);

  // Not read before: a restart for new code would lose the message. Its link waits for the tabs.
  push.launchMessage().then(
    (message) => openDeepLink(message?.data.url),
    () => {},
  );
  const pushToken = askDevice(steps);
  enterSession = async () => {
    if (await steps.signWithBootUp(pushToken)) await steps.loadSession();
  };
  await withTimeout(enterSession, SESSION_LIMIT, undefined);
}
