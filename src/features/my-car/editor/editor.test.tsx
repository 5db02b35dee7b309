import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { kavrinApi } from '@/api/kavrinApi';
import { reloadMyCars } from '@/api/queries/myCars';
import type { CarRegistParam } from '@/api/rest/driver.types';
import { navigator, push } from '@/core/navigation';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { myCarScreens } from '../screens';

const open = createScreenOpener(myCarScreens, { as: 'minjun' });
const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const sentUpdates = async () =>
  (await world.calls()).filter(({ method }) => method === 'PATCH').map(({ path, body }) => [path, body]);

/** A car of which the registry did not know everything. */
const REGISTRY_CAR = {
  status: 'OWN',
  vehicleNumber: '34나5678',
  owner: '김민준',
  makerId: 5,
  makerName: '현대',
  modelId: 506,
  modelName: '투싼 (NX4)',
  gradeId: 50603,
  gradeName: '2.0 디젤 프리미엄',
};

async function openRegistryCar(details: Partial<CarRegistParam>) {
  await world.signIn();
  await kavrinApi.driver.registMyCar({ ...REGISTRY_CAR, ...details } as CarRegistParam);
  // A new car becomes the main one, which comes first.
  const [car] = await reloadMyCars();
  await open('GNBMyCarInfo', { selectedCar: car });
}

test('a nickname that is being typed stays with its car when another car becomes the main one', async () => {
  await open('GNBMyCarInfo');
  const name = await screen.findByLabelText('차량 별명');
  fireEvent.changeText(name, '주말에만');
  await act(async () => {
    await kavrinApi.driver.updateMyCar(2002, { isMainCar: 'true' });
    await reloadMyCars();
  });
  await press('저장');
  await waitFor(async () =>
    expect((await sentUpdates()).at(-1)).toEqual(['/api/driver/vehicles/2001', { nickname: '주말에만' }]),
  );
});

test('text that is typed while the car is being saved is not lost', async () => {
  await open('GNBMyCarInfo');
  const name = await screen.findByLabelText('차량 별명');
  fireEvent.changeText(name, '주말에만');
  await world.next({ path: '/api/driver/vehicles/:id', method: 'PATCH', hang: true });
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '저장' })));
  fireEvent.changeText(name, ' ');
  await act(() => world.release());
  await waitForQueries();
  await press('저장');
  await waitFor(async () =>
    // Spaces are no name, and the server would ignore an empty one.
    expect((await sentUpdates()).map(([, body]) => body)).toMatchObject([
      { nickname: '주말에만' },
      { nickname: '내 차 이름을 지어주세요' },
    ]),
  );
  await waitFor(() => expect(screen.queryByLabelText('차량 별명')).not.toBeOnTheScreen());
});

test('a user who leaves during a save and then changes something else keeps both changes', async () => {
  await open('GNBMyCarInfo');
  fireEvent.changeText(await screen.findByLabelText('차량 별명'), '주말에만');
  await world.next({ path: '/api/driver/vehicles/:id', method: 'PATCH', hang: true });
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '저장' })));
  await act(async () => navigator.goBack());
  await act(async () => push('GNBMyCarInfo'));
  await press('이미지편집');
  await press('기본 프로필로 변경하기');
  expect(await screen.findByRole('button', { name: '저장' })).toBeDisabled();
  await act(() => world.release());
  await waitFor(() => expect(screen.getByRole('button', { name: '저장' })).toBeEnabled());
  await press('저장');
  await waitFor(async () => expect(await sentUpdates()).toHaveLength(2));
  expect((await sentUpdates()).map(([, body]) => body)).toEqual([
    { nickname: '주말에만' },
    { previewImagePath: expect.any(String) },
  ]);
});

test('saving one field keeps what another phone has changed in the others', async () => {
  await open('GNBMyCarInfo');
  fireEvent.changeText(await screen.findByLabelText('차량 별명'), '주말에만');
  await kavrinApi.driver.updateMyCar(2001, { carColor: '빨강' });
  await press('저장');
  await waitForQueries();
  expect(await reloadMyCars()).toContainEqual(expect.objectContaining({ nickname: '주말에만', carColor: '빨강' }));
});

