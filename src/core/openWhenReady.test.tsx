import { act } from '@testing-library/react-native';
import { createDeferred } from '../../test/createDeferred';
import { createScreenOpener, screenWith } from '../../test/createScreenOpener';
import { state, USER_ACCESS_TOKEN } from './atoms';
import { goBack, push } from './navigation';
import {
  NEEDS_LOADING_INDICATOR,
  openWhenReady,
  recordOverlayOpening,
  recordTap,
  SHOW_INDICATOR_AFTER,
} from './openWhenReady';

const open = createScreenOpener({ GNBMyCarList: screenWith(() => null) }, { as: 'minjun' });
beforeEach(() => open('GNBMyCarList'));

test.each<[string, boolean, () => unknown]>([
  ['waits', true, () => {}],
  ['opens another screen', false, () => push('GNBUserProfile')],
  ['opens a sheet', false, () => [recordTap(), recordOverlayOpening()]],
  ['sees a sheet that opens by itself', true, recordOverlayOpening],
  ['signs out', false, () => state.set(USER_ACCESS_TOKEN, '')],
  ['taps something else', false, () => openWhenReady(async () => {})],
])('if the user %s while a tap waits for the server, its screen still opens: %s', async (_, expected, doSomething) => {
  const { promise: reply, resolve } = createDeferred();
  const opening = openWhenReady(async (isWanted) => {
    await reply;
    return isWanted();
  });
  await act(async () => doSomething());
  resolve();
  // A later tap ends this wait without a result.
  expect((await opening) ?? false).toBe(expected);
});

test('a loading indicator is needed only when the answer to a tap takes long', async () => {
  const { promise: reply, resolve } = createDeferred();
  const opening = openWhenReady(() => reply);
  expect(state.get(NEEDS_LOADING_INDICATOR)).toBe(false);
  // The tapped button would show its own indicator first. If there is none, this one is needed 100 milliseconds later.
  await new Promise((resolveWait) => setTimeout(resolveWait, SHOW_INDICATOR_AFTER + 150));
  expect(state.get(NEEDS_LOADING_INDICATOR)).toBe(true);
  resolve();
  await opening;
  expect(state.get(NEEDS_LOADING_INDICATOR)).toBe(false);
});

test('where a tap no longer opens anything, no loading indicator waits for its answer', async () => {
  const { promise: reply, resolve } = createDeferred();
  const opening = openWhenReady(() => reply);
  await new Promise((resolveWait) => setTimeout(resolveWait, SHOW_INDICATOR_AFTER + 150));
  await act(async () => push('GNBUserProfile'));
  expect(state.get(NEEDS_LOADING_INDICATOR)).toBe(false);
  // Back at the place of the tap, its screen would still open.
  await act(async () => goBack());
  expect(state.get(NEEDS_LOADING_INDICATOR)).toBe(true);
  recordTap();
  recordOverlayOpening();
  expect(state.get(NEEDS_LOADING_INDICATOR)).toBe(false);
  resolve();
  await opening;
});
