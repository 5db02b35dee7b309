import { act, fireEvent, screen } from '@testing-library/react-native';
import { simulateBackKey } from '../../../../test/backKey';
import { createScreenOpener, routeNames } from '../../../../test/createScreenOpener';
import { world } from '../../../../test/world';
import { insuranceScreens } from '../screens';
import { consultMemo } from './choices';
import { consultBody } from './consultRequest';

const open = createScreenOpener(insuranceScreens, { as: 'minjun' });
const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
/** The plate of Minjun's car, which the form begins with. */
const OWN_PLATE = '123가4567';
const PARTNER_PATH = '/api/cx/api/tm_regist/';

/** Opens the form and closes the introduction that covers it. */
const openForm = async () => {
  await open('InsuranceConsultRequestUserInfoForm');
  await press('닫기');
  return { phone: screen.getByLabelText('휴대폰 번호'), plate: screen.getByLabelText('차량번호') };
};

test('the form marks a phone number that lacks a digit, and leaves the blank out of a plate', async () => {
  const { phone, plate } = await openForm();
  fireEvent.changeText(phone, '0101111222');
  expect(screen.getByText('휴대폰 번호 형식을 다시 확인해 주세요')).toBeTruthy();
  expect(screen.getByRole('button', { name: '신청하기' })).toBeDisabled();
  fireEvent.changeText(plate, '12 가3456');
  expect(plate.props.value).toBe('12가3456');
});

test.each(['+82 10-1234-5678', '+821012345678'])(
  'a phone number that is filled in as %s becomes a Korean one',
  async (text) => {
    const { phone } = await openForm();
    fireEvent.changeText(phone, text);
    expect(phone.props.value).toBe('010-1234-5678');
    expect(screen.getByRole('button', { name: '신청하기' })).toBeEnabled();
  },
);

test('after a lost answer the form keeps the input, and the next try is confirmed', async () => {
  const { phone } = await openForm();
  fireEvent.changeText(phone, '01011112222');
  await world.next({ path: PARTNER_PATH, drop: true });
  await press('신청하기');
  expect(await screen.findByText('오류가 발생했어요')).toBeTruthy();
  await press('확인');
  expect(phone.props.value).toBe('010-1111-2222');
  await press('신청하기');
  expect(await screen.findByText('맞춤 보험 신청이\n완료되었습니다!')).toBeTruthy();
  const [, secondRequest] = (await world.calls()).filter(({ path }) => path === PARTNER_PATH);
  expect(Object.entries(secondRequest?.body as object).slice(0, 5)).toEqual([
    ['car_num', OWN_PLATE],
    ['phone1', '010'],
    ['phone2', '1111'],
    ['phone3', '2222'],
    ['name', '김민준'],
  ]);
});

test('the back key leads from the finished request to the tabs, as its button does', async () => {
  const pressBack = simulateBackKey();
  await openForm();
  await press('신청하기');
  await screen.findByText('맞춤 보험 신청이\n완료되었습니다!');
  await pressBack();
  expect(routeNames()).toEqual(['MainBottomTab']);
});

test.each([
  ['010-2345-6789', ['010', '2345', '6789']],
  ['01023456789', ['010', '2345', '6789']],
  ['0112345678', ['011', '234', '5678']],
  ['02-345-6789', ['02', '345', '6789']],
])('the stored number %s is sent in three groups', (phone, groups) => {
  const { phone1, phone2, phone3 } = consultBody({ name: '김민준', phone, carNumber: OWN_PLATE });
  expect([phone1, phone2, phone3]).toEqual(groups);
});

test('the consultants get one line per answer, also for an answer that has a line break', () => {
  expect(consultMemo('1만Km 이하', '임신중/\n만6세 이하', 'KG모빌리티\n(쌍용)', '최근 3년간\n무사고')).toBe(
    [
      '1년주행거리: 1만Km 이하',
      // The partner gets all lines but the first indented by 12 blanks.
      '            자녀유무: 임신중/ 만6세 이하',
      '            운전점수 서비스 이용: KG모빌리티 (쌍용)',
      '            3년 무사고 유무: 최근 3년간 무사고',
    ].join('\n'),
  );
});
