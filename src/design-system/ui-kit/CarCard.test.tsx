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

test('formatMoneyToHundredMillion refuses an amount below zero', () => {
  expect(() => formatMoneyToHundredMillion(-1)).toThrow('금액은 0 이상이어야 합니다.');
});

test('a card shows a dash for an unknown price, which is below zero', () => {
  render(<CarCard {...car} minPrice={-1} />);
  expect(screen.getByText('-')).toBeTruthy();
});

test('a card hands back the ids of its car', () => {
  const onPress = jest.fn();
  render(<CarCard {...car} carIds={{ modelId: 2 }} onPress={onPress} />);
  fireEvent.press(screen.getByText('그랜저'));
  expect(onPress.mock.calls).toEqual([[{ modelId: 2 }]]);
});

test('a tap on the bookmark opens the sign-in sheet until the user is signed in', () => {
  const openSignIn = jest.fn();
  signInSheet.mount(openSignIn);
  const onPressBookmark = jest.fn();
  render(<CarCard {...car} hasBookmark bookmarkId={7} onPressBookmark={onPressBookmark} />);
  fireEvent.press(screen.getByRole('button', { name: '그랜저 북마크', selected: true }));
  expect(openSignIn).toHaveBeenCalledWith({ title: '서비스 이용을 위해 로그인해주세요', onSignedIn: onPressBookmark });
  expect(onPressBookmark).not.toHaveBeenCalled();

  act(() => state.set(USER_ACCESS_TOKEN, 'token'));
  fireEvent.press(screen.getByRole('button', { name: '그랜저 북마크' }));
  expect(onPressBookmark).toHaveBeenCalledWith(7);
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
