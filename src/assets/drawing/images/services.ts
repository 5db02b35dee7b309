import { car } from '../car/car';
import { hues, tone } from '../colours';
import { portrait } from '../people';
import { phone } from '../scenery';
import { at, box, picture, sign, spot, thing, words } from '../svg';
import { chat } from './chat';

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
    portrait({ hair: 'short', clothes: 'uniform', colour: tone.green }, 0, 0, 94, hues.green[0]),
  ),
  'chatbot-image': chat,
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
