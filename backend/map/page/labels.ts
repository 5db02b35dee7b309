import type { Coords } from 'leaflet';
import { type Look, landmarks, type Name, others } from './names';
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

/** The least pixels between two labels with the same name. */
const AGAIN = 420;
const DOT = 15;

function labelOf(name: Name, at: Spot): Label {
  const width = widthOf(name) + (name.dots?.length ?? 0) * DOT;
  const { turn = 0, look } = name;
  const [cos, sin] = [Math.abs(Math.cos(turn)), Math.abs(Math.sin(turn))];
  const [halfWidth, halfHeight] = [(width * cos + look.size * sin) / 2 + 3, (width * sin + look.size * cos) / 2 + 3];
  return { ...name, at, width, box: [at[0] - halfWidth, at[1] - halfHeight, at[0] + halfWidth, at[1] + halfHeight] };
}

/** Labels for the names that have room beside the labels placed before, and within the box `inside`. */
function lay(names: readonly Name[], zoom: number, placed: readonly Label[], inside?: Box): Label[] {
  const scale = 2 ** (zoom - SHEET_ZOOM);
  const laid: Label[] = [];
  const last = new Map<string, Spot>();
  for (const name of names) {
    const { look, text, spot } = name;
    const [x, y] = [spot[0] * scale, spot[1] * scale];
    if (zoom < look.from || zoom > look.to) continue;
    if (inside && (x < inside[0] || y < inside[1] || x > inside[2] || y > inside[3])) continue;
    const before = last.get(text);
    if (before && Math.hypot(before[0] - x, before[1] - y) < AGAIN) continue;
    const label = labelOf(name, [x, y]);
    const isCut = inside && !holds(inside, label.box);
    if (isCut || [...placed, ...laid].some((other) => meet(other.box, label.box))) continue;
    last.set(text, [x, y]);
    laid.push(label);
  }
  return laid;
}
const holds = (box: Box, other: Box) =>
  other[0] > box[0] && other[1] > box[1] && other[2] < box[2] && other[3] < box[3];

const known = new Map<string, Label[]>();
/** Labels are placed once for each key: all tiles must agree on them. */
function once(key: string, find: () => Label[]) {
  const found = known.get(key) ?? find();
  known.set(key, found);
  return found;
}

/** Labels are placed for a square of eight by eight tiles at a time. Only landmarks may cross its border. */
const TILES = 8;
function labelsOn({ x, y, z }: Coords, [left, top, right, bottom]: Box) {
  const [column, row] = [x % TILES, y % TILES];
  const [width, height] = [right - left, bottom - top];
  const [west, north] = [left - column * width, top - row * height];
  const square: Box = [west, north, west + TILES * width, north + TILES * height];
  const marks = once(`${z}`, () => lay(landmarks, z, []));
  const near = once(`${z} ${x - column} ${y - row}`, () =>
    lay(
      others,
      z,
      marks.filter((mark) => meet(mark.box, square)),
      square,
    ),
  );
  return [...marks, ...near].filter((label) => meet(label.box, [left, top, right, bottom]));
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

/** Writes the names that reach into a tile, whose box is in pixels of its zoom. */
export function drawLabels(context: CanvasRenderingContext2D, tile: Coords, box: Box) {
  context.textBaseline = 'middle';
  context.textAlign = 'center';
  context.lineJoin = 'round';
  context.strokeStyle = 'rgba(255, 255, 255, 0.92)';
  context.lineWidth = 3;
  for (const { text, look, at, width, turn = 0, dots = [] } of labelsOn(tile, box)) {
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
