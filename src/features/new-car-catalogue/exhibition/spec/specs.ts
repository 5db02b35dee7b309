/** `spec`: the figure with its unit, on one or two lines. */
export type GrenadierSpecRow = { title: string; spec: string };
export type GrenadierUtilityGroup = { title: string; specList: readonly string[] };

export const GRENADIER_DIMENSIONS_AND_CAPABILITY_SPECS_LIST: readonly GrenadierSpecRow[] = [
  { title: '전장(스페어 타이어 포함)', spec: '4,927mm' },
  // The car's width, although the service's title says length.
  { title: '전장(외장거울 제외)', spec: '1,930mm' },
  { title: '전고', spec: '2,036mm' },
  { title: '휠베이스', spec: '2,922mm' },
  { title: '지상고', spec: '264mm' },
  { title: '도하깊이', spec: '800mm' },
  { title: '접근각', spec: '35.5°' },
  { title: '이탈각', spec: '36.1°' },
  { title: '브레이크 오버각', spec: '28.2°' },
  { title: '트랜스퍼 케이스', spec: '2단' },
  { title: '견인능력', spec: '3,500kg' },
];

const ENGINE = ['변속기', '엔진 크기', '엔진출력(PS)', '엔진출력(HP)', '최대토크(Nm)', '최대토크(lb-ft)'] as const;
const engineRows = (...specs: readonly string[]): readonly GrenadierSpecRow[] =>
  ENGINE.map((title, index) => ({ title, spec: specs[index] ?? '' }));

const GRENADIER_PERFORMANCE_GASOLINE_SPECS_LIST = engineRows(
  '8단 자동',
  '2,998cc\n직렬 6기통 터보',
  '286',
  '282',
  '450',
  '332',
);
const GRENADIER_PERFORMANCE_DIESEL_SPECS_LIST = engineRows(
  '8단 자동',
  '2,993cc\n직렬 6기통 트윈 터보',
  '249',
  '245',
  '550',
  '406',
);

export const GRENADIER_PERFORMANCE_TAB_LIST = ['가솔린', '디젤'] as const;
export type Fuel = (typeof GRENADIER_PERFORMANCE_TAB_LIST)[number];
export const PERFORMANCE: Record<Fuel, readonly GrenadierSpecRow[]> = {
  가솔린: GRENADIER_PERFORMANCE_GASOLINE_SPECS_LIST,
  디젤: GRENADIER_PERFORMANCE_DIESEL_SPECS_LIST,
};

export const GRENADIER_UTILITY_LIST: readonly GrenadierUtilityGroup[] = [
  {
    title: '오프로드',
    specList: ['상시 사륜구동', '센터 디퍼렌셜 잠금장치', '오프로드 · 도하 주행 모드', '내리막길 주행 보조'],
  },
  {
    title: '안전, 보안 및 편의성',
    specList: [
      '운전석 · 동승석 에어백',
      '사이드 · 커튼 에어백',
      '차체 자세 제어장치',
      '차선 이탈 경고',
      '전후방 주차 보조 센서',
      '후방 카메라',
      '도난 경보 장치',
    ],
  },
  { title: '멀티미디어', specList: ['12.3인치 터치스크린과 무선 스마트폰 연결'] },
  {
    title: '메인터넌스 서비스',
    specList: ['차량과 함께 제공되는 정기 점검\n엔진오일과 필터 등 소모품 교환\n공식 서비스센터에서 이용'],
  },
];
