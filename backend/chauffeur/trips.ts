import type { CallLocationRecord } from '@/core/drivingAgentCall.types';

/** Some places of `backend/map`, copied here: every world starts with them, and loading the map takes a moment. */
const SPOTS = {
  '달빛포차 강남점': [37.50549, 127.02716, '서울 강남구 봉은사로 21'],
  '논현골목 족발': [37.5125, 127.02997, '서울 강남구 학동로 70'],
  청담소반: [37.5268, 127.0426, '서울 강남구 선릉로 690'],
  교대면옥: [37.49265, 127.01309, '서울 서초구 서초대로 330'],
  '방이동 먹자골목': [37.51285, 127.10725, '서울 송파구 올림픽로 310'],
  '판교역 이자카야 하루': [37.39336, 127.10371, '경기 성남시 분당구 판교역로 170'],
  가온타워: [37.50252, 127.0437, '서울 강남구 테헤란로 152'],
  반포푸른마을아파트: [37.50225, 126.99944, '서울 서초구 신반포로 270'],
  잠실호수마을아파트: [37.51005, 127.08835, '서울 송파구 올림픽로 140'],
  백현마을3단지: [37.37829, 127.10754, '경기 성남시 분당구 백현로 90'],
  // A house has no name.
  '': [37.39512, 127.10934, '경기도 성남시 분당구 판교역로192번길 14-2'],
} satisfies Record<string, [latitude: number, longitude: number, address: string]>;
export type SpotName = keyof typeof SPOTS;

export function spot(name: SpotName): CallLocationRecord {
  const [latitude, longitude, address] = SPOTS[name];
  return { latitude, longitude, address, name };
}

/** The chauffeur service writes times in UTC, without a zone. */
export const timeText = (time: Date) => time.toISOString().slice(0, 19);

/** The price of a ride in won: 14,000 for the first five kilometres, then 1,000 for each further one. */
export const fareOf = (metres: number) => 14_000 + 1000 * Math.max(0, Math.round(metres / 1000) - 5);
