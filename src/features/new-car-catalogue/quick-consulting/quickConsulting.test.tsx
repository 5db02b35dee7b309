import { act, fireEvent, screen } from '@testing-library/react-native';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { renewSession } from '@/core/session';
import { drawing, opener } from '../../../../test/open';
import { QuickConsultingButton } from './QuickConsultingButton';

const open = opener({ BookmarkList: drawing(QuickConsultingButton) }, { as: 'ara' });

test('the typed text stays when the same user signs in again, and is gone after a sign-out', async () => {
  await open('BookmarkList');
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '빠른 상담 신청' })));
  fireEvent.changeText(await screen.findByPlaceholderText('이름'), '김하나');
  act(() => renewSession('a new token'));
  expect(screen.getByDisplayValue('김하나')).toBeTruthy();
  act(() => state.set(USER_ACCESS_TOKEN, ''));
  expect(screen.queryByPlaceholderText('이름')).toBeNull();
});
