import type { CarServiceShop, NearbyServiceCategory } from '@/api/rest/nearby.types';
import { placeNoun } from '../categories';
import { facilityNames, isAllDay } from '../facilities';
import { type Count, titledCount } from '../list/rowInfo';
import { isGasStation, type NearbyPlace } from '../places';

const GRADES: Partial<Record<string, string>> = { 1: '1급', 2: '2급', 3: '3급', 4: '원동기' };

/** The kind of place in words: "주유소", "전기차 충전소", "1급 정비소". */
export function typeText(category: NearbyServiceCategory, place: NearbyPlace) {
  const grade = category === '정비소' && GRADES[String((place as CarServiceShop).inspection_type)];
  return grade ? `${grade} 정비소` : placeNoun(category);
}

/** The numbers of chargers or, for a hydrogen station, of cars that it can still fill and of waiting cars. */
export function countsOf(category: NearbyServiceCategory, place: NearbyPlace): Count[] {
  const { rapid_cnt, slow_cnt, curHydroInfo } = place as CarServiceShop;
  if (category === '전기차') return [...titledCount('급속 충전', rapid_cnt), ...titledCount('완속 충전', slow_cnt)];
  if (category !== '수소차' || !curHydroInfo) return [];
  return [
    ...titledCount('충전가능', curHydroInfo.prfect_elctc_posbl_alge, ''),
    ...titledCount('대기중', curHydroInfo.wait_vhcle_alge, ''),
  ];
}

export function facilityTags(category: NearbyServiceCategory, place: NearbyPlace) {
  if (category !== '전기차') return facilityNames(place.facilities);
  const { parkingFreeYn, limitYn } = place as CarServiceShop;
  return [...(parkingFreeYn === 'Y' ? ['무료주차'] : []), ...(limitYn === 'Y' ? ['출입제한'] : [])];
}

const ALL_DAY = '24시간 영업';
/** "09:00:00" → "9:00" */
const shortTime = (time: string) => time.slice(0, -3).replace(/^0/, '');

/** The opening hours; undefined if they are not known. */
export function hoursText(category: NearbyServiceCategory, place: NearbyPlace) {
  if (isGasStation(place)) return isAllDay(place) ? ALL_DAY : undefined;
  if (category === '전기차') return place.useTime;
  if (place.operating_time === '24') return ALL_DAY;
  const { start_time, end_time } = place;
  // The closing time keeps its 24 hours, although "오후" stands before it: "오후 18:00".
  return start_time && end_time
    ? `오전 ${shortTime(start_time)} 영업 시작 ~ 오후 ${end_time.slice(0, -3)} 영업 종료`
    : undefined;
}
