import { areaOf, pointAt, streetAddressAt } from './addresses';
import type { Point } from './ground';
import { spots } from './spots';

export type Kind =
  'station' | 'building' | 'home' | 'public' | 'health' | 'school' | 'food' | 'shop' | 'stay' | 'sight';

/** Subway stations, each with its lines and the two streets that cross above it. "신" is 신분당선, "분" 분당선, "경" 경강선. */
const stations = `
강남역 2,신: 강남대로 테헤란로
역삼역 2: 논현로 테헤란로
선릉역 2,분: 선릉로 테헤란로
삼성역 2: 영동대로 테헤란로
종합운동장역 2,9: 탄천동로 올림픽로
잠실역 2,8: 송파대로 올림픽로
교대역 2,3: 서초중앙로 서초대로
서초역 2: 반포대로 서초대로
신논현역 9,신: 강남대로 봉은사로
언주역 9: 언주로 봉은사로
선정릉역 9,분: 선릉로 봉은사로
삼성중앙역 9: 삼성로 봉은사로
봉은사역 9: 영동대로 봉은사로
석촌역 8,9: 송파대로 백제고분로
논현역 7,신: 강남대로 학동로
학동역 7: 논현로 학동로
강남구청역 7,분: 선릉로 학동로
청담역 7: 영동대로 학동로
고속터미널역 3,7,9: 반포대로 신반포로
신사역 3,신: 강남대로 도산대로
압구정역 3: 논현로 압구정로
압구정로데오역 분: 선릉로 압구정로
양재역 3,신: 강남대로 남부순환로
매봉역 3: 언주로 남부순환로
도곡역 3,분: 선릉로 남부순환로
대치역 3: 삼성로 남부순환로
학여울역 3: 영동대로 남부순환로
가락시장역 3,8: 송파대로 송이로
문정역 8: 송파대로 충민로
양재시민의숲역 신: 강남대로 양재대로
성수역 2: 성수이로 왕십리로
한강진역 6: 한남대로 이태원로
판교역 신,경: 판교역로 판교공원로
서현역 분: 성남대로 황새울로
시청역 1: 둔산로 한밭대로`;

/** Places that users search for by name, each with its address. */
const placesByKind: Record<Exclude<Kind, 'station' | 'shop'>, string> = {
  building: `
가온타워: 테헤란로 152
한결빌딩: 테헤란로 87
다온스퀘어: 테헤란로 231
새봄빌딩: 테헤란로 305
미래누리센터: 테헤란로 402
나래타워: 강남대로 382
도담프라자: 강남대로 465
라온빌딩: 강남대로 512
해밀오피스텔: 역삼로 123
누리비즈센터: 서초대로 396
온새미로빌딩: 서초중앙로 245
청담아르떼빌딩: 도산대로 318
성수연무장 스튜디오: 성수이로 70
문정비즈밸리: 송파대로 201
수서테크노센터: 헌릉로 820
판교누리테크타워: 판교역로 235
판교미래플랫폼센터: 대왕판교로 290
삼평이노스퀘어: 판교로 95
둔산한빛빌딩: 둔산로 120`,
  home: `
반포푸른마을아파트: 신반포로 270
잠원강변아파트: 나루터로 410
압구정한강마을아파트: 압구정로 160
대치은빛마을아파트: 도곡로 260
도곡그린힐아파트: 남부순환로 760
개포숲마을아파트: 개포로 240
잠실호수마을아파트: 올림픽로 140
가락햇살마을아파트: 송이로 180
옥수언덕마을아파트: 동호로 60
백현마을3단지: 백현로 90
야탑장미마을아파트: 성남대로 300
하당바다마을아파트: 하당로 60`,
  public: `
강남구청: 학동로 226
서초구청: 남부순환로 470
송파구청: 올림픽로 260
역삼1동주민센터: 역삼로 87
강남경찰서: 테헤란로 330
수서경찰서: 개포로 320
강남우체국: 언주로 520
강남운전면허시험장: 테헤란로 380
대전광역시청: 둔산로 100
목포시민문화센터: 백년대로 110`,
  health: `
강남한마음병원: 언주로 630
서초나은병원: 효령로 310
도곡바른병원: 언주로 430
잠실튼튼병원: 올림픽로 190
역삼미소치과의원: 테헤란로 115
신사밝은안과의원: 도산대로 120`,
  school: `
역삼초등학교: 역삼로 60
언주초등학교: 도곡로 80
대치중학교: 도곡로 310
서초고등학교: 반포대로 430
잠실중학교: 삼전로 170
한티고등학교: 삼성로 420`,
  food: `
달빛포차 강남점: 봉은사로 21
한우마당 역삼점: 논현로 560
논현골목 족발: 학동로 70
청담소반: 선릉로 690
신사동 가로수식당: 도산대로 63
교대면옥: 서초대로 330
온도와인바: 압구정로 230
방이동 먹자골목: 올림픽로 310
성수베이커리 공장: 뚝섬로 180
판교역 이자카야 하루: 판교역로 170`,
  stay: `
호텔가온 강남: 테헤란로 205
삼성센트럴호텔: 영동대로 560
잠실레이크호텔: 올림픽로 240
신사비즈니스호텔: 강남대로 590`,
  sight: `
우면산 공연장: 반포대로 300
도산공원: 도산대로 200
선릉과 정릉: 선릉로 600
석촌호수: 송파대로 520
화랑공원: 판교공원로 120
한남동 갤러리거리: 이태원로 290`,
};

