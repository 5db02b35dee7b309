import { useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { queryClient } from '@/api/queryClient';
import { cached } from '../../test/cached';
import { KVText } from './KVText';
import { Sections } from './Sections';

type Car = { model?: { name: string } };
let answer: Car = {};
const car = { queryKey: ['car'], queryFn: async () => answer };
const Car = () => {
  const { data } = useQuery(car);
  return <KVText>{data ? (data as Required<Car>).model.name : '…'}</KVText>;
};

const draw = (...shown: string[]) =>
  render(
    <Sections>
      <Car />
      <KVText>{shown}</KVText>
    </Sections>,
    cached,
  );

beforeEach(() => {
  queryClient.clear();
  answer = {};
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('a section that cannot be drawn fails alone, and another try asks for its data again', async () => {
  draw('다른 것');
  await screen.findByText('다시 시도');
  expect(screen.getByText('다른 것')).toBeTruthy();

  await act(async () => fireEvent.press(screen.getByText('다시 시도')));
  await screen.findByText('다시 시도');

  answer = { model: { name: '아반떼' } };
  await act(async () => fireEvent.press(screen.getByText('다시 시도')));
  expect(await screen.findByText('아반떼')).toBeTruthy();
});

test('a failed section is drawn again as soon as new data arrive', async () => {
  draw();
  await screen.findByText('다시 시도');
  act(() => void queryClient.setQueryData(car.queryKey, { model: { name: '아반떼' } }));
  expect(await screen.findByText('아반떼')).toBeTruthy();
});
