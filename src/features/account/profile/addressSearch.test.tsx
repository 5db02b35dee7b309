import { act, fireEvent, renderAsync, screen, waitFor } from '@testing-library/react-native';
import { waitForQueries } from '../../../../test/waitForQueries';
import { withQueryClient } from '../../../../test/withQueryClient';
import { world } from '../../../../test/world';
import { CommonAddressList } from './CommonAddressList';

const onPress = jest.fn();
const field = () => screen.getByLabelText('주소 검색어');
const type = (text: string) => act(async () => fireEvent.changeText(field(), text));
const submit = () => act(async () => void fireEvent(field(), 'submitEditing'));
const searches = async () => (await world.calls()).filter(({ path }) => path === '/api/juso');
const TIPS = '이렇게 검색하세요!';

beforeEach(async () => {
  await renderAsync(<CommonAddressList onPress={onPress} />, withQueryClient);
});

test('the user finds an address; typing shows the tips again, emptying the field does not', async () => {
  await submit();
  expect(await searches()).toEqual([]);
  await type('첨단로 220');
  await submit();
  await waitForQueries();
  const roadAddress = '제주특별자치도 제주시 첨단로 220 (영평동)';
  await act(async () => fireEvent.press(screen.getByText(roadAddress)));
  expect(onPress).toHaveBeenCalledWith(
    expect.objectContaining({ roadAddr: roadAddress, zipNo: '63309', sggNm: '제주시' }),
  );
  const [{ headers, body } = {}] = await searches();
  expect(body).toEqual({
    confmKey: 'local-juso',
    currentPage: '1',
    countPerPage: '100',
    resultType: 'json',
    keyword: '첨단로 220',
  });
  expect(headers).not.toHaveProperty('authorization');

  await act(async () => void fireEvent(field(), 'focus'));
  await act(async () => fireEvent.press(screen.getByLabelText('지우기')));
  expect(field().props.value).toBe('');
  expect(screen.getByText(roadAddress)).toBeTruthy();
  await type('첨');
  expect(screen.queryByText(roadAddress)).toBeNull();
  expect(screen.getByText(TIPS, { exact: false })).toBeTruthy();
});

test('a search without a result shows a notice, until the user returns to the field', async () => {
  await type('없는 곳');
  await submit();
  expect(await screen.findByText('검색 결과가 없습니다')).toBeTruthy();
  await act(async () => void fireEvent(field(), 'focus'));
  expect(screen.getByText(TIPS, { exact: false })).toBeTruthy();
});

test('a late answer to an earlier keyword does not replace the newer one', async () => {
  await world.next({ path: '/api/juso', hang: true });
  await type('첨단로 220');
  await submit();
  await type('판교역로 220');
  await submit();
  await waitFor(() => expect(screen.getByText(/판교역로 220/)).toBeTruthy());
  await act(() => world.release());
  await waitForQueries();
  expect(screen.queryByText(/첨단로 220/)).toBeNull();
});

test.each([
  ['a refusal', { status: 400 }],
  ['an HTML page in place of an answer', { body: '<html>' }],
])('the search can be tried again after %s', async (_, plannedReply) => {
  await world.next({ path: '/api/juso', ...plannedReply });
  await type('판교역로 235');
  await submit();
  const retryButton = await screen.findByText('다시 시도');
  await act(async () => fireEvent.press(retryButton));
  expect(await screen.findByText(/판교역로 235/)).toBeTruthy();
});
