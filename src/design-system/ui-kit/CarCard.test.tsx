import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { signInSheet } from '@/core/signInSheet';
import { CarCard } from './CarCard';
import { CarCardList } from './CarCardList';
import { formatMoneyToHundredMillion } from './formatMoneyToHundredMillion';

const car = { name: '그랜저', imgPath: 'https://pictures.example/1.png', minPrice: 31_450_000 };

test.each([
  [35_000_000, '3,500만'],
  [100_000_000, '1억'],
  [150_000_000, '1억 5,000만'],
  [123_456_789, '1억 2,345만'],
  [123_400_000_000, '1234억'],
  [10_000, '1만'],
  [9_999, ''],
  [0, ''],
])('%d won are written "%s"', (amount, text) => expect(formatMoneyToHundredMillion(amount)).toBe(text));

test('formatMoneyToHundredMillion refuses a price below zero; a card shows a dash for it', () => {
  expect(() => formatMoneyToHundredMillion(-1)).toThrow('금액은 0 이상이어야 합니다.');
  render(<CarCard {...car} minPrice={-1} />);
  expect(screen.getByText('-')).toBeTruthy();
});

test('without a session a tap on the bookmark opens the sign-in sheet instead', () => {
  const openSignIn = jest.fn();
  signInSheet.mount(openSignIn);
  const [onPress, onPressBookmark] = [jest.fn(), jest.fn()];
  render(<CarCard {...car} hasBookmark bookmarkId={7} {...{ onPress, onPressBookmark }} />);
  const bookmark = screen.getByRole('button', { name: '그랜저 북마크', selected: true });
  fireEvent.press(bookmark);
  expect(openSignIn).toHaveBeenCalledWith({ title: '서비스 이용을 위해 로그인해주세요' });
  expect(onPressBookmark).not.toHaveBeenCalled();

  act(() => state.set(USER_ACCESS_TOKEN, 'token'));
  fireEvent.press(screen.getByRole('button', { name: '그랜저 북마크' }));
  expect(onPressBookmark).toHaveBeenCalledWith(7);
  fireEvent.press(screen.getByText('그랜저'));
  expect(onPress.mock.calls).toEqual([[{}]]);
  expect(openSignIn).toHaveBeenCalledTimes(1);
});

test('the callbacks of CarCardList get the whole car', () => {
  const itemList = [car, { ...car, name: '쏘렌토', carIds: { modelId: 2 } }];
  const [onPressItem, onPressItemBookmark] = [jest.fn(), jest.fn()];
  render(<CarCardList hasBookmark {...{ itemList, onPressItem, onPressItemBookmark }} />);
  fireEvent.press(screen.getByText('쏘렌토'));
  fireEvent.press(screen.getByRole('button', { name: '쏘렌토 북마크' }));
  expect(onPressItem.mock.calls).toEqual([[itemList[1]]]);
  expect(onPressItemBookmark.mock.calls).toEqual([[itemList[1]]]);
});
