import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, StatusBar } from 'react-native';
import { updateBootState } from '@/gates/links/deeplink';
import { links } from '@/platform/links';
import { world } from '../../test/world';
import { App } from './App';

test('when Android opens the app again in the same process, it starts anew and follows its new link', async () => {
  // What the first start has left in the process: the tabs were shown, and the link was read.
  updateBootState();
  await links.launchLink();

  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('kavrin://faq');
  const bar = jest.spyOn(StatusBar, 'setBarStyle');
  await world.enter({ as: 'minjun' });
  render(<App />);
  // The new window begins with light content, which the white pages would hide.
  expect(bar).toHaveBeenCalledWith('dark-content', true);
  fireEvent(screen.UNSAFE_getByProps({ img: 'main-splash' }), 'loadEnd');
  expect(await screen.findByRole('header', { name: '자주 묻는 질문' })).toBeVisible();
  expect(screen.getByText('내차관리', { includeHiddenElements: true })).toBeTruthy();
});
