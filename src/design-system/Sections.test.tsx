import { useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { queryClient } from '@/api/queryClient';
import { withQueryClient } from '../../test/withQueryClient';
import { KVText } from './KVText';
import { Sections } from './Sections';

type Car = { model?: { name: string } };
let reply: Car = {};
const carQuery = { queryKey: ['car'], queryFn: async () => reply };
/** Crashes when the reply has no model. */
const CarName = () => {
  const { data } = useQuery(carQuery);
  return <KVText>{data ? (data as Required<Car>).model.name : '…'}</KVText>;
};

const draw = () =>
  render(
    <Sections>
      <CarName />
      <KVText>다른 것</KVText>
    </Sections>,
    withQueryClient,
  );

beforeEach(() => {
  queryClient.clear();
  reply = {};
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('a section that crashes leaves the others alone, and "다시 시도" loads its data again', async () => {
  draw();
  await screen.findByText('다시 시도');
  expect(screen.getByText('다른 것')).toBeTruthy();

  // The new reply has no model either.
  await act(async () => fireEvent.press(screen.getByText('다시 시도')));
  await screen.findByText('다시 시도');

  reply = { model: { name: '아반떼' } };
  await act(async () => fireEvent.press(screen.getByText('다시 시도')));
  expect(await screen.findByText('아반떼')).toBeTruthy();
});

test('a crashed section comes back as soon as new data arrive', async () => {
  draw();
  await screen.findByText('다시 시도');
  act(() => void queryClient.setQueryData(carQuery.queryKey, { model: { name: '아반떼' } }));
  expect(await screen.findByText('아반떼')).toBeTruthy();
});
