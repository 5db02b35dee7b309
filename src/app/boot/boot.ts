import { kavrinApi } from '@/api/kavrinApi';
import { retryUntilAnswered } from '@/api/recovery';
import { withTimeout } from '@/core/withTimeout';
import { openMessageLink } from '@/gates/links/deeplink';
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

/** Loads what decides on an update, and waits for the first pictures. Installs an update before the start goes on. */
async function takeFirstSteps({ picturesLoaded, askForUpdate, showProgress }: BootSteps) {
  const hideLaunchScreen = () => void launchScreen.hide().catch(() => {});
  const [versions, newCode] = await Promise.all([
    withTimeout(kavrinApi.driver.getVersions, FIRST_STEP_TIMEOUT, undefined),
    withTimeout(update.check, FIRST_STEP_TIMEOUT, null),
    withTimeout(() => picturesLoaded, FIRST_STEP_TIMEOUT, undefined).then(hideLaunchScreen),
  ]);
  const prompt = promptFor(versions);
  if (prompt !== 'none') await askForUpdate(prompt);
  if (newCode) await applyCodeUpdate(newCode, showProgress);
}

/** Takes the app from its start to the tabs. The user's data load meanwhile: only what the user sees has an order. */
export async function boot(steps: BootSteps) {
  const firstSteps = takeFirstSteps(steps);
  const pushToken = firstSteps.then(() => askForPermissions(steps));
  const enterSession = async () => {
    if (await steps.signWithBootUp(pushToken)) await steps.loadSession();
  };
  const moveSession = async () => {
    if (await moveLegacySession()) await enterSession();
  };
  const session = Promise.all([enterSession(), retryUntilAnswered(moveSession, () => true)]);
  await firstSteps;

  // The message that has opened the app. Read only now, since a restart for new code would lose it.
  push.launchMessage().then(
    (message) => openMessageLink(message?.data.url),
    () => {},
  );
  await withTimeout(() => session, SESSION_TIMEOUT, undefined);
}
