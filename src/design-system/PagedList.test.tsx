import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';
import { KVText } from './KVText';
import { TurningSpinner } from './Loading';
import { PagedList } from './PagedList';

const noop = () => {};
const draw = (isPlaceholderData: boolean, pages: Partial<ComponentProps<typeof PagedList<string>>['list']> = {}) => (
  <PagedList
    list={{
      rows: ['가', '나', '나', '다'],
      isPlaceholderData,
      isLoadingError: false,
      hasNextPage: false,
      isFetching: isPlaceholderData,
      isFetchingNextPage: false,
      isFetchNextPageError: false,
      fetchNextPage: noop,
      refetch: async () => {},
      ...pages,
    }}
    errorSubject="콘텐츠를"
    keyOf={(row) => row}
    renderRow={(row) => <KVText>{row}</KVText>}
    emptyContent={<KVText>없음</KVText>}
  />
);

test('rows stay while another order loads, and screen readers hear of the wait', () => {
  render(draw(true));
  screen.getByText('가');
  screen.getByText('불러오는 중');
  screen.rerender(draw(false));
  screen.getByText('가');
  expect(screen.queryByText('불러오는 중')).toBeNull();
});

test('a row that came with two pages is shown once', () => {
  render(draw(false));
  screen.getByText('나');
  screen.getByText('다');
});

test('a user who reaches the end while the list is loading again sees that more rows will come', () => {
  render(draw(false, { hasNextPage: true, isFetching: true }));
  expect(screen.UNSAFE_queryByType(TurningSpinner)).toBeNull();
  fireEvent(screen.getByText('다'), 'endReached');
  screen.UNSAFE_getByType(TurningSpinner);
});

test('the list goes on loading if a page comes before the wait for it has been drawn', async () => {
  const fetchNextPage = jest.fn();
  const drawPages = (...rows: string[]) => draw(false, { hasNextPage: true, rows, fetchNextPage });
  render(drawPages('가'));
  fireEvent(screen.getByText('가'), 'endReached');
  expect(fetchNextPage).toHaveBeenCalledTimes(1);
  screen.rerender(drawPages('가', '나'));
  expect(fetchNextPage).toHaveBeenCalledTimes(1);
  fireEvent(screen.getByText('나'), 'endReached');
  expect(fetchNextPage).toHaveBeenCalledTimes(2);
});

test('a list whose end is in sight asks for the next page by itself, but not while its first rows load nor after a failure', () => {
  const fetchNextPage = jest.fn();
  const drawPages = (pages = {}) => draw(false, { hasNextPage: true, rows: ['가'], fetchNextPage, ...pages });
  render(drawPages({ rows: undefined, isFetching: true }));
  const list = screen.UNSAFE_getByType(ScrollView);
  const measure = (contentHeight: number) => fireEvent(list, 'contentSizeChange', 390, contentHeight);
  fireEvent(list, 'layout', { nativeEvent: { layout: { width: 390, height: 800 } } });
  measure(800);
  screen.rerender(drawPages());
  measure(2000);
  expect(fetchNextPage).not.toHaveBeenCalled();
  const size = { width: 390, height: 800 };
  fireEvent.scroll(list, {
    nativeEvent: { contentOffset: { x: 0, y: 1000 }, contentSize: { ...size, height: 2000 }, layoutMeasurement: size },
  });
  expect(fetchNextPage).toHaveBeenCalledTimes(1);
  screen.rerender(drawPages({ isFetching: true, isFetchingNextPage: true }));
  screen.rerender(drawPages({ isFetchNextPageError: true }));
  measure(764);
  expect(fetchNextPage).toHaveBeenCalledTimes(1);
});
