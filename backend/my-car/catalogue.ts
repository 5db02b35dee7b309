import type { VehicleBrand, VehicleGrade, VehicleModel } from '@/api/rest/vehicle.types';

/** A maker: id, name, 1 domestic or 2 imported, and its models, one a line, each with its grades, if any, after a colon. */
type Maker = [no: number, name: string, cho: 1 | 2, models: string];

const makers: Maker[] = [
  [
    5,
    '현대',
    1,
    `아반떼 (CN7): 1.6 가솔린 스마트, 1.6 가솔린 모던, 1.6 가솔린 인스퍼레이션, 1.6 하이브리드 모던, 1.6 LPi 모던
     쏘나타 디 엣지: 2.0 가솔린 프리미엄, 2.0 가솔린 인스퍼레이션, 1.6 터보 인스퍼레이션, 2.0 LPG 프리미엄
     그랜저 (GN7): 2.5 가솔린 프리미엄, 2.5 가솔린 캘리그래피, 1.6 하이브리드 익스클루시브, 3.5 LPG 프리미엄
     캐스퍼: 1.0 가솔린 스마트, 1.0 가솔린 인스퍼레이션, 1.0 터보 액티브
     코나: 1.6 터보 모던, 1.6 하이브리드 인스퍼레이션
     투싼 (NX4): 1.6 터보 모던, 1.6 하이브리드 인스퍼레이션, 2.0 디젤 프리미엄
     싼타페 (MX5): 2.5 터보 프레스티지, 1.6 하이브리드 캘리그래피, 1.6 터보 하이브리드 4WD 캘리그래피 블랙 잉크 7인승 컴포트 플러스
     팰리세이드: 2.2 디젤 익스클루시브, 3.8 가솔린 캘리그래피, 2.5 터보 하이브리드 캘리그래피
     아이오닉 5: 롱레인지 익스클루시브, 롱레인지 프레스티지, N
     아이오닉 6: 스탠다드 익스클루시브, 롱레인지 프레스티지
     스타리아: 2.2 디젤 투어러, 1.6 하이브리드 라운지
     포터 2: 2.5 디젤 슈퍼캡, 2.5 LPG 슈퍼캡, 일렉트릭
     넥쏘`,
  ],
  [
    2,
    '기아',
    1,
    `모닝: 1.0 트렌디, 1.0 프레스티지, 1.0 GT 라인
     레이: 1.0 프레스티지, 1.0 시그니처, EV 에어
     K3: 1.6 가솔린 프레스티지, 1.6 가솔린 시그니처
     K5 (DL3): 2.0 가솔린 프레스티지, 2.0 가솔린 노블레스, 1.6 터보 시그니처, 2.0 LPI 프레스티지
     K8: 2.5 가솔린 노블레스, 1.6 하이브리드 시그니처
     셀토스: 1.6 터보 프레스티지, 2.0 가솔린 시그니처
     스포티지 (NQ5): 1.6 터보 노블레스, 1.6 하이브리드 시그니처, 2.0 디젤 프레스티지
     쏘렌토 (MQ4): 2.5 터보 노블레스, 1.6 하이브리드 시그니처, 2.2 디젤 프레스티지
     카니발 (KA4): 3.5 가솔린 노블레스, 2.2 디젤 시그니처, 1.6 하이브리드 시그니처
     EV3: 스탠다드 에어, 롱레인지 어스
     EV6: 롱레인지 에어, 롱레인지 GT 라인`,
  ],
  [
    146,
    '제네시스',
    1,
    `G70: 2.0 터보 스탠다드, 2.5 터보 스탠다드, 3.3 터보 스포츠
     G80 (RG3): 2.5 터보, 3.5 터보, 일렉트리파이드
     G90: 3.5 터보, 3.5 터보 롱휠베이스
     GV60: 스탠다드, 퍼포먼스
     GV70: 2.5 터보, 3.5 터보, 2.2 디젤
     GV80: 2.5 터보, 3.5 터보 쿠페`,
  ],
  [
    7,
    '쉐보레',
    1,
    `트랙스 크로스오버: 1.2 가솔린 LT, 1.2 가솔린 ACTIV, 1.2 가솔린 RS
     트레일블레이저: 1.35 터보 프리미어, 1.35 터보 RS
     스파크: 1.0 가솔린 LT, 1.0 가솔린 프리미어
     콜로라도: 3.6 가솔린 익스트림, 2.7 터보 Z71`,
  ],
  [
    9,
    '르노코리아',
    1,
    `그랑 콜레오스: 2.0 터보 아이코닉, 1.5 하이브리드 에스프리 알핀
     QM6: 2.0 가솔린 RE, 2.0 LPe 프리미에르
     SM6: 1.8 터보 프리미에르, 2.0 LPe RE
     아르카나: 1.6 GTe 테크노, 1.6 하이브리드 아이코닉`,
  ],
  [
    11,
    'KG모빌리티',
    1,
    `티볼리: 1.6 가솔린 V5, 1.5 터보 V7
     토레스: 1.5 터보 T5, 1.5 터보 T7, EVX
     액티언: 1.5 터보 S7, 1.5 터보 S9
     렉스턴 스포츠: 2.2 디젤 프레스티지, 2.2 디젤 노블레스`,
  ],
  [
    68,
    '벤츠',
    2,
    `C-클래스 (W206): C200 아방가르드, C300 AMG 라인
     E-클래스 (W214): E200 아방가르드, E300 4MATIC 익스클루시브, E450 4MATIC
     S-클래스 (W223): S350d, S450 4MATIC, S500 4MATIC 롱
     GLC: GLC 220d 4MATIC, GLC 300 4MATIC
     GLE: GLE 300d 4MATIC, GLE 450 4MATIC
     EQE: EQE 350+`,
  ],
  [
    67,
    'BMW',
    2,
    `3시리즈 (G20): 320i M 스포츠, 320d, M340i xDrive
     5시리즈 (G60): 520i, 520i M 스포츠, 530i xDrive, 523d
     7시리즈 (G70): 740i xDrive, 740d xDrive
     X3 (G45): 20 xDrive, M50 xDrive
     X5 (G05): xDrive30d, xDrive40i
     i4: eDrive40 M 스포츠
     1시리즈 (F70): 120, M135 xDrive
     2시리즈 그란쿠페 (F74): 220, M235 xDrive
     4시리즈 (G26): 420i M 스포츠, M440i xDrive
     8시리즈 (G16): 840i xDrive
     X1 (U11): sDrive18d, sDrive20i, xDrive20i M 스포츠, iX1 eDrive20
     X2 (U10): xDrive20i M 스포츠
     X4 (G02): xDrive20i, xDrive20d
     X6 (G06): xDrive30d, xDrive40i
     X7 (G07): xDrive40i, xDrive40d
     XM: 50e
     Z4 (G29): sDrive20i M 스포츠, M40i
     M3 (G80): 컴페티션
     i5: eDrive40, M60 xDrive
     i7: eDrive50, xDrive60
     iX: xDrive45, M70`,
  ],
  [
    72,
    '아우디',
    2,
    `A4: 40 TFSI 프리미엄, 45 TFSI 콰트로
     A6: 45 TFSI 프리미엄, 40 TDI, 55 TFSI 콰트로
     Q5: 45 TFSI 콰트로, 40 TDI 콰트로
     Q4 e-tron: 40 프리미엄`,
  ],
  [
    70,
    '폭스바겐',
    2,
    '골프 (8세대): 2.0 TDI 프레스티지, GTI\n티구안: 2.0 TDI 프레스티지, 2.0 TSI 올스페이스\nID.4: 프로',
  ],
  [74, '미니', 2, '쿠퍼: 3도어 S, 5도어 S, 컨버터블 S\n컨트리맨: S ALL4, JCW ALL4'],
  [
    71,
    '볼보',
    2,
    'S60: B5 얼티메이트\nS90: B5 얼티메이트, T8\nXC40: B4 얼티메이트\nXC60: B5 얼티메이트, B6, T8\nXC90: B6, T8',
  ],
  [
    73,
    '포르쉐',
    2,
    '카이엔: 기본형, S, 쿠페\n마칸: 기본형, S\n파나메라: 4, 4S\n타이칸: 기본형, 4S\n911: 카레라, 카레라 4S',
  ],
  [31, '테슬라', 2, '모델 3: RWD, 롱레인지, 퍼포먼스\n모델 Y: RWD, 롱레인지\n모델 S: 듀얼모터\n모델 X: 듀얼모터'],
  [32, 'BYD', 2, '아토 3: 기본형, 플러스\n씰: 다이내믹 AWD'],
  [33, '폴스타', 2, '폴스타 2: 싱글모터, 듀얼모터\n폴스타 4: 싱글모터, 듀얼모터'],
  [
    110,
    '토요타',
    2,
    '캠리: 2.5 하이브리드 XLE\n라브4: 2.5 하이브리드 AWD\n프리우스: 2.0 하이브리드 XLE\n시에나: 2.5 하이브리드',
  ],
  [120, '렉서스', 2, 'ES: 300h 럭셔리, 300h 이그제큐티브\nNX: 350h, 450h+\nRX: 350h, 500h'],
  [82, '혼다', 2, '어코드: 2.0 하이브리드 투어링\nCR-V: 2.0 하이브리드 투어링\n파일럿: 3.5 엘리트'],
  [102, '지프', 2, '랭글러: 스포츠 S, 루비콘\n그랜드 체로키: 리미티드, 서밋'],
  [109, '포드', 2, '익스플로러: 2.3 플래티넘\n머스탱: 2.3 에코부스트, 5.0 GT\n브롱코: 아우터뱅크스'],
  [78, '링컨', 2, '노틸러스: 리저브\n에비에이터: 리저브, 블랙레이블'],
  [77, '캐딜락', 2, 'XT4: 스포츠\n에스컬레이드: 프리미엄 럭셔리, 스포츠 플래티넘\n리릭: 스포츠'],
  [
    241,
    '랜드로버',
    2,
    '디펜더: 90 P400, 110 D300, 130 P400\n디스커버리: D300\n레인지로버: P530, D350\n레인지로버 이보크: P250',
  ],
  [76, '푸조', 2, '308: 1.2 하이브리드\n3008: 1.2 하이브리드\n408: 1.2 하이브리드'],
  [63, '마세라티', 2, '기블리: GT\n그레칼레: GT, 모데나\n르반떼: GT'],
  [64, '벤틀리', 2, '컨티넨탈 GT: 스피드\n벤테이가: V8, 스피드'],
  [213, '로터스', 2, '엘레트라: 기본형, S, R\n에메야: 기본형, R\n에미라: V6'],
];

