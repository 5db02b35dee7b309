import { act } from '@testing-library/react-native';
import { drawing, opener } from '../../test/open';
import { pending } from '../../test/pending';
import { state, USER_ACCESS_TOKEN } from './atoms';
import { push } from './navigation';
import { IS_WISH_UNSEEN, noteTap, noteWindow, wish } from './wish';

const open = opener({ GNBMyCarList: drawing(() => null) }, { as: 'minjun' });
beforeEach(() => open('GNBMyCarList'));

test.each<[string, () => unknown, boolean]>([
  ['waits', () => {}, true],
  ['has opened something else', () => push('GNBUserProfile'), false],
  ['has opened a sheet', () => [noteTap(), noteWindow()], false],
  ['is shown a sheet that comes by itself', noteWindow, true],
  ['has signed out', () => state.set(USER_ACCESS_TOKEN, ''), false],
  ['has tapped something else', () => wish(async () => {}), false],
])('what a tap waits for opens when the user %s: %#', async (_, doSomething, expected) => {
  const { promise: answer, resolve } = pending();
  const opening = wish(async (isWanted) => {
    await answer;
    return isWanted();
  });
  await act(async () => doSomething());
  resolve();
  expect((await opening) ?? false).toBe(expected);
});

test('a long wait shows, a short one does not', async () => {
  const { promise: answer, resolve } = pending();
  const opening = wish(() => answer);
  expect(state.get(IS_WISH_UNSEEN)).toBe(false);
  await new Promise((done) => setTimeout(done, 450));
  expect(state.get(IS_WISH_UNSEEN)).toBe(true);
  resolve();
  await opening;
  expect(state.get(IS_WISH_UNSEEN)).toBe(false);
});
