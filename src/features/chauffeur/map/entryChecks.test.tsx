import { act, waitFor } from '@testing-library/react-native';
import { DRIVING_AGENT_SSE, state } from '@/core/atoms';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { navigator } from '@/core/navigation';
import { pendingRetries } from '@/core/retryAfterOutage';
import { callRequest } from '../../../../test/callRequest';
import { createScreenOpener, screenWith } from '../../../../test/createScreenOpener';
import { world } from '../../../../test/world';
import { getAuthData } from '../account';
import { closeConnection, handleCallMessage } from '../call/liveCall';
import { drivingAgentApi } from '../drivingAgentApi';
import { chauffeurScreens } from '../screens';
import { serverNow } from '../serverTime';
import { useEntryChecks } from './useEntryChecks';

const { DrivingAgentBookmarkLocationList, DrivingAgentSearchLocation } = chauffeurScreens;
const open = createScreenOpener({
  DrivingAgentBookmarkLocationList,
  DrivingAgentSearchLocation,
  // In place of the tab, whose map is not needed here.
  DrivingAgentUsage: screenWith(() => {
    useEntryChecks(true);
    return null;
  }),
});
afterEach(closeConnection);

test('a call that began on another phone opens, also if the app still has the data of an earlier one', async () => {
  await world.signIn('areum');
  await getAuthData();
  await drivingAgentApi.postDrivingAgentStartCall({ ...callRequest, buyerPhoneNumber: '010-5510-2468' });
  const paidCall = { callId: 'earlier', status: 'COMPLETE', paidAt: '2026-12-24T01:00:00' } as DrivingAgentCallRecord;
  state.set(DRIVING_AGENT_SSE, { data: { call: paidCall } });
  await open('DrivingAgentUsage');
  await waitFor(() => expect(navigator.getCurrentRoute()?.name).toBe('DrivingAgentCallMain'));
});

test('after an outage, a user who has not agreed to the terms gets them without opening the tab again', async () => {
  await world.signIn('yejun');
  await getAuthData();
  // The first try and all further ones fail.
  await world.next({ path: '/api/platform/v2/driving-agent/auth', status: 503, times: 4 });
  await open('DrivingAgentUsage');
  await waitFor(() => expect(pendingRetries.size).toBeGreaterThan(0));
  await act(async () => {
    for (const { retry } of pendingRetries) retry();
  });
  await waitFor(() => expect(navigator.getCurrentRoute()?.name).toBe('DrivingAgentTerms'));
});

test.each([
  ['404', { status: 404 }],
  ['a refusal', { body: { success: false } }],
])('a user for whom the service answers %s has not registered yet, and gets the terms', async (_, answer) => {
  await world.signIn('yejun');
  await world.next({ path: '/api/platform/v2/driving-agent/auth', times: 9, ...answer });
  await open('DrivingAgentUsage');
  await waitFor(() => expect(navigator.getCurrentRoute()?.name).toBe('DrivingAgentTerms'));
});

test('a user who was elsewhere when no driver was found can call again from the tab', async () => {
  await world.signIn('areum');
  await getAuthData();
  await drivingAgentApi.postDrivingAgentStartCall({ ...callRequest, buyerPhoneNumber: '010-5510-2468' });
  await world.ride({ as: 'areum', step: 'expire' });
  await open('DrivingAgentUsage');
  await waitFor(() => expect(navigator.getCurrentRoute()?.name).toBe('DrivingAgentCallMain'));
});

test('a call that found no driver does not open again after the user has given it up', async () => {
  await world.signIn('areum');
  await getAuthData();
  const call = { ...callRequest, callId: 'given-up', status: 'CANCEL', createdAt: serverNow() };
  const data = { call: call as unknown as DrivingAgentCallRecord, expirationCount: 0 };
  state.set(DRIVING_AGENT_SSE, { data });
  await open('DrivingAgentUsage');
  await waitFor(() => expect(state.get(DRIVING_AGENT_SSE).data).toBeUndefined());
  expect(navigator.getCurrentRoute()?.name).toBe('DrivingAgentUsage');
});

test.each(['DrivingAgentBookmarkLocationList', 'DrivingAgentSearchLocation'] as const)(
  'a newcomer who was quicker than the terms gets them on %s, which needs them',
  async (route) => {
    await world.signIn('yejun');
    await open(route, { type: 'ARRIVAL', onSelectLocation() {} });
    await waitFor(() => expect(navigator.getCurrentRoute()?.name).toBe('DrivingAgentTerms'));
  },
);

test('an account that may not call any more, although it has no call, may call again', async () => {
  await world.signIn('areum');
  await getAuthData();
  await open('DrivingAgentUsage');
  const data = { expirationCount: 3, isOverExpirationLimit: true };
  await act(async () => handleCallMessage({ type: 'INITIAL', payload: data }));
  await waitFor(async () =>
    expect((await world.calls()).some(({ path }) => path.endsWith('/restrictions/EXPIRATION'))).toBe(true),
  );
});
