import { act, fireEvent, renderAsync, screen } from '@testing-library/react-native';
import { cached } from '../../../../test/cached';
import { world } from '../../../../test/world';
import { VehicleInfoPanel } from './VehicleInfoPanel';

test('an owner whose car is late or cannot be had is not asked to register one', async () => {
  await world.signIn();
  await world.next({ path: '/api/driver/vehicles', hang: true, status: 400 });
  await renderAsync(<VehicleInfoPanel />, cached);
  expect(screen.getByLabelText('불러오는 중')).toBeTruthy();
  await act(() => world.release());
  const retry = await screen.findByText('다시 시도');
  await act(async () => fireEvent.press(retry));
  expect(await screen.findByText('123가4567')).toBeTruthy();
});
