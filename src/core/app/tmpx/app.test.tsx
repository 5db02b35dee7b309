import { renderAsync, screen } from '@testing-library/react-native';
import { world } from '../../../../test/world';
import { App } from '../App';

test('tabs', async () => {
  await world.enter({ as: 'minjun' });
  await renderAsync(<App />);
  expect((await screen.findAllByText('대리호출')).length).toBeGreaterThan(0);
  console.log((await world.calls()).map((c) => `${c.status} ${c.method} ${c.path}`).join('\n'));
});
