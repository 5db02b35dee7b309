import { act, fireEvent, screen } from '@testing-library/react-native';
import { kavrinApi } from '@/api/kavrinApi';
import { openRoutes } from '@/core/navigation';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { paymentScreens } from '../screens';

const openScreen = createScreenOpener(paymentScreens, { as: 'sujin' });
const type = (label: string, text: string) => act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
const press = async (name: string) => {
  await act(async () => fireEvent.press(screen.getByRole('button', { name })));
  await waitForQueries();
};

const COMPANY_NUMBER = '사업자등록번호 ( - 제외)';
/** Types a company card without a name on it, all but the company's number. */
async function typeCompanyCard(lastGroup: string) {
  await openScreen('GNBPaymentAddCard');
  await act(async () => fireEvent.press(screen.getByRole('radio', { name: '법인공용' })));
  for (const [index, group] of ['9410', '2222', '3333', lastGroup].entries())
    await type(`카드번호 ${index + 1}`, group);
  await type('유효기간 1', '12');
  await type('유효기간 2', '29');
  await type('비밀번호 앞 2자리', '12');
}

test('a company card without a name needs all digits of the company’s number', async () => {
  // Some card numbers have only 15 digits.
  await typeCompanyCard('444');
  await type(COMPANY_NUMBER, '123456789');
  expect(screen.getByRole('button', { name: '카드 등록하기' })).toBeDisabled();
  await type(COMPANY_NUMBER, '1234567890');
  await press('카드 등록하기');
  // The screen has closed.
  expect(openRoutes()).toHaveLength(1);
  const registrationCall = (await world.calls()).findLast(({ path }) => path.endsWith('/regist'));
  // At the earlier payment back end, "CC" is a company card without a name; the present one calls it "CCP".
  expect(registrationCall?.body).toMatchObject({
    card_type: 'CC',
    id_no: '1234567890',
    exp_month: '12',
    exp_year: '29',
  });
});

async function register(lastGroup: string) {
  await typeCompanyCard(lastGroup);
  await type(COMPANY_NUMBER, '1234567890');
  await press('카드 등록하기');
}
// Whatever account id is asked for, the local back end lists the cards of the signed-in user.
const loadCards = async () => (await kavrinApi.payment.getCardList(0)).payment_card_list;

test('the first card stays the main one when a second is registered', async () => {
  await register('4444');
  await register('5555');
  expect((await loadCards()).map(({ is_master }) => is_master)).toEqual([1, 0]);
});

test('a refused card is not added', async () => {
  // The back end refuses cards that end with 0112.
  await register('0112');
  expect(screen.getByText('카드 정보를 확인해주세요')).toBeTruthy();
  expect(await loadCards()).toEqual([]);
});
