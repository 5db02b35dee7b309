import { type Look, type Name, names } from './names';
import { type Box, meet, SHEET_ZOOM, type Spot } from './sheet';

/** A name with the room that it takes, in pixels of its zoom. */
type Label = Name & { at: Spot; width: number; box: Box };

const FONT = 'Pretendard, "Apple SD Gothic Neo", "Noto Sans KR", sans-serif';
const fontOf = ({ weight, size }: Look) => `${weight} ${size}px ${FONT}`;

const ruler = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
const widths = new Map<string, number>();
function widthOf({ text, look }: Name) {
  const key = `${look.size}${text}`;
  const known = widths.get(key);
  if (known !== undefined) return known;
  ruler.font = fontOf(look);
  const { width } = ruler.measureText(text);
  widths.set(key, width);
  return width;
}

/** Pixels between two writings of the same name. */
const AGAIN = 420;
const DOT = 15;

function labelOf(name: Name, scale: number): Label {
  const at = [name.spot[0] * scale, name.spot[1] * scale] as const;
  const width = widthOf(name) + (name.dots?.length ?? 0) * DOT;
  const { turn = 0, look } = name;
  const [cos, sin] = [Math.abs(Math.cos(turn)), Math.abs(Math.sin(turn))];
  const [halfWidth, halfHeight] = [(width * cos + look.size * sin) / 2 + 3, (width * sin + look.size * cos) / 2 + 3];
  return { ...name, at, width, box: [at[0] - halfWidth, at[1] - halfHeight, at[0] + halfWidth, at[1] + halfHeight] };
}

/** Finds out quickly which labels lie near a place: they are kept by squares of the map. */
const SQUARE = 256;
function* squaresOf([left, top, right, bottom]: Box) {
  for (let x = Math.floor(left / SQUARE); x <= right / SQUARE; x += 1)
    for (let y = Math.floor(top / SQUARE); y <= bottom / SQUARE; y += 1) yield `${x} ${y}`;
}

type Laid = Map<string, Label[]>;

function lay(zoom: number): Laid {
  const scale = 2 ** (zoom - SHEET_ZOOM);
  const laid: Laid = new Map();
  const last = new Map<string, Spot>();
  for (const name of names) {
    if (zoom < name.look.from || zoom > name.look.to) continue;
    const before = last.get(name.text);
    const far = before && Math.hypot((before[0] - name.spot[0]) * scale, (before[1] - name.spot[1]) * scale);
    if (far !== undefined && far < AGAIN) continue;
    const label = labelOf(name, scale);
    const squares = [...squaresOf(label.box)];
    if (squares.some((square) => laid.get(square)?.some((other) => meet(other.box, label.box)))) continue;
    last.set(name.text, name.spot);
    for (const square of squares) laid.set(square, [...(laid.get(square) ?? []), label]);
  }
  return laid;
}

const byZoom = new Map<number, Laid>();
function labelsIn(box: Box, zoom: number) {
  const laid = byZoom.get(zoom) ?? lay(zoom);
  byZoom.set(zoom, laid);
  return new Set([...squaresOf(box)].flatMap((square) => laid.get(square) ?? []));
}

function dot(context: CanvasRenderingContext2D, x: number, { colour, letter }: { colour: string; letter?: string }) {
  context.beginPath();
  context.arc(x, 0, letter ? 6.5 : 4, 0, 2 * Math.PI);
  context.fillStyle = colour;
  context.stroke();
  context.fill();
  if (!letter) return;
  context.font = `700 9px ${FONT}`;
  context.fillStyle = '#fff';
  context.fillText(letter, x, 0.5);
}

/** Writes the names that reach into the box; both are in pixels of this zoom. */
export function drawLabels(context: CanvasRenderingContext2D, box: Box, zoom: number) {
  context.textBaseline = 'middle';
  context.textAlign = 'center';
  context.lineJoin = 'round';
  context.strokeStyle = 'rgba(255, 255, 255, 0.92)';
  context.lineWidth = 3;
  for (const { text, look, at, width, turn = 0, dots = [] } of labelsIn(box, zoom)) {
    context.save();
    context.translate(...(at as [number, number]));
    context.rotate(turn);
    for (const [index, each] of dots.entries()) dot(context, (index + 0.5) * DOT - width / 2, each);
    context.font = fontOf(look);
    context.fillStyle = look.colour;
    context.strokeText(text, (dots.length * DOT) / 2, 0.5);
    context.fillText(text, (dots.length * DOT) / 2, 0.5);
    context.restore();
  }
}
