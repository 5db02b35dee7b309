import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { kavrinApi } from '@/api/kavrinApi';
import { reloadMyCars } from '@/api/queries/myCars';
import { opener } from '../../../../test/open';
import { world } from '../../../../test/world';
import { myCarScreens } from '../screens';

const open = opener(myCarScreens, { as: 'minjun' });
const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const saves = async () =>
  (await world.calls()).filter(({ method }) => method === 'PATCH').map(({ path, body }) => [path, body]);

test('what was typed stays with its car when another one becomes the main car', async () => {
  await open('GNBMyCarInfo');
  const name = await screen.findByLabelText('차량 별명');
  fireEvent.changeText(name, '주말에만');
  await act(async () => {
    await kavrinApi.driver.updateMyCar(2002, { isMainCar: 'true' });
    await reloadMyCars();
  });
  await press('저장');
  await waitFor(async () =>
    expect((await saves()).at(-1)).toEqual([
      '/api/driver/vehicles/2001',
      expect.objectContaining({ nickname: '주말에만', makerName: '현대' }),
    ]),
  );
});

test('a new picture does not take a brand along whose model is still to be chosen', async () => {
  await world.signIn('minjun');
  const [, other] = await reloadMyCars();
  await open('GNBMyCarInfo', { selectedCar: other });
  await press('이미지편집');
  await press('기본 프로필로 변경하기');
  await waitFor(() => expect(screen.getByRole('button', { name: '저장' })).toBeEnabled());
  await press(/^쉐보레$/);
  fireEvent.press(await screen.findByText('기아'));
  expect(screen.getByRole('button', { name: '저장' })).toBeDisabled();
});
