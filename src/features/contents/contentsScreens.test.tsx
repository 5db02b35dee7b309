import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { queryClient } from '@/api/queryClient';
import { createScreenOpener } from '../../../test/createScreenOpener';
import { waitForQueries } from '../../../test/waitForQueries';
import { world } from '../../../test/world';
import { contentsQuery } from './contentsQuery';
import { contentsScreens } from './screens';

const open = createScreenOpener(contentsScreens);
const LIST = '/api/newcar/v1/contents/list2';

const listCalls = async (kind: string) =>
  (await world.calls()).filter(
    ({ path, query }) => path === LIST && query.contents_type === kind && query.per_page === '10',
  );

test('films load page by page until a page is empty; a failed page loads again; another subject starts at page 1', async () => {
  await open('ContentsTab');
  await act(async () => void fireEvent.press(screen.getByRole('tab', { name: '카브린 TV' })));
  await waitForQueries();
  const title = screen.getByText('자동차 큐레이션 채널, 카브린 TV');
  const reachEnd = async () => {
    await act(async () => void fireEvent(title, 'endReached'));
    await waitForQueries();
  };
  await world.next({ path: LIST, status: 400 });
  await reachEnd();
  await reachEnd();
  for (let page = 0; page < 4; page += 1) await reachEnd();
  expect((await listCalls('tv')).map(({ query, status }) => [query.page_no, status])).toEqual([
    ['1', 200],
    ['2', 400],
    ['2', 200],
    ['3', 200],
    ['4', 200],
  ]);
  // The first match is the chip; the cards of that subject follow.
  const [chip] = screen.getAllByText('시승 일기');
  await act(async () => void fireEvent.press(chip ?? title));
  await waitForQueries();
  expect((await listCalls('tv')).at(-1)?.query).toMatchObject({ page_no: '1', category_id: '4' });
});

test('when recommendations and top 3 fail, the other sections show and the tab scrolls', async () => {
  // Three lists for the recommendations, and the top 3.
  await world.next({ path: LIST, status: 400, times: 4 });
  await open('ContentsTab');
  await waitForQueries();
  expect(screen.getAllByText('다시 시도')).toHaveLength(2);
  const lockedScrollViews = screen.UNSAFE_queryAllByProps({ scrollEnabled: false });
  expect(lockedScrollViews).toHaveLength(0);
  await act(async () => void fireEvent.press(screen.getAllByText('다시 시도')[0] ?? screen.root));
  await waitForQueries();
  expect(screen.getAllByText('다시 시도')).toHaveLength(1);
});

test('an article takes the height that its web page reports, even before its other data have loaded', async () => {
  await queryClient.fetchQuery(contentsQuery.newest('magazine'));
  await world.next({ path: '/api/newcar/v1/contents/data', hang: true });
  await open('ContentsDetailHtml', { id: 139 });
  const page = screen.UNSAFE_getByType('WebView' as never);
  const sendMessage = (data: string) => act(async () => page.props.onMessage({ nativeEvent: { data, url: '' } }));
  for (const text of ['1830', '-1', 'Infinity', '', '{"isKavrinWebView":true,"action":"close"}'])
    await sendMessage(text);
  await act(() => world.release());
  await waitForQueries();
  const heights = [];
  for (let element = page.parent; element; element = element.parent)
    heights.push(StyleSheet.flatten(element.props.style)?.height);
  expect(heights).toContain(1830);
  expect(
    within(screen.root).getByText('가까운 정비소에서 점검받기', { includeHiddenElements: true }),
  ).toBeOnTheScreen();
});

test('episodes and subjects with invalid data are left out, and everything else shows', async () => {
  const [newest, secondEpisode] = await queryClient.fetchQuery(contentsQuery.radio());
  const contents_list = [
    newest,
    { ...secondEpisode, contents_info_list: {} },
    { ...secondEpisode, contents_id: 1, mp3_src: null },
  ];
  await world.next({ path: LIST, body: { success: true, payload: { contents_list } } });
  await open('ContentsDetailRadio', { id: newest?.contents_id ?? 0 });
  await waitForQueries();
  expect(screen.getByRole('header', { name: newest?.title })).toBeOnTheScreen();
  expect(queryClient.getQueryData(contentsQuery.radio().queryKey)).toHaveLength(2);

  const payload = [{ code_id: 0, sub_category_dto_list: {} }];
  await world.next({ path: '/api/newcar/v1/contents/category', body: { success: true, payload } });
  await open('ContentsTab');
  await act(async () => void fireEvent.press(screen.getByRole('tab', { name: '카브린 TV' })));
  await waitForQueries();
  expect(screen.getByText('자동차 큐레이션 채널, 카브린 TV')).toBeOnTheScreen();
});

test('a new episode that is not in the old list is not reported missing before the new list has loaded', async () => {
  const [newest, ...older] = await queryClient.fetchQuery(contentsQuery.radio());
  queryClient.setQueryData(contentsQuery.radio().queryKey, older);
  await world.next({ path: LIST, hang: true });
  await open('ContentsDetailRadio', { id: newest?.contents_id ?? 0 });
  expect(screen.queryByText('찾을 수 없는 에피소드예요')).toBeNull();
  await act(() => world.release());
  await waitForQueries();
  expect(screen.getByRole('header', { name: newest?.title })).toBeOnTheScreen();
});
