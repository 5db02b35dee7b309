import { screen } from '@testing-library/react-native';
import { createScreenOpener } from '../../../test/createScreenOpener';
import { world } from '../../../test/world';
import { menuScreens } from './screens';

const open = createScreenOpener(menuScreens, { as: 'minjun' });

test('a question without an answer is left out, and the others still show', async () => {
  const frequentlyAskedQuestionCategory = { frequentlyAskedQuestionCategoryId: 1 };
  // The server calls the answer `asked`.
  const data = [
    { question: '답이 없는 질문', asked: null, frequentlyAskedQuestionCategory },
    { question: '요금은 얼마인가요?', asked: '거리에 따라 달라요.', frequentlyAskedQuestionCategory },
  ];
  await world.next({ path: '/api/driver/faqs', body: { data } });
  await open('CustomerCenterFAQScreen');
  expect(await screen.findByText('요금은 얼마인가요?')).toBeVisible();
  expect(screen.queryByText('답이 없는 질문')).toBeNull();
});

test('the notification switches of an account without stored settings are off', async () => {
  await world.next({ path: '/api/newcar/v1/autoretail/account/:id', body: { success: true, payload: null } });
  await open('GNBSettingNotification');
  expect(await screen.findAllByRole('switch', { checked: false })).toHaveLength(3);
});