test('a new picture cannot be saved while a new brand still lacks its model', async () => {
  await world.signIn('minjun');
  // The brand of a car from the registry cannot be changed.
  const manualCar = (await reloadMyCars()).find(({ status }) => status === 'MANUAL');
  await open('GNBMyCarInfo', { selectedCar: manualCar });
  await press('이미지편집');
  await press('기본 프로필로 변경하기');
  await waitFor(() => expect(screen.getByRole('button', { name: '저장' })).toBeEnabled());
  await press(/^브랜드/);
  fireEvent.press(await screen.findByText('기아'));
  expect(screen.getByRole('button', { name: '저장' })).toBeDisabled();
});

test('a value that the registry lacked can be typed, and corrected until it is saved', async () => {
  await openRegistryCar({ carColor: '' });
  const typeColour = async (row: string, text: string) => {
    // The last sheet must have slid away.
    await screen.findByRole('button', { name: row });
    await press(row);
    fireEvent.changeText(screen.getByLabelText('차량 색상'), text);
  };
  await typeColour('차량색상 직접 입력하기', ' ');
  expect(screen.getByRole('button', { name: '등록하기' })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('차량 색상'), '힌색');
  await press('등록하기');
  await typeColour('차량색상 힌색', '흰색 ');
  await press('등록하기');
  await screen.findByRole('button', { name: '차량색상 흰색' });
  await press('저장');
  await waitFor(async () => expect((await sentUpdates()).at(-1)?.[1]).toMatchObject({ carColor: '흰색' }));
  // The registry's plate is not the user's to change.
  expect((await sentUpdates()).at(-1)?.[1]).not.toHaveProperty('vehicleNumber');
});

test('a car of which the registry has neither ids nor a grade can be renamed', async () => {
  await openRegistryCar({ makerId: 0, modelId: 0, gradeId: 0, gradeName: '' });
  fireEvent.changeText(screen.getByLabelText('차량 별명'), '주말에만');
  await press('저장');
  await waitFor(async () => expect((await sentUpdates()).at(-1)?.[1]).toEqual({ nickname: '주말에만' }));
});

test('the fuel economy of an electric car is one per kWh', async () => {
  await openRegistryCar({ fuelType: 'ELECTRICITY', officialFuelEconomy: '' });
  await press('공인연비 직접 입력하기');
  fireEvent.changeText(screen.getByLabelText('공인연비'), '5.1');
  await press('등록하기');
  expect(await screen.findByRole('button', { name: '공인연비 5.1km/kWh' })).toBeTruthy();
});

test.each([
  ['14.5', true],
  ['1..2', false],
  ['.', false],
])('the fuel economy %s can be applied: %s', async (text, canBeApplied) => {
  await openRegistryCar({ officialFuelEconomy: '' });
  await press('공인연비 직접 입력하기');
  fireEvent.changeText(screen.getByLabelText('공인연비'), text);
  expect(screen.queryAllByRole('button', { name: '등록하기', disabled: false })).toHaveLength(canBeApplied ? 1 : 0);
});

test('a value that the registry knew cannot be changed', async () => {
  await openRegistryCar({});
  expect(screen.getByText(REGISTRY_CAR.owner)).toBeTruthy();
  expect(screen.queryByRole('button', { name: /^소유주/ })).toBeNull();
});

test('the calendar of the registration day opens in the model year, and only a chosen day is applied', async () => {
  await openRegistryCar({ modelYear: '2016' });
  await press('차량 등록일 직접 입력하기');
  expect(screen.getByText('2016년 01월')).toBeTruthy();
  expect(screen.getByRole('button', { name: '적용하기' })).toBeDisabled();
  await press(/^1월 15일/);
  await press('적용하기');
  expect(await screen.findByRole('button', { name: '차량 등록일 16년 1월 15일' })).toBeTruthy();
  await press('저장');
  const firstRegistedDate = new Date(2016, 0, 15).toISOString();
  await waitFor(async () => expect((await sentUpdates()).at(-1)?.[1]).toEqual({ firstRegistedDate }));
});
