import { act, fireEvent, screen } from '@testing-library/react-native';
import { newCarHistoryScreens } from '@/features/new-car-history/screens';
import { createScreenOpener } from '../../../test/createScreenOpener';
import { openShortcut } from './openShortcut';

const open = createScreenOpener(newCarHistoryScreens, { as: 'minjun' });

test('a shortcut to a screen’s tab opens this tab every time', async () => {
  await open('NewCarHistoryTab');
  for (const _ of ['first', 'second']) {
    await act(async () => void openShortcut('NewCarConsultingHistory', 'screen'));
    expect(await screen.findByRole('tab', { name: '상담내역', selected: true })).toBeTruthy();
    await act(async () => fireEvent.press(screen.getByRole('tab', { name: '내 견적함' })));
    expect(await screen.findByRole('tab', { name: '내 견적함', selected: true })).toBeTruthy();
  }
});
