import { car } from '../car/car';
import { tone } from '../colours';
import { type Block, benefits, drawingBlock, poster, section, steps, themes, WIDTH } from '../poster';
import { phone, road, street, tree } from '../scenery';
import { circle, emblemAt, glyphAt, picture, rect, textLine, translate } from '../svg';

const { green, blue, white, night } = themes;
const tall = (height: number, draw: () => string) => picture(WIDTH, height, draw, 2);

const parked = (colour: string, length = 290) =>
  drawingBlock(length * 0.42, translate(WIDTH / 2, length * 0.33, car({ length, colour, angle: -48 })));

const roadside = (colour: string) =>
  drawingBlock(
    230,
    `<svg width="${WIDTH}" height="230">${street(WIDTH, 230, 140, 'green')}${tree(40, 142, 66)}${tree(338, 142, 54)}${translate(188, 196, car({ length: 270, colour }))}</svg>`,
  );

/** A car on the road through a town, in front of the poster's own sky. */
const onTheWay = (colour: string, houses: string, night = false) =>
  drawingBlock(
    300,
    road(WIDTH, 300, 130, houses, night) +
      translate(WIDTH / 2, 205, car({ length: 320, colour, angle: night ? -48 : -40 })),
  );

/** A poster whose last part reaches its lower edge. */
const standing = (height: number, ground: (typeof themes)[keyof typeof themes], blocks: Block[], foot: Block) =>
  poster(height, ground, blocks, foot.height) + translate(0, height - foot.height, foot.shape);

/** A telephone with a few rows of the app on it. */
const screen = (title: string, rows: readonly (readonly [glyph: string, text: string])[]) =>
  drawingBlock(
    230,
    translate(
      127,
      0,
      phone(
        textLine(title, 10, 36, { size: 11, weight: 800 }) +
          rows
            .map(([glyph, text], index) => {
              const row = [
                rect(0, 0, 94, 32, '#F5F6F8', 7),
                glyphAt(glyph, 6, 6, 20, tone.green),
                textLine(text, 32, 20, { size: 9.5, weight: 700 }),
              ];
              return translate(8, 48 + index * 38, row.join(''));
            })
            .join(''),
      ),
    ),
  );

