import { act, renderHook } from '@testing-library/react-native';
import { kavrinApi } from '@/api/kavrinApi';
import { forgetAccountData, queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { settings } from '@/core/settings';
import { trackers } from '@/platform/trackers';
import { withQueryClient } from '../../../test/withQueryClient';
import { type ActionEventKey, actionEvent } from './actionEvent';
import type { ActionEventRow } from './columns';
import { type AnalyticsEventParams, sendAnalyticsEvent } from './sendAnalyticsEvent';
import { useAnalytics, useOpeningEvent } from './useAnalytics';
import { setUserAutoWritePropertiesForAnalytics, setUserCarPropertiesForAnalytics } from './userProperties';

/** All calls of the trackers, in order. */
let trackerCalls: unknown[][] = [];
const recordCalls = (tracker: string) =>
  jest.fn(async (...values: unknown[]) => {
    trackerCalls.push([tracker, ...values]);
  });

beforeEach(() => {
  trackerCalls = [];
  Object.assign(trackers.attribution, { start: recordCalls('Adjust start'), event: recordCalls('Adjust') });
  Object.assign(trackers.usage, { event: recordCalls('Firebase') });
  Object.assign(trackers.product, {
    start: recordCalls('Mixpanel start'),
    track: recordCalls('Mixpanel'),
    setUserProperties: recordCalls('Mixpanel user'),
  });
  kavrinApi.analytics.postEvent = recordCalls('log') as unknown as typeof kavrinApi.analytics.postEvent;
  settings.ADJUST_EVENT_TOKENS = { SIGN_OUT: 'abc123' };
});

test('the first event starts the trackers, so that events of the background task are not lost', () => {
  sendAnalyticsEvent('AUTO_SPENDINGRECORDS_INPUT_COMPLETE', 7);
  sendAnalyticsEvent('SIGN_OUT');
  expect(trackerCalls).toEqual([
    ['Adjust start'],
    ['Mixpanel start'],
    ['Mixpanel', 'auto_spendingRecords_input_complete', {}],
    ['Adjust', 'abc123'],
    ['Mixpanel', 'click_signoutDone', {}],
  ]);
});

const logRecord = (account_id: string, object_name: string, extraFields = {}) =>
  expect.objectContaining({ account_id, action: 'click', object_name, event_time: expect.any(String), ...extraFields });

test.each<[string, string, number | undefined, AnalyticsEventParams | undefined, unknown[][]]>([
  [
    'signed out, an event that needs an account does not go to Firebase',
    'BOTTOM_TAB_NEW_CAR_CLICK',
    undefined,
    { mixpanel: { eventParams: { car_registration: 'N', login: 'Y' } } },
    [
      ['log', logRecord('', 'gnb_buynew')],
      ['Mixpanel', 'click_buyCar_gnb', { car_registration: 'N', login: 'N' }],
    ],
  ],
  [
    'signed in, each tracker gets the account in its own form',
    'BOTTOM_TAB_NEW_CAR_CLICK',
    7,
    undefined,
    [
      ['log', logRecord('7', 'gnb_buynew')],
      ['Firebase', 'buynew_gnb', { account_id: 7 }],
      ['Mixpanel', 'click_buyCar_gnb', { login: 'Y' }],
    ],
  ],
  [
    'an event about contents goes to Firebase also without an account',
    'CONTENTS_MAIN_TV_CLICK',
    undefined,
    { internal: { object_id: '12', object_properties: '시승기' }, ga: { eventParams: { id: 12 } } },
    [
      ['log', logRecord('', 'C_main_tv_play', { object_id: '12', object_properties: '시승기' })],
      ['Firebase', 'Main_list_Tv', { id: 12 }],
    ],
  ],
  [
    'an event without the login flag keeps the `login` of its caller',
    'GRENADIER_HOME_CLICK',
    undefined,
    { mixpanel: { eventParams: { login: 'Y' } } },
    [['Mixpanel', 'click_grenadier_kavrinHome', { login: 'Y' }]],
  ],
  ['an event for Adjust without a token is not sent', 'SIGN_IN', 7, undefined, []],
  ['an unknown event is not sent', 'SOMETHING_ELSE', 7, undefined, []],
])('%s', (_, key, accountId, params, expected) => {
  sendAnalyticsEvent(key as ActionEventKey, accountId, params);
  expect(trackerCalls).toEqual(expected);
});

test('when one tracker fails, the others still get the event', () => {
  const throwError = () => {
    throw new Error('tracker');
  };
  trackers.usage.event = throwError;
  kavrinApi.analytics.postEvent = async () => throwError();
  sendAnalyticsEvent('BOTTOM_TAB_GNB_CLICK', 7);
  expect(trackerCalls).toEqual([['Mixpanel', 'click_all_gnb', { login: 'Y' }]]);
});

test('the user’s properties are sent as texts, and a missing one as "null"', () => {
  setUserCarPropertiesForAnalytics({ registedCarCount: 3, isConnected: true });
  setUserCarPropertiesForAnalytics();
  setUserAutoWritePropertiesForAnalytics({ isSmsOn: false, isPushOn: true });
  expect(trackerCalls).toEqual([
    ['Mixpanel user', { $car_registration: 'Y', $car_registration_count: '3', $car_connected_condition: 'Y' }],
    ['Mixpanel user', { $car_registration: 'N', $car_registration_count: '0', $car_connected_condition: 'N' }],
    [
      'Mixpanel user',
      {
        $spendingRecords_smsPay_condition: 'N',
        $spendingRecords_pushPay_condition: 'Y',
        $spendingRecords_auto_method: 'null',
      },
    ],
  ]);
});

test('sendEvent adds the signed-in account, and changes only when the user signs in or out; an opening counts once', async () => {
  const { result, unmount } = renderHook(() => {
    useOpeningEvent('MAINTENANCE_LIST_VIEW');
    return useAnalytics();
  }, withQueryClient);
  const sendSignedOut = result.current.sendEvent;
  /** Waits until the hook has the changed data. */
  const changeCache = (change: () => unknown) =>
    act(async () => {
      change();
      await new Promise((resolve) => setTimeout(resolve));
    });
  const setProfile = (accountNm: string) =>
    changeCache(() => queryClient.setQueryData([queryKeyRegistry.USER_PROFILE], { data: { accountId: 7, accountNm } }));

  await setProfile('홍길동');
  const sendSignedIn = result.current.sendEvent;
  expect(sendSignedIn).not.toBe(sendSignedOut);
  await setProfile('김철수');
  expect(result.current.sendEvent).toBe(sendSignedIn);
  expect(trackerCalls).toEqual([['Mixpanel', 'view_maintenance_list', {}]]);
  sendSignedIn('HOME_CONNECTED_DIARY_CLICK');
  expect(trackerCalls).toContainEqual(['Firebase', expect.any(String), { account_id: 7 }]);

  trackerCalls = [];
  await changeCache(forgetAccountData);
  result.current.sendEvent('HOME_CONNECTED_DIARY_CLICK');
  expect(trackerCalls).toEqual([['log', logRecord('', 'home_tab2_c_record')]]);
  unmount();
  queryClient.clear();
});

/** The names that several events share on purpose, for each of the three trackers below. */
const SHARED_NAMES = [
  ['home_insu', 'home_junk', 'home_sell', 'home_tab1_AI', 'home_tab1_driverS', 'record_spent_done'],
  ['AI_tab1', 'driverS_tab1', 'insu_home', 'junk_home', 'sell_home'],
  [
    'click_contents_kavrinHome',
    'click_grenadier_kavrinHome',
    'click_moveToMyQuote',
    'click_service_kavrinHome',
    'login',
    'signup',
    'view_buyCarHome',
  ],
];

test.each([
  ['log', (row: ActionEventRow) => row.internal?.object_name, SHARED_NAMES[0]],
  ['Firebase', (row: ActionEventRow) => row.ga?.eventName, SHARED_NAMES[1]],
  ['Mixpanel', (row: ActionEventRow) => row.mixpanel?.eventName, SHARED_NAMES[2]],
])('no two events have the same name for %s by accident', (_, nameOf, sharedNames) => {
  const names = Object.values(actionEvent).flatMap((row) => nameOf(row) ?? []);
  const duplicates = names.filter((name, index) => names.indexOf(name) !== index);
  expect([...new Set(duplicates)].sort()).toEqual(sharedNames);
});
