import type { CarServiceShop, ChargerStatus, GasStation } from '@/api/rest/nearby.types';
import { setTimeZone } from '../../../../test/timeZone';
import { asSubject } from '../categories';
import { chargerGroup, getDiffTime, plugTypes } from './chargers';
import { countsOf, facilityTags, hoursText, typeText } from './details';

const station = (overrides: Partial<GasStation>) =>
  ({ gas_station_id: 1, facilities: null, ...overrides }) as GasStation;
const shop = (overrides: Partial<CarServiceShop>) =>
  ({ car_service_shop_id: 2, facilities: null, ...overrides }) as CarServiceShop;

test('the kind of a place has its grade, if that is known', () => {
  expect(typeText('정비소', shop({ inspection_type: 4 }))).toBe('원동기 정비소');
  // The server also sends the grade as text.
  expect(typeText('정비소', shop({ inspection_type: '1' as never }))).toBe('1급 정비소');
  expect(typeText('정비소', shop({}))).toBe('정비소');
  expect(typeText('수소차', shop({}))).toBe('수소차 충전소');
});

test('the noun for a place gets the particle that fits its last syllable', () => {
  expect(['세차장', '타이어샵', '정비소'].map(asSubject)).toEqual(['세차장이', '타이어샵이', '정비소가']);
});

test('chargers are counted by speed, also when there are none; missing counts are left out', () => {
  expect(countsOf('전기차', shop({ slow_cnt: 0, rapid_cnt: 3 }))).toEqual([
    { title: '급속 충전', value: '3대' },
    { title: '완속 충전', value: '0대' },
  ]);
  expect(countsOf('수소차', shop({ curHydroInfo: null }))).toEqual([]);
});

test('a charging station shows its parking and access in place of the facilities', () => {
  expect(facilityTags('전기차', shop({ parkingFreeYn: 'Y', limitYn: 'N', facilities: 'cw' }))).toEqual(['무료주차']);
});

test('the codes of a station’s facilities may stand with blanks between them', () => {
  expect(facilityTags('주유소', station({ facilities: 'cvs, cw, self,24' }))).toEqual(['편의점', '세차', '셀프']);
});

test('the opening hours are shown if they are known', () => {
  const hours = { start_time: '09:30:00', end_time: '19:00:00' };
  // The closing time keeps its 24-hour form, although "오후" stands before it.
  expect(hoursText('정비소', shop(hours))).toBe('오전 9:30 영업 시작 ~ 오후 19:00 영업 종료');
  expect(hoursText('정비소', shop({ ...hours, operating_time: '24' }))).toBe('24시간 영업');
  expect(hoursText('정비소', shop({ start_time: '09:30:00' }))).toBeUndefined();
  expect(hoursText('주유소', station({ facilities: 'cw,24' }))).toBe('24시간 영업');
});

describe('chargers', () => {
  const currentTime = new Date('2026-12-24T14:00:00+09:00');

  /** `time` also serves as the charger's id. */
  const charger = (stat: string, time?: string, chgerSpeed: ChargerStatus['chgerSpeed'] = 'slow') => {
    const times = stat === '충전가능' ? { lastTedt: time } : { nowTsdt: time };
    return { chgerId: time, chgerSpeed, stat, ...times } as ChargerStatus;
  };

  test.each([
    ['충전가능', '20261224130100', '59분 전 사용'],
    ['충전가능', '20261224130000', '1시간 0분 전 사용'],
    ['충전가능', '20261223140100', '23시간 59분 전 사용'],
    ['충전가능', '20261222090000', '2일 전 사용'],
    ['충전중', '20261224124500', '1시간 15분 경과'],
    // The charger's clock is ahead of the phone's.
    ['충전중', '20261224150000', '0분 경과'],
    ['충전중', '', undefined],
    ['충전가능', undefined, undefined],
    ['점검중', '20261224130000', undefined],
  ])('a charger in state %s since %s shows "%s"', (stat, time, text) =>
    expect(getDiffTime(charger(stat, time), currentTime)).toBe(text),
  );

  test('the times of chargers are Korean, also on a phone abroad', () => {
    setTimeZone('America/Los_Angeles');
    expect(getDiffTime(charger('충전중', '20261224124500'), currentTime)).toBe('1시간 15분 경과');
    setTimeZone('Asia/Seoul');
  });

  test('free chargers come first, the last used at the top; a charger in an unknown state is counted but not listed', () => {
    const curChargerInfo = [
      charger('점검중', '1'),
      charger('충전중', '2'),
      charger('충전가능', '3'),
      charger('충전가능', '4'),
      charger('고장', '5'),
      charger('충전가능', '6', 'rapid'),
    ];
    const { list, ...counts } = chargerGroup(shop({ curChargerInfo }), 'slow');
    expect(list.map(({ chgerId }) => chgerId)).toEqual(['4', '3', '2', '1']);
    expect(counts).toEqual({ count: 5, rechargeableCount: 2 });
  });

  test('the plugs of a charging station are shown with the slow or the rapid chargers', () => {
    const chargeType = 'DC차데모, AC완속,DC콤보';
    expect([plugTypes(shop({ chargeType }), 'slow'), plugTypes(shop({ chargeType }), 'rapid')]).toEqual([
      'AC완속',
      'DC차데모,DC콤보',
    ]);
  });
});
