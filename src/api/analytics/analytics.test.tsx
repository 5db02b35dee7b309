import { act, renderHook } from '@testing-library/react-native';
import { kavrinApi } from '@/api/kavrinApi';
import { forgetAccountData, queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { settings } from '@/core/settings';
import { trackers } from '@/platform/trackers';
import { cached } from '../../../test/cached';
import { type ActionEventKey, actionEvent } from './actionEvent';
import type { ActionEventRow } from './columns';
import { type AnalyticsEventParams, sendAnalyticsEvent } from './sendAnalyticsEvent';
import { useAnalytics } from './useAnalytics';
import { setUserAutoWritePropertiesForAnalytics, setUserCarPropertiesForAnalytics } from './userProperties';

/** The calls of each tracker, in order. */
let received: unknown[][] = [];
const hears = (tracker: string) =>
  jest.fn(async (...news: unknown[]) => {
    received.push([tracker, ...news]);
  });

beforeEach(() => {
  received = [];
  Object.assign(trackers.attribution, { start: hears('attribution start'), event: hears('attribution') });
  Object.assign(trackers.usage, { event: hears('usage') });
  Object.assign(trackers.product, {
    start: hears('product start'),
    track: hears('product'),
    setPerson: hears('person'),
  });
  kavrinApi.analytics.postEvent = hears('log') as unknown as typeof kavrinApi.analytics.postEvent;
  settings.ADJUST_EVENT_TOKENS = { SIGN_OUT: 'abc123' };
});

test('the first event starts the trackers, so that one of the background task is not lost', () => {
  sendAnalyticsEvent('AUTO_SPENDINGRECORDS_INPUT_COMPLETE', 7);
  sendAnalyticsEvent('SIGN_OUT');
  expect(received).toEqual([
    ['attribution start'],
    ['product start'],
    ['product', 'auto_spendingRecords_input_complete', {}],
    ['attribution', 'abc123'],
    ['product', 'click_signoutDone', {}],
  ]);
});

const record = (account_id: string, object_name: string, more = {}) =>
  expect.objectContaining({ account_id, action: 'click', object_name, event_time: expect.any(String), ...more });

test.each<[string, string, number | undefined, AnalyticsEventParams | undefined, unknown[][]]>([
  [
    'signed out, Firebase is left out where it needs an account',
    'BOTTOM_TAB_NEW_CAR_CLICK',
    undefined,
    { mixpanel: { eventParams: { car_registration: 'N', login: 'Y' } } },
    [
      ['log', record('', 'gnb_buynew')],
      ['product', 'click_buyCar_gnb', { car_registration: 'N', login: 'N' }],
    ],
  ],
  [
    'signed in, each gets the account in its own form',
    'BOTTOM_TAB_NEW_CAR_CLICK',
    7,
    undefined,
    [
      ['log', record('7', 'gnb_buynew')],
      ['usage', 'buynew_gnb', { account_id: 7 }],
      ['product', 'click_buyCar_gnb', { login: 'Y' }],
    ],
  ],
  [
    'contents are counted without an account too',
    'CONTENTS_MAIN_TV_CLICK',
    undefined,
    { internal: { object_id: '12', object_properties: '시승기' }, ga: { eventParams: { id: 12 } } },
    [
      ['log', record('', 'C_main_tv_play', { object_id: '12', object_properties: '시승기' })],
      ['usage', 'Main_list_Tv', { id: 12 }],
    ],
  ],
  [
    'a row without the login flag leaves the caller’s own alone',
    'GRENADIER_HOME_CLICK',
    undefined,
    { mixpanel: { eventParams: { login: 'Y' } } },
    [['product', 'click_grenadier_kavrinHome', { login: 'Y' }]],
  ],
  ['an event without its attribution token goes to nobody', 'SIGN_IN', 7, undefined, []],
  ['neither does a key that the table lacks', 'SOMETHING_ELSE', 7, undefined, []],
])('%s', (_, key, accountId, params, expected) => {
  sendAnalyticsEvent(key as ActionEventKey, accountId, params);
  expect(received).toEqual(expected);
});

test('a tracker that fails keeps no other from its event', () => {
  const fails = () => {
    throw new Error('tracker');
  };
  trackers.usage.event = fails;
  kavrinApi.analytics.postEvent = async () => fails();
  sendAnalyticsEvent('BOTTOM_TAB_GNB_CLICK', 7);
  expect(received).toEqual([['product', 'click_all_gnb', { login: 'Y' }]]);
});

test('a person’s properties are texts, those that are not known included', () => {
  setUserCarPropertiesForAnalytics({ registedCarCount: 3, isConnected: true });
  setUserCarPropertiesForAnalytics();
  setUserAutoWritePropertiesForAnalytics({ isSmsOn: false, isPushOn: true });
  expect(received).toEqual([
    ['person', { $car_registration: 'Y', $car_registration_count: '3', $car_connected_condition: 'Y' }],
    ['person', { $car_registration: 'N', $car_registration_count: '0', $car_connected_condition: 'N' }],
    [
      'person',
      {
        $spendingRecords_smsPay_condition: 'N',
        $spendingRecords_pushPay_condition: 'Y',
        $spendingRecords_auto_method: 'null',
      },
    ],
  ]);
});

test('sendEvent knows who is signed in and changes only with them', async () => {
  const { result, unmount } = renderHook(useAnalytics, cached);
  const signedOut = result.current.sendEvent;
  /** Waits until the cache has told its readers. */
  const after = (change: () => unknown) =>
    act(async () => {
      change();
      await new Promise((resolve) => setTimeout(resolve));
    });
  const profile = (accountNm: string) =>
    after(() => queryClient.setQueryData([queryKeyRegistry.USER_PROFILE], { data: { accountId: 7, accountNm } }));

  await profile('홍길동');
  const signedIn = result.current.sendEvent;
  expect(signedIn).not.toBe(signedOut);
  await profile('김철수');
  expect(result.current.sendEvent).toBe(signedIn);
  signedIn('HOME_CONNECTED_DIARY_CLICK');
  expect(received).toContainEqual(['usage', expect.any(String), { account_id: 7 }]);

  received = [];
  await after(forgetAccountData);
  result.current.sendEvent('HOME_CONNECTED_DIARY_CLICK');
  expect(received).toEqual([['log', record('', 'home_tab2_c_record')]]);
  unmount();
  queryClient.clear();
});

/** Names that several rows share on purpose; all others must differ. */
const SHARED = [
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
  ['log', (row: ActionEventRow) => row.internal?.object_name, SHARED[0]],
  ['Firebase', (row: ActionEventRow) => row.ga?.eventName, SHARED[1]],
  ['Mixpanel', (row: ActionEventRow) => row.mixpanel?.eventName, SHARED[2]],
])('no two events have the same name for %s by accident', (_, nameOf, shared) => {
  const names = Object.values(actionEvent).flatMap((row) => nameOf(row) ?? []);
  const doubles = names.filter((name, index) => names.indexOf(name) !== index);
  expect([...new Set(doubles)].sort()).toEqual(shared);
});
