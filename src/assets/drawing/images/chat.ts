import { hues, tone } from '../colours';
import { portrait } from '../people';
import { circle, glyphAt, picture, rect, textLine, translate } from '../svg';

const SIZE = 14;
const HEIGHT = 38;

/** The width of a bubble, estimated from the Hangul, blanks and marks of its text. */
const widthOf = (text: string) =>
  28 +
  [...text].reduce((sum, letter) => sum + (/[가-힣]/.test(letter) ? 0.865 : letter === ' ' ? 0.25 : 0.35) * SIZE, 0);

type Side = 'theirs' | 'mine';
const bubble = (text: string, y: number, side: Side) => {
  const width = widthOf(text);
  const x = side === 'mine' ? 331 - width : 82;
  const [ground, ink] = side === 'mine' ? [tone.green, tone.white] : ['#F1F3F6', tone.ink];
  const half = HEIGHT / 2;
  return [
    rect(x, y, width, HEIGHT, ground, 17),
    // The corner on the speaker's side is sharp. Its square ends where the bubble's edges are straight: no notch shows.
    rect(side === 'mine' ? x + width - half : x, y + (side === 'mine' ? half : 0), half, half, ground, 3),
    textLine(text, x + width / 2, y + 24, { size: SIZE, colour: ink, align: 'middle' }),
  ].join('');
};

const adviser = (x: number, y: number, size: number) =>
  portrait({ hair: 'bob', clothes: 'uniform', colour: tone.green }, x, y, size, hues.green[0]);

/** A conversation with the customer centre. */
export const chat = picture(375, 427, () =>
  [
    rect(0, 0, 375, 427, hues.green[0]),
    rect(28, 26, 319, 440, '#0B1220', 24, 'opacity=".06"'),
    rect(28, 22, 319, 440, tone.white, 24),
    adviser(46, 38, 40),
    circle(80, 73, 6, tone.white) + circle(80, 73, 4.2, tone.green),
    textLine('카브린 고객센터', 98, 56, { size: 15, weight: 700 }),
    textLine('보통 몇 분 안에 답해요', 98, 74, { size: 12, colour: tone.slate }),
    rect(28, 90, 319, 1, tone.mist),
    adviser(44, 106, 30),
    bubble('안녕하세요! 무엇을 도와드릴까요?', 106, 'theirs'),
    bubble('차량 등록이 어려워요', 158, 'mine'),
    adviser(44, 210, 30),
    bubble('차량번호만 있으면 돼요.', 210, 'theirs'),
    bubble('지금 바로 함께 해볼까요?', 253, 'theirs'),
    bubble('네, 좋아요', 305, 'mine'),
    rect(44, 366, 287, 44, '#F5F6F8', 22),
    textLine('메시지를 입력해 주세요', 62, 393, { size: SIZE, colour: tone.gray }),
    translate(293, 372, circle(16, 16, 16, tone.green) + glyphAt('arrow-up-fill', 7, 7, 18, tone.white)),
  ].join(''),
);
