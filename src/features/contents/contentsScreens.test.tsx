import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { FlatList, StyleSheet } from 'react-native';
import { queryClient } from '@/api/queryClient';
import { createScreenOpener } from '../../../test/createScreenOpener';
import { waitForQueries } from '../../../test/waitForQueries';
import { world } from '../../../test/world';
import { contentsQuery } from './contentsQuery';
import { contentsScreens } from './screens';

const open = createScreenOpener(contentsScreens);
const LIST = '/api/newcar/v1/contents/list2';
const ARTICLE_WITH_SERVICE_LINK = 139;

const openFilms = async () => {
  await open('ContentsTab');
  await act(async () => void fireEvent.press(screen.getByRole('tab', { name: '카브린 TV' })));
  await waitForQueries();
  return screen.getByText('자동차 큐레이션 채널, 카브린 TV');
};
/** The calls for pages of films. The first tab also asks for films, but for fewer at a time. */
const filmPageCalls = async () =>
  (await world.calls()).filter(
    ({ path, query }) => path === LIST && query.contents_type === 'tv' && query.per_page === '10',
  );

test('films load page by page until a page is empty, and a failed page loads again', async () => {
  const title = await openFilms();
  const reachEnd = async () => {
    await act(async () => void fireEvent(title, 'endReached'));
    await waitForQueries();
  };
  await world.next({ path: LIST, status: 400 });
  await reachEnd();
  await act(async () => void fireEvent.press(screen.getByText(/다시 시도$/)));
  await waitForQueries();
  for (let page = 0; page < 4; page += 1) await reachEnd();
  expect((await filmPageCalls()).map(({ query, status }) => [query.page_no, status])).toEqual([
    ['1', 200],
    ['2', 400],
    ['2', 200],
    ['3', 200],
    ['4', 200],
  ]);
});

test('another subject of films starts at page 1', async () => {
  const title = await openFilms();
  await act(async () => void fireEvent(title, 'endReached'));
  await waitForQueries();
  // The first match is the chip; the cards of that subject follow.
  const [chip] = screen.getAllByText('시승 일기');
  await act(async () => void fireEvent.press(chip ?? title));
  await waitForQueries();
  expect((await filmPageCalls()).map(({ query }) => [query.category_id, query.page_no])).toEqual([
    [undefined, '1'],
    [undefined, '2'],
    ['4', '1'],
  ]);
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
  // The cached list has the article's row: with it, the page opens before the details have come.
  await queryClient.fetchQuery(contentsQuery.newest('magazine'));
  await world.next({ path: '/api/newcar/v1/contents/data', hang: true });
  await open('ContentsDetailHtml', { id: ARTICLE_WITH_SERVICE_LINK });
  const page = screen.UNSAFE_getByType('WebView' as never);
  // The page scrolls, not the list at its end.
  expect(screen.UNSAFE_getByType(FlatList).props.scrollEnabled).toBe(false);
  const sendMessage = (data: string) => act(async () => page.props.onMessage({ nativeEvent: { data, url: '' } }));
  // Only the first of these messages is a height.
  for (const text of ['1830', '-1', 'Infinity', '', '{"isKavrinWebView":true,"action":"close"}'])
    await sendMessage(text);
  await act(() => world.release());
  await waitForQueries();
  const heights = [];
  for (let element = page.parent; element; element = element.parent)
    heights.push(StyleSheet.flatten(element.props.style)?.height);
  expect(heights).toContain(1830);
  // The link to a service comes with the other data.
  expect(
    within(screen.root).getByText('가까운 정비소에서 점검받기', { includeHiddenElements: true }),
  ).toBeOnTheScreen();
});

test('an article that is being read stays when its details fail', async () => {
  const [article] = await queryClient.fetchQuery(contentsQuery.newest('magazine'));
  await world.next({ path: '/api/newcar/v1/contents/data', status: 400 });
  await open('ContentsDetailHtml', { id: article?.contents_id ?? 0 });
  await waitForQueries();
  expect(screen.getByRole('header', { name: article?.title })).toBeOnTheScreen();
  expect(screen.UNSAFE_getByType('WebView' as never)).toBeTruthy();
});

test('an episode whose places are not a list and one without sound stay', async () => {
  const [newest, secondEpisode] = await queryClient.fetchQuery(contentsQuery.radio());
  const contents_list = [
    newest,
    // The episode's places, which should be a list.
    { ...secondEpisode, contents_info_list: {} },
    { ...secondEpisode, contents_id: 1, mp3_src: null },
  ];
  await world.next({ path: LIST, body: { success: true, payload: { contents_list } } });
  await open('ContentsDetailRadio', { id: newest?.contents_id ?? 0 });
  await waitForQueries();
  expect(screen.getByRole('header', { name: newest?.title })).toBeOnTheScreen();
  expect(queryClient.getQueryData(contentsQuery.radio().queryKey)).toHaveLength(3);
});

test.each([
  ['A7', true],
  ['0', false],
  [null, false],
])('with the id %j, the first place of an episode shows the places: %s', async (info_id, isShown) => {
  const [newest] = await queryClient.fetchQuery(contentsQuery.radio());
  const contents_info_list = [{ info_id, name: null, addr: '속초시 중앙로 1' }, { name: '물회식당' }];
  const contents_list = [{ ...newest, contents_info_list }];
  await world.next({ path: LIST, body: { success: true, payload: { contents_list } } });
  await open('ContentsDetailRadio', { id: newest?.contents_id ?? 0 });
  await waitForQueries();
  expect(screen.getByText('물회식당')).toBeOnTheScreen();
  expect(screen.queryAllByRole('button', { name: '장소 정보 열기' })).toHaveLength(isShown ? 1 : 0);
});

test('a content whose list of cards is missing says so', async () => {
  const payload = { contents_header: { title: '세차' }, content_detail_list: null };
  await world.next({ path: '/api/newcar/v1/contents/data', body: { success: true, payload } });
  await open('ContentsDetailSlide', { id: 1 });
  await waitForQueries();
  expect(screen.getByText('찾을 수 없는 콘텐츠예요')).toBeOnTheScreen();
});

test('without a valid list of subjects the films still show', async () => {
  const payload = [{ code_id: 0, sub_category_dto_list: {} }];
  await world.next({ path: '/api/newcar/v1/contents/category', body: { success: true, payload } });
  expect(await openFilms()).toBeOnTheScreen();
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
