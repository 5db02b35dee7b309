import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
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

test('a list whose first rows are still loading does not ask for the next page, although its end is in sight', () => {
  const fetchNextPage = jest.fn();
  const drawPages = (rows: string[] | undefined) =>
    draw(false, { hasNextPage: true, isFetching: !rows, rows, fetchNextPage });
  render(drawPages(undefined));
  fireEvent(screen.getByLabelText('불러오는 중'), 'endReached');
  screen.rerender(drawPages(['가']));
  expect(fetchNextPage).not.toHaveBeenCalled();
  fireEvent(screen.getByText('가'), 'endReached');
  expect(fetchNextPage).toHaveBeenCalledTimes(1);
});

test('the list goes on loading if a page comes before the wait for it has been drawn', async () => {
  const reachEnd = () => fireEvent(screen.getByText('다'), 'endReached');
  // Small rows reach the end again while the page is being requested.
  const fetchNextPage = jest.fn().mockImplementationOnce(reachEnd);
  render(draw(false, { hasNextPage: true, fetchNextPage }));
  reachEnd();
  await waitFor(() => expect(fetchNextPage).toHaveBeenCalledTimes(2));
  expect(screen.UNSAFE_queryByType(TurningSpinner)).toBeNull();
});
