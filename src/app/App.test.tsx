import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Appearance, Dimensions, Linking, StatusBar } from 'react-native';
import { KVStyles } from '@/design-system/scaling';
import { updateBootState } from '@/gates/links/deeplink';
import { links } from '@/platform/links';
import { trackers } from '@/platform/trackers';
import { world } from '../../test/world';
import { App } from './App';

test('an app that Android opens again in the same process shows the splash and then opens the new link', async () => {
  // The state that the first start has left in the process: the tabs were shown, and the link was read.
  updateBootState();
  await links.launchLink();

  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('kavrin://carManage');
  const reportScreen = jest.spyOn(trackers.usage, 'screenView');
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle');
  await world.enter({ as: 'minjun' });
  render(<App />);
  // The new window's status bar begins with white text, which cannot be read on the white pages.
  expect(setBarStyle).toHaveBeenCalledWith('dark-content', true);
  fireEvent(screen.UNSAFE_getByProps({ img: 'main-splash' }), 'loadEnd');
  expect(await screen.findByRole('tab', { name: '내차관리', selected: true })).toBeVisible();
  // The link changes the navigator's state twice, but is one view.
  await waitFor(() => expect(reportScreen.mock.calls.flat()).toEqual(['NewCarTab', 'CarManageTab']));
});

test('an app that has run in the background takes the sizes of the window in which it opens', async () => {
  const unfolded = { width: 700, height: 800, scale: 2, fontScale: 1 };
  Dimensions.set({ window: unfolded, screen: unfolded });
  // Holds back the start's timers: they would go on after the end of the test.
  jest.useFakeTimers();
  render(<App />);
  await waitFor(() => expect(KVStyles()).toMatchObject({ windowWidth: 700, windowHeight: 800 }));
});

test('a film that an iPhone shows sideways does not change the sizes of the app', async () => {
  const { windowWidth, windowHeight } = KVStyles();
  jest.useFakeTimers();
  render(<App />);
  const sideways = { width: 844, height: 390, scale: 3, fontScale: 1 };
  act(() => Dimensions.set({ window: sideways, screen: sideways }));
  expect(KVStyles()).toMatchObject({ windowWidth, windowHeight });
});

test('after an error around the screens, the app offers to try again', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const getColorScheme = jest.spyOn(Appearance, 'getColorScheme').mockImplementation(() => {
    throw new Error('around the screens');
  });
  render(<App />);
  getColorScheme.mockClear();
  fireEvent.press(screen.getByText('다시 시도'));
  expect(getColorScheme).toHaveBeenCalled();
});
