import { act, fireEvent, screen } from '@testing-library/react-native';
import { newCar } from '@/api/rest/newCar';
import { runWrite } from '@/api/write';
import { openRoutes } from '@/core/navigation';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { newCarHistoryScreens } from '../screens';
import { quoteConsultation } from '../writes';

const open = createScreenOpener(newCarHistoryScreens, { as: 'minjun' });

test('a consultation that another phone has asked for already is no failure', async () => {
  await open('NewCarMatchingSuggestionDetail', { matchingSuggestionId: 5106, estimationCount: 1 });
  await waitForQueries();
  await newCar.postConsultingRequest({ consulting_type: 'MATCHING', matching_suggestion_id: 5106 });
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '할인 견적 상담받기' })));
  await waitForQueries();
  expect(openRoutes().at(-1)).toMatchObject({ name: 'NewCarConsultingComplete', params: { isComplete: true } });
});

test('a quote does not offer a consultation that another screen has just requested, while the quote loads again', async () => {
  await open('NewCarMatchingSuggestionDetail', { matchingSuggestionId: 5106, estimationCount: 1 });
  await waitForQueries();
  expect(screen.getByRole('button', { name: '할인 견적 상담받기' })).toBeTruthy();
  await world.next({ path: '/api/newcar/v1/matching/suggestion/:id', method: 'GET', hang: true });
  await act(async () => {
    await runWrite(quoteConsultation, { consulting_type: 'MATCHING', matching_suggestion_id: 5106 });
  });
  expect(screen.getByRole('button', { name: '상담 신청 완료' })).toBeTruthy();
  await world.release();
});