/** Whole pages as pictures, with their texts. */
export const eventImages = {
  'car-manage-screen-img': tall(2320, () =>
    standing(
      2320,
      green,
      [
        section(
          green,
          ['카브린 내차관리', ['내 차의 모든 기록', '한곳에서 끝내요'], ['주행, 정비, 지출까지 알아서 정리해 드려요']],
          parked(tone.green),
        ),
        section(
          green,
          ['주행 기록', ['계기판 숫자만 적으면', '교체 시기가 보여요']],
          screen('소모품 관리', [
            ['tool-fill', '엔진오일'],
            ['tyre-fill', '타이어'],
            ['battery-automotive-fill', '배터리'],
            ['wiper-fill', '와이퍼'],
          ]),
        ),
        section(
          green,
          ['지출 기록', ['결제 알림을 읽어', '지출을 대신 적어요']],
          benefits(green, [
            ['fuel-pump', '주유와 충전', '언제, 어디서, 얼마나 넣었는지'],
            ['wrench', '정비와 세차', '항목별 비용을 나누어 저장'],
            ['bar-chart', '월별 통계', '이번 달 지출을 한눈에'],
            ['memo', '메모', '기억할 일은 지출에 함께 적어요'],
          ]),
        ),
        section(
          green,
          ['시작하는 방법', ['1분이면 충분해요']],
          steps(green, ['차량번호로 내 차 등록하기', '지금 주행거리 입력하기', '알림 받고 제때 관리하기']),
        ),
      ],
      roadside(tone.green),
    ),
  ),
  'domestic-car-event': tall(1372, () =>
    poster(1372, blue, [
      section(
        blue,
        [
          '국산차 구매 상담',
          ['원하는 차, 원하는 방법', '상담부터 시작하세요'],
          ['할부, 일시불, 렌트, 리스 모두 가능해요'],
        ],
        parked('#0084FF'),
      ),
      benefits(blue, [
        ['telephone-receiver', '담당자 무료 상담', '신청하면 전화로 안내해 드려요'],
        ['coin', '구매 방법 비교', '내 상황에 맞는 조건을 찾아요'],
        ['automobile', '모델과 옵션 선택', '색상과 옵션까지 미리 골라요'],
        ['clipboard', '상담 내역 확인', '신청한 내용을 언제든 다시 봐요'],
      ]),
      section(
        blue,
        ['이렇게 진행돼요', ['세 단계면 끝']],
        steps(blue, ['브랜드와 모델 고르기', '구매 방법 정하고 신청하기', '담당자와 상담하기']),
      ),
    ]),
  ),
  'connected-event-img-0': tall(588, () =>
    standing(
      588,
      blue,
      [
        section(blue, [
          '커넥티드 서비스',
          ['내 차와 카브린을', '연결해 보세요'],
          ['현대, 기아, 제네시스 차량이면 가능해요'],
        ]),
      ],
      onTheWay('#0084FF', '#C9DFF5'),
    ),
  ),
  'connected-event-img-1': tall(494, () =>
    poster(494, white, [
      section(
        white,
        ['연결하면 이런 점이 좋아요', ['적지 않아도 쌓여요']],
        benefits(white, [
          ['counterclockwise-arrows-button', '주행거리 자동 기록', '시동을 끌 때마다 자동으로 기록해요'],
          ['wrench', '정확한 정비 시기', '실제 주행거리로 계산해요'],
          ['fuel-pump', '주유 기록 알림', '잊기 쉬운 기록을 챙겨 드려요'],
        ]),
      ),
    ]),
  ),
  // The lowest part stays free for the screen's button.
  'connected-event-img-2': tall(1252, () =>
    poster(
      1252,
      green,
      [
        section(
          green,
          ['연결하는 방법', ['로그인 한 번이면 끝']],
          steps(green, ['내 차를 대표 차량으로 등록하기', '제조사 계정으로 로그인하기', '데이터 공유에 동의하기']),
          screen('커넥티드', [
            ['link-fill', '연결 완료'],
            ['dashboard-fill', '12,480km'],
            ['tool-fill', '정비 알림'],
            ['gas-station-fill', '주유 기록'],
          ]),
        ),
        section(
          green,
          ['언제든 바꿀 수 있어요', ['연결이 끝나면', '바로 쓸 수 있어요'], ['설정에서 해지할 수 있어요']],
          parked(tone.green),
        ),
      ],
      80,
    ),
  ),
  'connected-event-img-3': tall(490, () =>
    poster(490, white, [
      section(
        white,
        ['꼭 확인하세요', ['유의사항']],
        steps(white, [
          '차량이 서비스에 가입되어 있어야 해요',
          '공유받은 차량은 이용이 제한돼요',
          '여러 대라면 한 대씩 연결해 주세요',
        ]),
      ),
    ]),
  ),
  'new-car-survey-landing': tall(1511, () =>
    poster(1511, green, [
      section(
        green,
        ['서비스 만족도 조사', ['여러분의 의견을', '들려주세요'], ['더 나은 신차 구매 경험을 만들게요']],
        drawingBlock(190, circle(188, 95, 92, tone.white) + emblemAt('memo', 118, 25, 140)),
      ),
      section(
        green,
        ['참여 선물', ['네이버페이 포인트', '3,000원 쿠폰'], ['응답자 중 매달 10명을 추첨해 드려요']],
        drawingBlock(150, emblemAt('wrapped-gift', 118, 4, 140)),
      ),
      section(
        green,
        ['참여 방법', ['2분이면 충분해요']],
        steps(green, ['아래 참여하기 누르기', '설문에 답하기', '추첨 결과 기다리기']),
      ),
      parked(tone.green),
    ]),
  ),
  'sponsored-emergency-hyundai-promotion': tall(1739, () =>
    poster(1739, night, [
      section(
        night,
        ['긴급 고장출동', ['갑자기 멈춰도', '걱정하지 마세요'], ['앱에서 바로 부르는 고장출동 서비스']],
        drawingBlock(
          130,
          translate(170, 94, car({ length: 280, colour: tone.red, angle: -48 })) +
            emblemAt('construction', 306, 66, 46),
        ),
      ),
      section(
        night,
        ['이럴 때 불러요', ['여섯 가지 서비스']],
        benefits(night, [
          ['battery', '배터리 충전', '시동이 걸리지 않을 때'],
          ['fuel-pump', '긴급 주유', '연료가 떨어졌을 때'],
          ['unlocked', '잠금장치 해제', '키를 차 안에 두었을 때'],
          ['wheel', '타이어 수리', '펑크가 났을 때'],
          ['delivery-truck', '긴급 견인', '사고나 고장으로 움직일 수 없을 때'],
          ['high-voltage', '전기차 방전 지원', '충전소까지 옮겨 드려요'],
        ]),
      ),
      section(
        night,
        ['이용 방법', ['세 단계면 끝나요']],
        steps(night, ['필요한 서비스 고르기', '위치 확인하고 신청하기', '출동 기사님 기다리기']),
      ),
    ]),
  ),
};
