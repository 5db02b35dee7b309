import type { Place } from '@/platform/position.types';

/** What a quarter consists of. This decides how many lanes it has, and how its houses are drawn. */
export type LandUse = 'houses' | 'offices' | 'flats' | 'park' | 'hill' | 'water';
/** ['강남구', '역삼동', 'offices'] */
export type Quarter = readonly [ward: string, name: string, landUse: LandUse];

/**
 * A street through the whole town: its distance from the town's centre in metres, its name, and "goes on" if it crosses
 * water and hills. For a street with several names, the list also has the crossing streets at which the name changes:
 * ['동작대로', '올림픽대로', '동작대교'] is called 동작대로 as far as 올림픽대로, and 동작대교 from there on.
 */
export type MainStreet = readonly [offset: number, names: string | readonly string[], goesOn?: 'goes on'];

export type Town = {
  city: string;
  /** The name in addresses: "서울" for "서울특별시". */
  shortName: string;
  centre: Place;
  /** The angle between the roads and due east, in degrees. */
  tilt: number;
  /** From west to east. */
  avenues: readonly MainStreet[];
  /** From north to south. */
  roads: readonly MainStreet[];
  /** The blocks between the streets, a letter for each. `quarters` says which quarter a letter means. */
  blocks: readonly string[];
  quarters: Record<string, Quarter>;
};

/** Like the south of Seoul, but simpler and with streets of its own. */
const seoul: Town = {
  city: '서울특별시',
  shortName: '서울',
  centre: { latitude: 37.498, longitude: 127.0276 },
  tilt: 20,
  avenues: [
    [-4700, ['동작대로', '올림픽대로', '동작대교', '강변북로', '이촌로'], 'goes on'],
    [-3600, '방배로'],
    [-2300, ['반포대로', '올림픽대로', '반포대교', '강변북로', '녹사평대로'], 'goes on'],
    [-1100, ['서초중앙로', '강변북로', '독서당로']],
    [0, ['강남대로', '올림픽대로', '한남대교', '강변북로', '한남대로'], 'goes on'],
    [700, ['논현로', '올림픽대로', '동호대교', '강변북로', '동호로'], 'goes on'],
    [1400, ['언주로', '올림픽대로', '성수대교', '강변북로', '고산자로'], 'goes on'],
    [2100, ['선릉로', '강변북로', '서울숲길']],
    [2800, ['삼성로', '강변북로', '성수이로']],
    [3500, ['영동대로', '올림픽대로', '영동대교', '강변북로', '동일로'], 'goes on'],
    [4150, ['탄천서로', '강변북로', '능동로']],
    [4300, ['탄천동로', '강변북로', '건대로']],
    [5100, ['잠실로', '강변북로', '아차산로']],
    [5900, ['석촌로', '강변북로', '자양번영로']],
    [6800, ['송파대로', '올림픽대로', '잠실대교', '강변북로', '자양로'], 'goes on'],
    [7600, ['오금로', '강변북로', '구의로']],
    [8500, ['위례성대로', '강변북로', '광나루로']],
  ],
  roads: [
    [5500, ['이태원로', '동호로', '왕십리로', '동일로', '천호대로']],
    [4700, ['서빙고로', '동호로', '뚝섬로', '동일로', '자양강변길']],
    [3950, '강변북로', 'goes on'],
    [3050, '올림픽대로', 'goes on'],
    [2600, ['나루터로', '강남대로', '압구정로', '탄천서로', '한가람로'], 'goes on'],
    [2050, ['잠원로', '강남대로', '도산대로', '탄천서로', '풍성로']],
    [1440, ['신반포로', '강남대로', '학동로', '탄천서로', '신천로'], 'goes on'],
    [760, ['사평대로', '강남대로', '봉은사로', '탄천서로', '백제고분로']],
    [0, ['서초대로', '강남대로', '테헤란로', '탄천서로', '올림픽로'], 'goes on'],
    [-500, ['서운로', '강남대로', '역삼로', '탄천서로', '삼전로']],
    [-1000, ['효령로', '강남대로', '도곡로', '탄천서로', '석촌호수로'], 'goes on'],
    [-1700, ['남부순환로', '탄천서로', '송이로'], 'goes on'],
    [-2500, ['바우뫼로', '강남대로', '개포로', '탄천서로', '충민로']],
    [-3300, '양재대로', 'goes on'],
    [-4300, '헌릉로', 'goes on'],
  ],
  blocks: [
    '빙한한한옥옥숲성성성성자자자구구',
    '빙빙한한옥옥숲숲성성성자자자자구',
    '~~~~~~~~~~~~~~~~',
    '반반반원신압압압청청천잠잠잠잠풍',
    '방반반원신신신압청청천잠잠잠잠풍',
    '방반반반논논논청청청천잠잠잠잠올',
    '방방반반논논논삼삼삼천잠잠잠이올',
    '방방초초역역역삼삼삼천운잠잠이올',
    '방방초초역역역대대대천전전석송이',
    '방방초초역역역대대대천전전석송송',
    '방우초초도도도대대대천전석석송가',
    '우우초양양도개개개대천가가가가가',
    '우우양양숲개개개일일천문문문가가',
    '^^^양^^^일수수천문문문문문',
  ],
  quarters: {
    '~': ['', '한강', 'water'],
    천: ['', '탄천', 'water'],
    '^': ['서초구', '청계산', 'hill'],
    우: ['서초구', '우면산', 'hill'],
    숲: ['성동구', '숲공원', 'park'],
    올: ['송파구', '올림픽공원', 'park'],
    운: ['송파구', '종합운동장', 'park'],
    빙: ['용산구', '서빙고동', 'houses'],
    한: ['용산구', '한남동', 'houses'],
    옥: ['성동구', '옥수동', 'flats'],
    성: ['성동구', '성수동', 'offices'],
    자: ['광진구', '자양동', 'houses'],
    구: ['광진구', '구의동', 'houses'],
    방: ['서초구', '방배동', 'houses'],
    반: ['서초구', '반포동', 'flats'],
    원: ['서초구', '잠원동', 'flats'],
    초: ['서초구', '서초동', 'offices'],
    양: ['서초구', '양재동', 'houses'],
    신: ['강남구', '신사동', 'houses'],
    압: ['강남구', '압구정동', 'flats'],
    청: ['강남구', '청담동', 'houses'],
    논: ['강남구', '논현동', 'houses'],
    삼: ['강남구', '삼성동', 'offices'],
    역: ['강남구', '역삼동', 'offices'],
    대: ['강남구', '대치동', 'flats'],
    도: ['강남구', '도곡동', 'flats'],
    개: ['강남구', '개포동', 'flats'],
    일: ['강남구', '일원동', 'flats'],
    수: ['강남구', '수서동', 'offices'],
    잠: ['송파구', '잠실동', 'flats'],
    풍: ['송파구', '풍납동', 'houses'],
    이: ['송파구', '방이동', 'houses'],
    전: ['송파구', '삼전동', 'houses'],
    석: ['송파구', '석촌동', 'houses'],
    송: ['송파구', '송파동', 'houses'],
    가: ['송파구', '가락동', 'flats'],
    문: ['송파구', '문정동', 'offices'],
  },
};