/** Shops and offices along all streets. Their names end with that of their area: "밝은약국 역삼중앙점". */
const SHOPS: [kind: Kind, name: string][] = [
  ['food', '정담순대국'],
  ['health', '밝은약국'],
  ['food', '카페 서랍'],
  ['shop', '한누리마트'],
  ['food', '새벽감자탕'],
  ['building', '두루은행'],
  ['food', '커피온유'],
  ['health', '튼튼정형외과'],
  ['food', '우리분식'],
  ['shop', '다나편의점'],
  ['health', '고운치과'],
  ['food', '불꽃삼겹살'],
  ['shop', '꽃집 봄날'],
  ['building', '다온공유오피스'],
  ['food', '베이커리 결'],
];

type NamedPlace = {
  id: string;
  name: string;
  kind: Kind;
  /** "서울 강남구 테헤란로 152" */
  address: string;
  point: Point;
  /** The lines of a subway station. */
  lines?: string[];
};
type PlaceWithoutId = Omit<NamedPlace, 'id'>;

const parseRows = (text: string) =>
  text
    .trim()
    .split('\n')
    .map((row) => row.split(': ') as [label: string, address: string]);

const namedPlaces: PlaceWithoutId[] = Object.entries(placesByKind).flatMap(([kind, text]) =>
  parseRows(text).map(([name, address]) => {
    const point = pointAt(address);
    return { name, kind: kind as Kind, address: `${areaOf(point).area} ${address}`, point };
  }),
);

/** All places of the map that can be searched for. Fuel stations and shops of nearby services are not among them. */
export const places: NamedPlace[] = [
  ...parseRows(stations).map(([label, address]): PlaceWithoutId => {
    const [name = '', lines = ''] = label.split(' ');
    const point = pointAt(address);
    return {
      name,
      kind: 'station',
      address: `${areaOf(point).area} ${streetAddressAt(point)}`,
      point,
      lines: lines.split(','),
    };
  }),
  ...namedPlaces,
  ...spots({ count: 700, seed: 7, minDistance: 90 }).map(({ areaName, address, point }, index): PlaceWithoutId => {
    const [kind, name] = SHOPS[index % SHOPS.length] as (typeof SHOPS)[0];
    return { kind, name: `${name} ${areaName}점`, address, point };
  }),
].map((place, index) => ({ ...place, id: String(1001 + index) }));
