import type { Content, Place } from './content';

/** A telephone number that cannot exist: no number has "000" in its middle. */
const phoneNumber = (area: string, lastDigits: string) => `${area}-000-${lastDigits}`;

const place = (name: string, addr: string, pos_y: number, pos_x: number, extraFields?: Partial<Place>): Place => ({
  name,
  addr,
  pos_x,
  pos_y,
  parking_addr: '',
  op_time: '',
  refresh_day: '',
  tel: '',
  ...extraFields,
});

const parking = (parking_addr: string, parking_pos_y: number, parking_pos_x: number) => ({
  parking_addr,
  parking_pos_x,
  parking_pos_y,
});

const episode = (id: number, category: number, views: number, title: string, places: Place[], tags?: string[]) => ({
  id,
  view: 'radio' as const,
  category,
  title,
  views,
  tags,
  places,
});

/** The radio episodes: drives with places to eat on the way (category 101) and stories from the road (102). */
export const episodes: Content[] = [
  episode(
    141,
    101,
    14_220,
    '속초, 파도 소리 들으며 먹는 물회 한 그릇',
    [
      place('청초 물회식당', '강원 속초시 청초호반로 일대', 38.1961, 128.5832, {
        ...parking('강원 속초시 청초호 공영주차장', 38.1975, 128.5811),
        op_time: '10:00 ~ 20:00',
        refresh_day: '매주 화요일',
        tel: phoneNumber('033', '0141'),
        dishes: ['bowl-with-spoon', 'squid', 'fish'],
      }),
      // The service writes a line break as the two characters "\n".
      place('등대 아래 커피', '강원 속초시 영금정로 일대\\n등대 계단 옆 2층', 38.2119, 128.6015, {
        op_time: '11:00 ~ 21:00',
        refresh_day: '연중무휴',
        tel: `${phoneNumber('033', '0142')}, ${phoneNumber('033', '0143')}`,
        dishes: ['hot-beverage', 'shortcake'],
      }),
    ],
    ['20대', '30대'],
  ),
  episode(138, 101, 11_930, '양평 두물머리, 해 뜨기 전에 출발하는 이유', [
    place('강변 손두부', '경기 양평군 양서면 두물머리길 일대', 37.5321, 127.3172, {
      ...parking('경기 양평군 양서면 두물머리 공영주차장', 37.5342, 127.3139),
      op_time: '08:00 ~ 15:00',
      refresh_day: '매주 월요일',
      tel: phoneNumber('031', '0138'),
      dishes: ['pot-of-food', 'cooked-rice'],
    }),
    place('연꽃 핫도그', '경기 양평군 양서면 두물머리길 일대', 37.5329, 127.3158, { dishes: ['stuffed-flatbread'] }),
  ]),
  episode(
    132,
    102,
    17_480,
    '국도 위의 국밥집 네 곳, 새벽에도 불이 켜져 있어요',
    [
      place('고갯마루 국밥', '충북 단양군 대강면 일대', 36.9041, 128.3372, {
        op_time: '24시간',
        tel: phoneNumber('043', '0132'),
        dishes: ['steaming-bowl', 'cooked-rice'],
      }),
      place('삼거리 해장국', '전북 진안군 마령면 일대', 35.7342, 127.4108, { op_time: '05:00 ~ 14:00' }),
      place('새벽차 순대국', '경북 상주시 함창읍 일대', 36.5668, 128.1787, { dishes: ['pot-of-food'] }),
      place('기사님 쉼터식당', '충남 공주시 정안면 일대', 36.5803, 127.1241, { op_time: '24시간' }),
    ],
    ['40대', '50대', '60대'],
  ),
  episode(124, 101, 9_640, '강화도 한 바퀴, 노을은 서쪽 해안도로에서', [
    place('갯벌 칼국수', '인천 강화군 길상면 해안남로 일대', 37.6122, 126.5108, {
      op_time: '10:30 ~ 19:00',
      refresh_day: '첫째·셋째 수요일',
      tel: phoneNumber('032', '0124'),
      dishes: ['steaming-bowl', 'oyster', 'shrimp'],
    }),
  ]),
  episode(
    121,
    101,
    13_050,
    '담양 메타세쿼이아길, 창문을 내리고 천천히',
    [
      place('대숲 떡갈비', '전남 담양군 담양읍 일대', 35.3239, 126.9941, {
        ...parking('전남 담양군 담양읍 메타세쿼이아길 주차장', 35.3246, 127.0052),
        op_time: '11:00 ~ 20:30',
        tel: phoneNumber('061', '0121'),
        dishes: ['cut-of-meat', 'cooked-rice', 'leafy-green'],
      }),
      place('죽녹 국수거리', '전남 담양군 담양읍 객사리 일대', 35.3219, 126.9868, { op_time: '10:00 ~ 20:00' }),
    ],
    ['50대'],
  ),
  episode(118, 102, 8_310, '비 오는 날 운전이 무서운 당신에게', []),
  episode(112, 101, 10_770, '안면도, 소나무 숲을 지나 꽃게를 만나러', [
    place('솔숲 꽃게집', '충남 태안군 안면읍 꽃지해안로 일대', 36.4988, 126.3362, {
      op_time: '09:30 ~ 20:00',
      refresh_day: '매주 목요일',
      tel: phoneNumber('041', '0112'),
      dishes: ['crab', 'pot-of-food'],
    }),
  ]),
  episode(107, 101, 15_890, '경주 보문호, 벚꽃이 지고 나서가 진짜예요', [
    place('호숫가 쌈밥', '경북 경주시 보문로 일대', 35.8431, 129.2832, {
      ...parking('경북 경주시 보문관광단지 공영주차장', 35.8447, 129.2809),
      op_time: '10:00 ~ 21:00',
      tel: phoneNumber('054', '0107'),
      dishes: ['leafy-green', 'cooked-rice'],
    }),
    place('첨성 찰보리빵', '경북 경주시 첨성로 일대', 35.8346, 129.2189, { dishes: ['pancakes'] }),
  ]),
  episode(106, 102, 7_260, '출근길 30분을 바꾼 청취자 세 분의 이야기', [], ['20대']),
  episode(103, 101, 12_640, '첫 방송: 춘천, 막국수를 핑계로 떠나는 길', [
    place('소양강 막국수', '강원 춘천시 신북읍 일대', 37.9342, 127.7921, {
      op_time: '10:00 ~ 19:30',
      refresh_day: '매주 월요일',
      tel: phoneNumber('033', '0103'),
      dishes: ['steaming-bowl'],
    }),
  ]),
];
