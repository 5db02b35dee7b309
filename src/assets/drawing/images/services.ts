import { car } from '../car/car';
import { hues, tone } from '../colours';
import { phone } from '../scenery';
import { at, box, picture, sign, spot, thing, words } from '../svg';

const bankCard = (from: string, glyph: string) =>
  picture(120, 78, () =>
    [
      box(1, 1, 118, 76, from, 10),
      box(14, 20, 20, 15, '#FFE08A', 3),
      box(14, 50, 46, 6, tone.white, 3, 'opacity=".55"'),
      box(14, 61, 30, 5, tone.white, 2.5, 'opacity=".35"'),
      sign(glyph, 82, 42, 28, tone.white),
    ].join(''),
  );

const bubble = (x: number, y: number, width: number, text: string, mine = false) =>
  box(x, y, width, 40, mine ? tone.green : tone.white, 20) +
  words(text, x + width / 2, y + 25, { size: 14, colour: mine ? tone.white : tone.ink, align: 'middle' });

/** One step of writing a repair down, as a card on a telephone's screen. */
const repairStep = (glyph: string, title: string, text: string) =>
  picture(280, 200, () =>
    [
      box(0, 0, 280, 200, hues.green[0], 16),
      at(
        80,
        24,
        phone(
          box(0, 0, 110, 220, '#FFFFFF') +
            sign(glyph, 29, 36, 52, tone.green) +
            box(16, 104, 78, 9, tone.mist, 4) +
            box(16, 120, 50, 9, tone.mist, 4),
        ),
      ),
      box(16, 140, 248, 48, tone.white, 12),
      words(title, 140, 161, { size: 14, weight: 700, align: 'middle' }),
      words(text, 140, 179, { size: 11.5, colour: tone.slate, align: 'middle' }),
    ].join(''),
  );

export const serviceImages = {
  'image-repair-card-step1': repairStep('tool-fill', '정비 항목 고르기', '교체한 소모품을 선택해요'),
  'image-repair-card-step2': repairStep('dashboard-fill', '주행거리 적기', '계기판의 숫자를 입력해요'),
  'image-repair-card-step3': repairStep('bill-fill', '비용 남기기', '지출 기록에 함께 저장돼요'),
  'image-repair-card-step4': repairStep('notification-fill', '교체 시기 알림', '다음 정비 때를 알려드려요'),
  'image-payment-card': bankCard(tone.green, 'card-pay-line'),
  'img-credit-card-personal': bankCard(tone.green, 'user-3-fill'),
  'img-credit-card-shared': bankCard('#1479E6', 'group-fill'),
  img_driver: picture(94, 94, () =>
    [
      '<clipPath id="round"><circle cx="47" cy="47" r="47"/></clipPath>',
      `<g clip-path="url(#round)">${box(0, 0, 94, 94, hues.green[0])}${thing('man-office-worker-light', 10, 15, 74)}</g>`,
    ].join(''),
  ),
  'chatbot-image': picture(375, 427, () =>
    [
      box(0, 0, 375, 427, '#F5F6F8'),
      spot(52, 70, 24, tone.white) + sign('service-fill', 38, 56, 28, tone.green),
      bubble(86, 50, 210, '안녕하세요, 카브린입니다.'),
      bubble(86, 98, 178, '무엇을 도와드릴까요?'),
      bubble(160, 166, 191, '차량 등록이 어려워요', true),
      bubble(86, 234, 232, '차량번호만 있으면 돼요. 함께'),
      bubble(86, 282, 150, '등록해 볼까요?'),
      bubble(250, 350, 101, '네, 좋아요', true),
    ].join(''),
  ),
  'voc-message': picture(180, 164, () =>
    [
      spot(90, 84, 74, hues.green[0]),
      box(36, 46, 108, 72, tone.white, 16),
      '<path d="M66 114l-6 22 26-20z" fill="#FFFFFF"/>',
      ...[68, 90, 112].map((x) => spot(x, 82, 6, tone.green)),
      thing('red-heart', 126, 26, 34),
    ].join(''),
  ),
  'image-insurance-event-top-banner': picture(375, 140, () =>
    [
      box(0, 0, 375, 140, hues.blue[0]),
      words('내 차에 꼭 맞는', 24, 58, { size: 19, weight: 500 }),
      words('자동차 보험 찾기', 24, 86, { size: 22, weight: 800 }),
      at(282, 112, car({ length: 150, colour: '#0084FF', angle: -48 })),
      thing('umbrella', 262, 12, 54),
    ].join(''),
  ),
};
