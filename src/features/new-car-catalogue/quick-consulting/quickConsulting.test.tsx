import { act, fireEvent, screen } from '@testing-library/react-native';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { renewSession } from '@/core/session';
import { createScreenOpener, screenWith } from '../../../../test/createScreenOpener';
import { world } from '../../../../test/world';
import { QuickConsultingButton } from './QuickConsultingButton';

// The button belongs to a tab, and tabs are empty in these tests: it takes the place of another screen.
const open = createScreenOpener({ BookmarkList: screenWith(QuickConsultingButton) }, { as: 'ara' });

test('the typed text stays when the same user signs in again, and is gone after a sign-out', async () => {
  await open('BookmarkList');
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '빠른 상담 신청' })));
  fireEvent.changeText(await screen.findByPlaceholderText('이름'), '김하나');
  act(() => renewSession('a new token'));
  expect(screen.getByDisplayValue('김하나')).toBeTruthy();
  act(() => state.set(USER_ACCESS_TOKEN, ''));
  expect(screen.queryByPlaceholderText('이름')).toBeNull();
});

test('a phone number that is filled in with the country code becomes a Korean one', async () => {
  await open('BookmarkList');
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '빠른 상담 신청' })));
  fireEvent.changeText(await screen.findByPlaceholderText('휴대폰 번호'), '+82 10-1234-5678');
  expect(screen.getByDisplayValue('01012345678')).toBeTruthy();
});

test('while a request is being sent, its form cannot be changed', async () => {
  await open('BookmarkList');
  const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
  await press('빠른 상담 신청');
  const choose = (name: string) => act(async () => void fireEvent.press(screen.getByRole('radio', { name })));
  // The phone number of the account: without it nothing can be sent.
  await screen.findByDisplayValue('01077881234');
  await choose('할부 · 일시불');
  await world.next({ path: '/api/main/quick-consultings', hang: true });
  await press('무료 상담 신청');
  await choose('렌트 · 리스');
  expect(screen.getByRole('radio', { name: '할부 · 일시불', checked: true })).toBeTruthy();
  await act(async () => world.release());
  expect(await screen.findByText('상담 신청을 완료했어요')).toBeTruthy();
});
