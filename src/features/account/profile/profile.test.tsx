import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { UserProfile } from '@/api/rest/account.types';
import { runWrite } from '@/api/write';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { customEvents, deviceEvents } from '@/core/deviceEvents';
import { permissions } from '@/platform/permissions';
import { createScreenOpener, routeNames } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { accountScreens } from '../screens';
import { accountWrites } from '../session/accountWrites';
import { useProfileForm } from './useProfileForm';

const openScreen = createScreenOpener(accountScreens);
const PROFILE = '/api/auth/auth/profile';

async function open(as: 'minjun' | 'seoyeon' = 'minjun') {
  await openScreen('GNBUserProfile', undefined, { as });
  await waitForQueries();
}

/** Presses the last button of this name: a dialog's button lies above the screen's. */
const press = (name: string) =>
  act(async () => fireEvent.press(screen.getAllByRole('button', { name }).at(-1) ?? screen.root));
const savedForms = async () =>
  (await world.calls()).filter(({ method, path }) => method === 'POST' && path === PROFILE).map(({ body }) => body);
const saveButtonColor = () =>
  screen
    .getByText('저장')
    .props.style.flat(9)
    .findLast((style?: object) => style && 'color' in style).color;
/** The button is green if the user has changed something, else grey. It can be pressed either way. */
const [GREEN, GREY] = ['#00BF6F', '#6B7280'];

test('an unchanged profile is saved as it is, and the screen closes', async () => {
  await open();
  expect(saveButtonColor()).toBe(GREY);
  await press('저장');
  await waitFor(() => expect(routeNames()).toEqual(['MainBottomTab']));
  expect(await savedForms()).toEqual([
    {
      'address[address]': '서울 마포구 월드컵북로 400',
      'address[city]': '서울',
      'address[detailAddress]': '103동 1204호',
      'address[postcode]': '03925',
      drivingPeriod: '12',
      jobId: '1',
      phone: '010-2345-6789',
      birthday: '1988-04-12',
      gender: '01',
    },
  ]);
});

test('an identity check with the same phone number still updates birthday and gender', async () => {
  await open();
  // The check calls a woman "0", the profile "02".
  const person = { utf8_name: '김민준', mobile_no: '01023456789', birthdate: '19880413', gender: '0' };
  await act(async () => deviceEvents[customEvents.MODIFY_USER_PROFILE_PHONE].emit(person));
  expect(screen.getByText('1988년 04월 13일')).toBeTruthy();
  // Only what the user can type or choose counts as a change.
  expect(saveButtonColor()).toBe(GREY);
  await press('저장');
  await waitFor(async () => expect(await savedForms()).toHaveLength(1));
  expect((await savedForms())[0]).toMatchObject({ birthday: '1988-04-13', gender: '02' });
});

test('who leaves with a newly verified phone number is asked to save it', async () => {
  await open('seoyeon');
  const person = { utf8_name: '이서연', mobile_no: '01012123434', birthdate: '19950102', gender: '0' };
  await act(async () => deviceEvents[customEvents.MODIFY_USER_PROFILE_PHONE].emit(person));
  await press('뒤로 가기');
  expect(routeNames()).toEqual(['MainBottomTab', 'GNBUserProfile']);
  await press('저장하기');
  await waitFor(() => expect(routeNames()).toEqual(['MainBottomTab']));
  expect(await savedForms()).toEqual([expect.objectContaining({ phone: '010-1212-3434' })]);
});

test('the default picture is sent as a URL, not as a file', async () => {
  await open();
  await press('프로필 사진 변경');
  await press('기본 프로필로 변경하기');
  await waitFor(() => expect(saveButtonColor()).toBe(GREEN));
  await press('저장');
  await waitFor(async () => expect(await savedForms()).toHaveLength(1));
  const [form] = await savedForms();
  expect(form).toMatchObject({ profileImageUrl: expect.stringMatching(/^http.*\/icon\/x3\/icon_user\.png$/) });
  expect(form).not.toHaveProperty('imageToUpload');
});

test('a save sends what the user has typed, and does not undo what another save has changed meanwhile', async () => {
  await open();
  fireEvent.changeText(screen.getByLabelText('나머지 주소'), '2층');
  await act(() => runWrite(accountWrites.updateUserProfile, { drivingYears: '15' }));
  await screen.findByDisplayValue('15');
  await press('저장');
  await waitFor(async () => expect(await savedForms()).toHaveLength(2));
  expect((await savedForms())[1]).toMatchObject({ 'address[detailAddress]': '2층', drivingPeriod: '15' });
});

test('a new address in a city without wards replaces the ward of the old one', () => {
  const address = { address: '서울 마포구 월드컵북로 400', detailAddress: '', postcode: '03925', city: '마포구' };
  const { result } = renderHook(() => useProfileForm({ accountId: 1001, address } as UserProfile));
  const roadAddr = '세종특별자치시 한누리대로 2130 (보람동)';
  act(() => result.current.changeRoadAddress({ roadAddr, jibunAddr: '', zipNo: '30151', sggNm: '' }));
  expect(result.current.form.address).toMatchObject({ postcode: '30151', city: '세종특별자치시' });
});

test('a new user begins with empty fields', async () => {
  await open('seoyeon');
  expect(screen.getByPlaceholderText('도로명 또는 지번 주소 입력')).toBeTruthy();
  expect(screen.getByText('직업 선택')).toBeTruthy();
  expect(saveButtonColor()).toBe(GREY);
});

test('without the permission for photos a notice shows', async () => {
  await open();
  jest.spyOn(permissions, 'request').mockResolvedValueOnce('blocked');
  await press('프로필 사진 변경');
  await press('앨범에서 선택하기');
  expect(await screen.findByText(/^프로필 사진 설정을\s+위해/)).toBeTruthy();
  await press('다음에');
  expect(saveButtonColor()).toBe(GREY);
});

test('a user whose profile cannot be loaded can still sign out', async () => {
  await world.next({ path: PROFILE, status: 401, times: 9 });
  await open();
  expect(screen.getByText('프로필을 불러오지 못했어요')).toBeTruthy();
  await press('로그아웃');
  await press('로그아웃');
  await waitFor(() => expect(routeNames()).toEqual(['MainBottomTab']));
  expect(state.get(USER_ACCESS_TOKEN)).toBe('');
});