const pangyo: Town = {
  city: '경기도',
  shortName: '경기',
  centre: { latitude: 37.3947, longitude: 127.1112 },
  tilt: 8,
  avenues: [
    [-1500, '대왕판교로', 'goes on'],
    [-700, '판교역로'],
    [0, '동판교로'],
    [700, '분당내곡로', 'goes on'],
    [900, '탄천로'],
    [1700, '성남대로'],
  ],
  roads: [
    [1300, '금토로', 'goes on'],
    [600, '판교로', 'goes on'],
    [-100, '판교공원로'],
    [-900, '황새울로', 'goes on'],
    [-1700, '백현로'],
  ],
  blocks: ['삼삼삼~야', '삼삼판~야', '판판공~서', '백백백~서'],
  quarters: {
    '~': ['', '탄천', 'water'],
    공: ['성남시 분당구', '화랑공원', 'park'],
    삼: ['성남시 분당구', '삼평동', 'offices'],
    판: ['성남시 분당구', '판교동', 'houses'],
    백: ['성남시 분당구', '백현동', 'flats'],
    야: ['성남시 분당구', '야탑동', 'flats'],
    서: ['성남시 분당구', '서현동', 'houses'],
  },
};

const daejeon: Town = {
  city: '대전광역시',
  shortName: '대전',
  centre: { latitude: 36.3515, longitude: 127.3848 },
  tilt: -4,
  avenues: [
    [-1000, '갈마로'],
    [-300, '대덕대로'],
    [500, '둔산로'],
    [1300, '문정로'],
  ],
  roads: [
    [900, '둔산북로'],
    [200, '한밭대로'],
    [-500, '둔산남로'],
    [-1200, '계룡로'],
  ],
  blocks: ['갈둔둔', '갈공둔', '탄탄둔'],
  quarters: {
    공: ['서구', '보라매공원', 'park'],
    갈: ['서구', '갈마동', 'houses'],
    둔: ['서구', '둔산동', 'offices'],
    탄: ['서구', '탄방동', 'flats'],
  },
};

const mokpo: Town = {
  city: '전라남도',
  shortName: '전남',
  centre: { latitude: 34.8042, longitude: 126.4205 },
  tilt: 12,
  avenues: [
    [-800, '백년대로'],
    [0, '비파로'],
    [800, '하당로'],
    [1500, '평화로'],
  ],
  roads: [
    [700, '영산로'],
    [0, '상동로'],
    [-700, '미항로'],
  ],
  blocks: ['하하옥', '하하~'],
  quarters: {
    '~': ['', '목포 앞바다', 'water'],
    하: ['목포시', '하당동', 'houses'],
    옥: ['목포시', '옥암동', 'flats'],
  },
};

export const towns = [seoul, pangyo, daejeon, mokpo];

/** An expressway between two towns. `from` and `to`: the crossings at its ends, each named by its two streets. */
export type Expressway = {
  name: string;
  from: readonly [avenue: string, road: string];
  to: readonly [avenue: string, road: string];
  via: readonly Place[];
};

const positions = (...places: readonly [latitude: number, longitude: number][]) =>
  places.map(([latitude, longitude]) => ({ latitude, longitude }));

export const expressways: Expressway[] = [
  {
    name: '경부고속도로',
    from: ['강남대로', '헌릉로'],
    to: ['대왕판교로', '판교로'],
    via: positions([37.447, 127.052], [37.43, 127.066], [37.414, 127.081]),
  },
  {
    name: '분당수서로',
    from: ['탄천동로', '헌릉로'],
    to: ['분당내곡로', '금토로'],
    via: positions([37.455, 127.108], [37.437, 127.114], [37.42, 127.117]),
  },
  {
    name: '경부고속도로',
    from: ['대왕판교로', '백현로'],
    to: ['둔산로', '둔산북로'],
    via: positions([37.27, 127.11], [37.06, 127.12], [36.81, 127.17], [36.6, 127.36], [36.42, 127.42]),
  },
  {
    name: '호남고속도로',
    from: ['갈마로', '계룡로'],
    to: ['비파로', '영산로'],
    via: positions([36.18, 127.13], [35.83, 127.06], [35.47, 126.83], [35.19, 126.8], [34.98, 126.55]),
  },
];
