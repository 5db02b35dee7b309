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

/** In milliseconds. With these timeouts and those of `codeUpdate`, the tabs show within ten seconds, whatever hangs. */
const FIRST_STEP_TIMEOUT = 3000;
const SESSION_TIMEOUT = 2000;

export type BootSteps = {
  /** Resolves when the splash picture and the banners have loaded or failed. */
  picturesLoaded: Promise<unknown>;
  /** Resolves when the user postpones an optional update; never for a forced one. */
  askForUpdate: (prompt: Exclude<UpdatePrompt, 'none'>) => Promise<void>;
  /** Shows the bar of the update's download; 0 hides it. */
  showProgress: (percent: number) => void;
  /** Asks for the permission to show notifications; without it there is no token. */
  getFcmToken: () => Promise<string | null>;
  /** Asks on iPhones whether the app may track the user. */
  requestInitPermissions: () => Promise<unknown>;
  /** Continues the stored session; resolves to false if there is none. */
  signWithBootUp: (pushToken: Promise<string | null>) => Promise<boolean>;
  loadSession: () => Promise<unknown>;
};

/** Asks for the permissions. The start does not wait for the user's answers. */
function askForPermissions({ getFcmToken, requestInitPermissions }: BootSteps) {
  const pushToken = getFcmToken().catch(() => null);
  // One after the other: the system drops a second question while the first is open.
  pushToken.then(requestInitPermissions).catch(() => {});
  return pushToken;
}

/** Takes the app from its start to the tabs. */
export async function boot(steps: BootSteps) {
  const hideLaunchScreen = () => void launchScreen.hide().catch(() => {});
  /** Set by the last step of the start, which asks for the permissions and enters the session. */
  let pushToken: Promise<string | null> | undefined;
  const enterSession = async () => {
    if (pushToken && (await steps.signWithBootUp(pushToken))) await steps.loadSession();
  };
  const moveSession = async () => {
    await moveLegacySession();
    // Does nothing if the last step is still to come. A slow move, or one repeated after an outage, may end after it: then
    // that step has found no session, and this call enters it, with the tabs already open.
    await enterSession();
  };
  const [versions, newCode] = await Promise.all([
    withTimeout(kavrinApi.driver.getVersions, FIRST_STEP_TIMEOUT, undefined),
    withTimeout(update.check, FIRST_STEP_TIMEOUT, null),
    withTimeout(() => retryUntilAnswered(moveSession, () => true), FIRST_STEP_TIMEOUT, undefined),
    withTimeout(() => steps.picturesLoaded, FIRST_STEP_TIMEOUT, undefined).then(hideLaunchScreen),
  ]);
  const prompt = promptFor(versions);
  if (prompt !== 'none') await steps.askForUpdate(prompt);
  if (newCode) await applyCodeUpdate(newCode, steps.showProgress);

  // The message that has opened the app. Read only now, since a restart for new code would lose it.
  push.launchMessage().then(
    (message) => openDeepLink(message?.data.url),
    () => {},
  );
  pushToken = askForPermissions(steps);
  await withTimeout(enterSession, SESSION_TIMEOUT, undefined);
}
