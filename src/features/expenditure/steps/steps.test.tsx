import { act, fireEvent, screen } from '@testing-library/react-native';
import { closeAllScreens, goBack, openRoutes, push, type Routes } from '@/core/navigation';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { expenditureScreens } from '../screens';

const open = createScreenOpener(expenditureScreens, { as: 'minjun' });

const button = (name: string) => screen.getByRole('button', { name });
async function press(...names: string[]) {
  for (const name of names) await act(async () => fireEvent.press(button(name)));
}
/** The name and the parameters of the screen on top. */
const topRoute = () => {
  const route = openRoutes().at(-1);
  return { name: route?.name, ...route?.params };
};

test.each([
  ['주차', 'ExpenditureLogAmountWrite', 'PARKING'],
  ['보험', 'ExpenditureLogSelectInsurance', 'INSURANCE_VEHICLE'],
  ['정비', 'ExpenditureLogSelectRepair', 'REPAIR'],
])('the category %s leads to a next step of its own', async (category, name, expenditureType) => {
  await open('ExpenditureLogSelectCategory');
  expect(button('다음')).toBeDisabled();
  await press(category, '다음');
  expect(topRoute()).toEqual({ name, depth: 2, form: { expenditureType } });
});

test('the kind of insurance and the insurer "기타" go on to the next step', async () => {
  await open('ExpenditureLogSelectInsurance', { depth: 2, form: { amount: 5000 } });
  await screen.findByText('기타');
  await press('기타');
  await act(async () => fireEvent.press(screen.getByRole('radio', { name: '운전자 보험' })));
  await press('다음');
  expect(topRoute()).toEqual({
    name: 'ExpenditureLogAmountWrite',
    depth: 3,
    // "I0" is the insurer "기타". Every insurance begins as a monthly entry.
    form: { amount: 5000, expenditureType: 'INSURANCE_DRIVER', carServiceShopId: 'I0', isMonthlyExpenditure: true },
  });
});

test('repair items come with the latest choice first, and keep the prices that they had', async () => {
  const tires = { inspectionItemId: 40_007, item: '타이어', amount: 436_000 };
  await open('ExpenditureLogSelectRepair', { form: { expenditureType: 'REPAIR', repairLogList: [tires] } });
  await screen.findByText('타이어');
  await press('미션오일', '배터리', '미션오일', '미션오일', '3개 선택');
  const { form } = topRoute() as Routes['ExpenditureLogRepairPrice'] & object;
  expect(form?.repairLogList).toEqual([
    { inspectionItemId: 40_006, item: '미션오일', amount: 0 },
    { inspectionItemId: 40_008, item: '배터리', amount: 0 },
    tires,
  ]);
});

test('typed prices survive a step back to the items', async () => {
  await open('ExpenditureLogSelectRepair', { form: { expenditureType: 'REPAIR' } });
  await screen.findByText('타이어');
  await press('타이어', '1개 선택');
  await act(async () => fireEvent.changeText(screen.getByLabelText('타이어 금액'), '436000'));
  await act(async () => goBack());
  await press('배터리', '2개 선택');
  expect(screen.getByText('전체 정비 금액은 436,000원이에요')).toBeTruthy();
});

test('what a notification has opened above an entry closes alone: the entry stays', async () => {
  await open('ExpenditureLogAmountWrite', { depth: 2, form: { expenditureType: 'PARKING' } });
  await act(async () => push('ExpenditureLogList'));
  await act(async () => closeAllScreens());
  expect(topRoute().name).toBe('ExpenditureLogAmountWrite');
  await act(async () => closeAllScreens());
  expect(openRoutes()).toHaveLength(1);
});

test('the sum of the items’ prices replaces the earlier amount', async () => {
  const line = (inspectionItemId: number, item: string) => ({ inspectionItemId, item, amount: 0 });
  await open('ExpenditureLogRepairPrice', {
    depth: 3,
    form: { expenditureType: 'REPAIR', amount: 1, repairLogList: [line(1, '타이어'), line(2, '배터리')] },
  });
  const type = (name: string, text: string) => act(async () => fireEvent.changeText(screen.getByLabelText(name), text));
  // A price has at most ten digits and no minus sign.
  await type('타이어 금액', '1,234,567,8901');
  expect(screen.getByDisplayValue('1,234,567,890')).toBeTruthy();
  await type('타이어 금액', '-400,000');
  await type('배터리 금액', '85000');
  expect(screen.getByText('전체 정비 금액은 485,000원이에요')).toBeTruthy();
  await press('다음');
  expect(topRoute()).toMatchObject({
    name: 'ExpenditureLogDetail',
    type: 'CREATE',
    depth: 4,
    form: { amount: 485_000 },
  });
});

// The keypad takes up to nine digits. The "0" that it starts with is one of them, unless the user deletes it first.
test.each([
  ['the "0" at the beginning counts as a digit', ['1', '2', '3', '4', '5', '6', '7', '8', '9'], '12,345,678원'],
  [
    '"00" after eight digits makes ten',
    ['지우기', '1', '2', '3', '4', '5', '6', '7', '8', '00', '9'],
    '1,234,567,800원',
  ],
  [
    'chips add to the amount, also beyond nine digits',
    ['지우기', '+10만', '+5만', '00', '00', '+1만'],
    '1,500,010,000원',
  ],
  ['an emptied amount cannot be sent', ['지우기'], '0원'],
])('on the keypad for amounts %s', async (_, keys, amount) => {
  await open('ExpenditureLogAmountWrite', { form: { expenditureType: 'TOLL' } });
  await press(...keys);
  expect(screen.getByText(amount)).toBeTruthy();
  if (amount === '0원') expect(button('다음')).toBeDisabled();
  else expect(button('다음')).toBeEnabled();
});

test('the day of an entry is no longer called today after midnight', async () => {
  await world.start({ name: 'owner', now: '2026-12-23T23:59:00+09:00' });
  await open('ExpenditureLogAmountWrite', { form: { expenditureType: 'TOLL', expenditureDate: '2026-12-23' } });
  expect(button('12. 23 (오늘)')).toBeTruthy();
  await world.clock({ advanceSeconds: 120 });
  await press('1');
  expect(button('12. 23 (수)')).toBeTruthy();
});

test('an amount typed before midnight belongs to that day, also if the user goes on the next morning', async () => {
  await world.start({ name: 'owner', now: '2026-12-31T23:50:00+09:00' });
  await open('ExpenditureLogAmountWrite', { form: { expenditureType: 'TOLL' } });
  await press('5', '00');
  await world.clock({ advanceSeconds: 8 * 3600 });
  await press('0', '다음');
  expect(topRoute()).toMatchObject({ form: { amount: 5000, expenditureDate: '2026-12-31' } });
});

test('the X closes all steps of an entry, but only after a question', async () => {
  await open('ExpenditureLogSelectCategory');
  await press('세차', '다음');
  await waitForQueries();
  await press('닫기', '계속하기');
  expect(topRoute().name).toBe('ExpenditureLogAmountWrite');
  await press('닫기', '나가기');
  expect(topRoute().name).toBe('MainBottomTab');
});