/** Numbers rows by their parent's id: maker 5 has the models 501, 502 …, model 501 the grades 50101, 50102 … */
const withNumbers = (parent: number, names: string[]) =>
  names.map((name, index) => ({ no: parent * 100 + index + 1, name }));

export const brands = makers.map(
  ([no, name, cho]): VehicleBrand => ({ no, name, cho, logoImage: `brands/${encodeURIComponent(name)}.png` }),
);

const models = new Map<number, VehicleModel[]>();
const grades = new Map<number, VehicleGrade[]>();
for (const [maker, , , lines] of makers) {
  const rows = lines.split('\n').map((line) => line.trim().split(': ') as [string, string?]);
  const makerModels = withNumbers(
    maker,
    rows.map(([name]) => name),
  );
  models.set(maker, makerModels);
  for (const [index, { no }] of makerModels.entries()) {
    const gradeNames = rows[index]?.[1]?.split(', ') ?? [];
    grades.set(no, withNumbers(no, gradeNames));
  }
}

export const modelsOf = (maker: number) => models.get(maker) ?? [];
export const gradesOf = (model: number) => grades.get(model) ?? [];

type Names = { makerName: string; modelName: string; gradeName: string };

/** The ids of a car's brand, model and grade, 0 for unknown names: the app's editor sends only the names. */
export function idsOf({ makerName, modelName, gradeName }: Names) {
  const idOf = (rows: { no: number; name: string }[], wantedName: string) =>
    rows.find(({ name }) => name === wantedName)?.no ?? 0;
  const makerId = idOf(brands, makerName);
  const modelId = idOf(modelsOf(makerId), modelName);
  return { makerId, modelId, gradeId: idOf(gradesOf(modelId), gradeName) };
}
