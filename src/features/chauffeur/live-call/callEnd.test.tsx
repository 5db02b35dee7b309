import { act, fireEvent, screen } from '@testing-library/react-native';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { navigator, push } from '@/core/navigation';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position.types';
import { opener } from '../../../../test/open';
import { pending } from '../../../../test/pending';
import { settled } from '../../../../test/settled';
import { world } from '../../../../test/world';
import type { CallMessage } from '../call/callMessages';
import { callScreenOf } from '../call/callScreen';
import { closeConnection, takeCallMessage } from '../call/liveCall';
import type { ChauffeurRoutes } from '../routes';
import { chauffeurScreens } from '../screens';

const open = opener({ DrivingAgentCallMain: chauffeurScreens.DrivingAgentCallMain }, { as: 'areum' });
const place = { latitude: 37.5, longitude: 127.03, address: '서울 강남구 학동로 70', name: '논현골목 족발' };
const call = {
  callId: 'call-1',
  status: 'DRIVING',
  totalAmount: 20_000,
  startLocation: place,
  endLocation: place,
} as DrivingAgentCallRecord;
beforeEach(() => void jest.spyOn(position, 'current').mockResolvedValue(null));
afterEach(closeConnection);

test.each<[CallMessage, left: string[]]>([
  [{ type: 'STARTED_PAYMENT', payload: { drivingCompletedAt: '2026-12-24T13:40:00' } }, ['DrivingAgentCompleted']],
  [{ type: 'CALL_CANCELED', payload: {} }, []],
])('while another screen covers the call, %j puts %j in its place and leaves the other open', async (end, left) => {
  await open('DrivingAgentCallMain', callScreenOf(call) as ChauffeurRoutes['DrivingAgentCallMain']);
  await act(async () => takeCallMessage({ type: 'INITIAL', payload: { call } }));
  await act(async () => push('DrivingAgentUsage'));
  await act(async () => takeCallMessage(end));
  expect(navigator.getRootState()?.routes.map(({ name }) => name)).toEqual([
    'MainBottomTab',
    ...left,
    'DrivingAgentUsage',
  ]);
});

test('long after a search without a driver, a user who has gone elsewhere gets an offer from there, however quick', async () => {
  const located = pending<Place>();
  jest.spyOn(position, 'current').mockReturnValue(located.promise);
  const { departureLocation, ...others } = callScreenOf(call) as ChauffeurRoutes['DrivingAgentCallMain'];
  const params = { ...others, departureLocation: { ...departureLocation, isCurrentPosition: true } };
  const expired = { ...call, status: 'CANCEL', createdAt: '2024-05-01T12:00:00' } as const;
  await open('DrivingAgentCallMain', params);
  await act(async () => takeCallMessage({ type: 'INITIAL', payload: { call: expired } }));
  await act(async () => void fireEvent.press(screen.getByText('다시 호출하기')));
  await settled();
  await act(async () => located.resolve({ latitude: 37.4979, longitude: 127.0276 }));
  await settled();
  expect((await world.calls()).filter(({ method }) => method === 'POST')).toEqual([]);
  expect(navigator.getCurrentRoute()).toMatchObject({
    name: 'DrivingAgentStartCall',
    params: { departureLocation: { buildingName: '강남역' }, arrivalLocation: { buildingName: place.name } },
  });
});
