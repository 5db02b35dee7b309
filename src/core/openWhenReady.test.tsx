import { act } from '@testing-library/react-native';
import { createDeferred } from '../../test/createDeferred';
import { createScreenOpener, screenWith } from '../../test/createScreenOpener';
import { state, USER_ACCESS_TOKEN } from './atoms';
import { push } from './navigation';
import { NEEDS_LOADING_INDICATOR, openWhenReady, recordOverlayOpening, recordTap } from './openWhenReady';

const open = createScreenOpener({ GNBMyCarList: screenWith(() => null) }, { as: 'minjun' });
beforeEach(() => open('GNBMyCarList'));

test.each<[string, boolean, () => unknown]>([
  ['waits', true, () => {}],
  ['has opened something else', false, () => push('GNBUserProfile')],
  ['has opened a sheet', false, () => [recordTap(), recordOverlayOpening()]],
  ['is shown a sheet that comes by itself', true, recordOverlayOpening],
  ['has signed out', false, () => state.set(USER_ACCESS_TOKEN, '')],
  ['has tapped something else', false, () => openWhenReady(async () => {})],
])('when the user %s, the screen of the first tap still opens after its wait: %s', async (_, expected, doSomething) => {
  const { promise: answer, resolve } = createDeferred();
  const opening = openWhenReady(async (isWanted) => {
    await answer;
    return isWanted();
  });
  await act(async () => doSomething());
  resolve();
  expect((await opening) ?? false).toBe(expected);
});

test('a long wait after a tap is shown, a short one is not', async () => {
  const { promise: answer, resolve } = createDeferred();
  const opening = openWhenReady(() => answer);
  expect(state.get(NEEDS_LOADING_INDICATOR)).toBe(false);
  await new Promise((done) => setTimeout(done, 450));
  expect(state.get(NEEDS_LOADING_INDICATOR)).toBe(true);
  resolve();
  await opening;
  expect(state.get(NEEDS_LOADING_INDICATOR)).toBe(false);
});
