/** Each class with its models and the price of their cheapest grade, in units of 10,000 won. */
const classes = `
경형: 캐스퍼 1493, 모닝 1325, 레이 1400, 스파크 977
준중형: 아반떼 (CN7) 1994, K3 1825, 골프 (8세대) 4046, 308 3990, 쿠퍼 4820, 프리우스 3990, 모델 3 5199
준중형: 1시리즈 (F70) 5180, 2시리즈 그란쿠페 (F74) 5330
중형: 쏘나타 디 엣지 2830, K5 (DL3) 2724, SM6 2795, G70 4347, 아이오닉 6 4695, C-클래스 (W206) 5990
중형: 3시리즈 (G20) 5680, i4 7420, A4 5412, S60 5640, 폴스타 2 5490, 캠리 4800, 어코드 5340, 씰 4690, 408 4690
중형: 4시리즈 (G26) 6490, M3 (G80) 14090
준대형: 그랜저 (GN7) 3711, K8 3679, G80 (RG3) 5890, E-클래스 (W214) 7390, 5시리즈 (G60) 6880, A6 7072
준대형: S90 6530, ES 6750, EQE 9190, 기블리 12150, i5 9390
대형: G90 9558, S-클래스 (W223) 15160, 7시리즈 (G70) 14920, 파나메라 17000, 모델 S 11999
대형: 8시리즈 (G16) 14480, i7 17160, 에메야 14990
스포츠카: 911 17500, 타이칸 13000, 머스탱 5990, Z4 (G29) 7800, 컨티넨탈 GT 40190, 에미라 14990
소형 SUV: 코나 2446, 셀토스 2147, 티볼리 1883, 트랙스 크로스오버 2155, 트레일블레이저 2757, 아르카나 2300, EV3 3995
소형 SUV: 컨트리맨 5700, XC40 5190, XT4 5632, 아토 3 3150, 레인지로버 이보크 7930
소형 SUV: X1 (U11) 5770, X2 (U10) 6830
중형 SUV: 투싼 (NX4) 2771, 싼타페 (MX5) 3546, 스포티지 (NQ5) 2793, 쏘렌토 (MQ4) 3580, 아이오닉 5 4740, EV6 4660
중형 SUV: GV60 6490, GV70 5380, 그랑 콜레오스 3495, QM6 2840, 토레스 2838, 액티언 3395, GLC 7990, X3 (G45) 6950
중형 SUV: Q5 7118, Q4 e-tron 6170, 티구안 5290, ID.4 5490, XC60 6570, 마칸 9910, 모델 Y 5299, 폴스타 4 6690
중형 SUV: 라브4 4627, NX 7100, CR-V 5590, 노틸러스 7740, 리릭 10696, 3008 4490, 그레칼레 11040, X4 (G02) 7900
대형 SUV: 팰리세이드 4383, GV80 6930, GLE 11900, X5 (G05) 11690, XC90 8720, 카이엔 14000, 모델 X 13599, RX 9200
대형 SUV: 파일럿 6940, 랭글러 7430, 그랜드 체로키 8550, 익스플로러 6900, 브롱코 8160, 에비에이터 9155
대형 SUV: 에스컬레이드 16607, 디펜더 9300, 디스커버리 11810, 레인지로버 23000, 르반떼 13130, 그레나디어 10990
대형 SUV: X6 (G06) 12690, X7 (G07) 14810, XM 22190, iX 12850, 벤테이가 32000, 엘레트라 14900
RV: 카니발 (KA4) 3551, 스타리아 3259, 시에나 7110
픽업·트럭: 포터 2 2106, 콜로라도 7279, 렉스턴 스포츠 2952`;

type ModelFacts = { category: string; price: number };

/** The class and the price in won of each model, by its name. */
export const factsOfModel = new Map<string, ModelFacts>(
  classes
    .trim()
    .split('\n')
    .flatMap((line) => {
      const [category = '', models = ''] = line.split(': ');
      return models.split(', ').map((model): [string, ModelFacts] => {
        // Names may have spaces in them: the price follows the last one.
        const lastSpace = model.lastIndexOf(' ');
        return [model.slice(0, lastSpace), { category, price: Number(model.slice(lastSpace)) * 10_000 }];
      });
    }),
);

/** The classes, from the smallest to the largest. */
export const categories = [...new Set([...factsOfModel.values()].map(({ category }) => category))].map(
  (name, index) => ({
    id: index + 1,
    name,
  }),
);
