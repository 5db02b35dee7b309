import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { updateBootState } from '@/gates/links/deeplink';
import { links } from '@/platform/links';
import { world } from '../../test/world';
import { App } from './App';

test('opened again in a process that lives on, the app starts anew and follows the link it was opened with', async () => {
  updateBootState();
  await links.launchLink();

  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('kavrin://faq');
  await world.enter({ as: 'minjun' });
  render(<App />);
  fireEvent(screen.UNSAFE_getByProps({ img: 'main-splash' }), 'loadEnd');
  expect(await screen.findByRole('header', { name: '자주 묻는 질문' })).toBeVisible();
  expect(screen.getByText('내차관리', { includeHiddenElements: true })).toBeTruthy();
});
