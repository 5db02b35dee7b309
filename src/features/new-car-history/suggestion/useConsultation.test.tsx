import { act, screen } from '@testing-library/react-native';
import { carryOut } from '@/api/write';
import { opener } from '../../../../test/open';
import { settled } from '../../../../test/settled';
import { world } from '../../../../test/world';
import { newCarHistoryScreens } from '../screens';
import { consultingQuote } from '../writes';

const open = opener(newCarHistoryScreens, { as: 'minjun' });

test('an open quote does not offer its consultation again while it is loading what another screen has sent', async () => {
  await open('NewCarMatchingSuggestionDetail', { matchingSuggestionId: 5106, estimationCount: 1 });
  await settled();
  expect(screen.getByRole('button', { name: '할인 견적 상담받기' })).toBeTruthy();
  await world.next({ path: '/api/newcar/v1/matching/suggestion/:id', method: 'GET', hang: true });
  await act(async () => {
    await carryOut(consultingQuote, { consulting_type: 'MATCHING', matching_suggestion_id: 5106 });
  });
  expect(screen.getByRole('button', { name: '상담 신청 완료' })).toBeTruthy();
  await world.release();
});
